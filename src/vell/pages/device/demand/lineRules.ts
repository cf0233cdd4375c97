import type { Checked } from '@/kit/form/types'
import type { DemandLine, SpuNode, SpuPrice } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'

const { FULLY, PARTIALLY } = constants.spu.select

const prices = {
  taxMonthPrice: { floor: 'taxFloorMonthPrice', most: 'taxListMonthPrice', none: '月租单价要大于0' },
  taxDayPrice: { floor: 'taxFloorDayPrice', most: 'taxListDayPrice', none: '日租单价要大于0' },
} as const

/** Nobody leases half a machine or half an operator. */
export const checkWhole = ({ value }: Checked) => Number.isInteger(Number(value)) || '请正确输入'

/** Whether the store refuses prices outside its range; else it only wants them confirmed. */
export const isBinding = (range: SpuPrice | null | undefined) => Number(range?.blockFlag) !== 2

/** True for a price that the store takes, else what is wrong with it. */
export function checkPrice(
  name: keyof typeof prices,
  price: unknown,
  range?: SpuPrice | null,
): true | string {
  const { floor, most, none } = prices[name]
  const [least, highest] = [range?.[floor], range?.[most]]
  const asked = String(price ?? '')
  if (!(Number(asked) > 0)) return none
  const advice = isBinding(range) ? undefined : '不符合价格区间，请确认无误'
  // A limit of 0 is one that the store has not set.
  if (Number(least) && money.compare(asked, least) < 0) return advice ?? '当前价格已过低，请调整报价'
  if (Number(highest) && money.compare(asked, highest) > 0) return advice ?? '当前价格已过高，请调整报价'
  return true
}

/** What the form of a line starts with. */
export function startOf(type: SpuNode, line: DemandLine | undefined, isBusiness: boolean): DemandLine {
  const { selectSpuType, mappings } = line?.spuMapping ?? {}
  const isPartial = Number(selectSpuType) === PARTIALLY
  const isChosen = ({ id }: SpuNode) => listOf(mappings).some((model) => isSameId(model.spuMappingId, id))
  return {
    ...line,
    num: line?.num || 1,
    ...(isBusiness && {
      taxMonthPrice: Number(line?.taxMonthPrice) ? line?.taxMonthPrice : null,
      taxDayPrice: Number(line?.taxDayPrice) ? line?.taxDayPrice : null,
      leasingDays: Number(line?.leasingDays) || 30,
    }),
    selectSpuType: isPartial ? PARTIALLY : FULLY,
    models: isPartial
      ? listOf(
          listOf(type.subNode)
            .filter(isChosen)
            .map(({ id }) => id),
        )
      : [],
  }
}

/** Adds the store's prices, but keeps those that the line has already or that were typed meanwhile. */
export const withRange = ({ taxMonthPrice, taxDayPrice }: DemandLine, price: SpuPrice): DemandLine => ({
  price,
  taxMonthPrice: taxMonthPrice ?? price.taxMonthPrice,
  taxDayPrice: taxDayPrice ?? price.taxDayPrice,
})

/** The line as the forms keep it, of what was filled in for a type of machine. */
export function lineOf({ id: spuId, ...type }: SpuNode, values: DemandLine): DemandLine {
  const all = listOf(type.subNode)
  const isAny = values.selectSpuType !== PARTIALLY
  const mapping = ({ id, name }: SpuNode) => ({ spuMappingId: id, spuMappingName: name })
  const isChosen = ({ id }: SpuNode) => isAny || listOf(values.models).some((chosen) => isSameId(chosen, id))
  return {
    ...type,
    ...values,
    spuId,
    spuName: type.name,
    spuMapping: {
      selectSpuType: isAny ? FULLY : PARTIALLY,
      ...(all.length > 0 && {
        mappings: all.filter(isChosen).map((model) => ({ ...model, ...mapping(model) })),
        allMappings: all.map(mapping),
      }),
    },
  }
}
