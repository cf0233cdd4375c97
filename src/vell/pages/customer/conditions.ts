import type { CriteriaConfigs, FilterValues } from '@/components/business/filter/types'
import type { QueryCondition } from '@/services/apis/types'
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

/** What was chosen in them, as the server wants it. */
export const conditionsIn = ({ keyword, ...chosen }: FilterValues) =>
  Object.entries(chosen).flatMap(([parameterName, choice]) => {
    const parameterValues: unknown[] = listOf([choice?.value].flat())
    return parameterValues.length ? [{ parameterName, parameterValues }] : []
  })
