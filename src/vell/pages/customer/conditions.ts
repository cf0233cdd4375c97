import type { CriteriaConfigs, FilterValues } from '@/components/business/filter/types'
import type { PresetSalesPerson, QueryCondition } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

/** The filters that the server offers, for the filter bar. */
export const criteriaOf = (conditions: QueryCondition[] | null | undefined): CriteriaConfigs =>
  Object.fromEntries(
    listOf(conditions).flatMap(({ parameterName, name, multiSelect, optionalValues }) =>
      parameterName
        ? [
            [
              parameterName,
              {
                name,
                appearance: 'button' as const,
                columns: 3,
                multiple: Boolean(multiSelect),
                options: listOf(optionalValues),
                labelKey: 'name',
                valueKey: 'id',
              },
            ],
          ]
        : [],
    ),
  )

/** The chosen filters, as the server wants them. */
export const conditionsIn = ({ keyword, ...chosen }: FilterValues) =>
  Object.entries(chosen).flatMap(([parameterName, choice]) => {
    const parameterValues: unknown[] = listOf([choice?.value].flat())
    return parameterValues.length ? [{ parameterName, parameterValues }] : []
  })

/** Chooses the given salesmen in the filter that offers them. */
export const choiceOf = (
  conditions: QueryCondition[] | null | undefined,
  people: PresetSalesPerson[] | undefined,
): FilterValues =>
  Object.fromEntries(
    listOf(conditions).flatMap(({ parameterName, multiSelect, optionalValues }) => {
      const ids = listOf(optionalValues)
        .filter((option) =>
          listOf(people).some(({ id, name }) => isSameId(id, option.id) && name === option.name),
        )
        .map(({ id }) => id)
      return parameterName && ids.length ? [[parameterName, { value: multiSelect ? ids : ids[0] }]] : []
    }),
  )
