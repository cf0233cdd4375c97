import type { BusinessSaveReply, DemandLine, ExcavatorLine, Id } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import type { Call } from '../../endpoints'
import { classes, models } from '../../records/models'
import type { Demand, OpportunityTerms } from '../../records/opportunities'
import type { Key } from '../../store'
import { priceOf } from './prices'

/** The lines of a form. */
export const linesIn = (call: Call<'devices'>) => listOf(call.data.devices as (DemandLine | null)[])

/** The terms of a form. */
export function termsIn(call: Call<keyof OpportunityTerms>): OpportunityTerms {
  const { leasingModel, logisticsMethods, logisticFee, freightInputType } = call.data
  const { sign, settlementTerm, specialReplenish, note, extInfo } = call.data
  const terms = { leasingModel, logisticsMethods, logisticFee, freightInputType }
  return { ...terms, sign, settlementTerm, specialReplenish, note, extInfo } as OpportunityTerms
}

/** A type of machine that stores offer. */
export const typeOf = (id: Id | null | undefined) => {
  const found = classes.find(String(id) as Key)
  return found?.level === 3 ? found : undefined
}

const isAllowed = (price: unknown, floor: unknown, most: unknown) =>
  numberOf(price) >= numberOf(floor) && numberOf(price) <= numberOf(most)

/** An empty price is one that is still to come. */
function keepsPrices({ spuId, taxMonthPrice, taxDayPrice }: DemandLine) {
  const limits = priceOf(String(spuId) as Key)
  if (!limits || limits.blockFlag === 2) return true
  return (
    (!taxMonthPrice || isAllowed(taxMonthPrice, limits.taxFloorMonthPrice, limits.taxListMonthPrice)) &&
    (!taxDayPrice || isAllowed(taxDayPrice, limits.taxFloorDayPrice, limits.taxListDayPrice))
  )
}

/** What the user has to look at again, although everything is kept. */
export function advisory(lines: DemandLine[]): BusinessSaveReply {
  if (lines.some(({ spuId }) => !typeOf(spuId))) {
    return { toastFlag: true, toastType: 2, toastContent: '部分设备已下架，请确认后重新提交' }
  }
  const refused = listOf(lines.filter((line) => !keepsPrices(line)).map(({ spuId }) => spuId))
  if (!refused.length) return {}
  return {
    toastFlag: true,
    toastType: 3,
    toastContent: '部分设备价格不符合门店定价，请重新报价',
    nonCompliancePriceSpuIds: refused,
  }
}

/** A line as it is kept; nothing when stores no longer offer such machines. */
export const demandOf = (line: ExcavatorLine): Demand[] => {
  const type = typeOf(line.spuId)
  if (!type) return []
  const { spuMapping } = line
  const { id, spuId, num, inventory, price, ...lease } = line
  const wanted = spuMapping?.selectSpuType === 2 ? listOf(spuMapping.mappings) : []
  return [
    {
      spuId: type.id,
      num: numberOf(line.num),
      leasingDays: numberOf(line.leasingMonths) * 30 || numberOf(line.leasingDays),
      taxDayPrice: numberOf(line.taxDayPrice),
      taxMonthPrice: numberOf(line.taxMonthPrice),
      modelIds: listOf(wanted.map(({ spuMappingId }) => models.find(String(spuMappingId) as Key)?.id)),
      ...(type.excavators && { lease }),
    },
  ]
}
