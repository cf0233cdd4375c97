import type { Amount, LeaseOrder, OrderDevice } from '@/services/apis/types'
import { labelOf, LEASING_MODEL } from '@/services/constants'
import { money, priceUtil } from '@/services/money'
import { valuationUtil } from '@/services/valuationUtil'

/** `logisticsExemptionRule` */
const exemptions = { 1: '无减免', 2: '六免三减半', 3: '四免三减半', 4: '三免两减半', 5: '双月免运费' }

/** What a line of an order costs and includes, in few words. */
export function deviceBadges(line: OrderDevice, order: LeaseOrder): string[] {
  const { logisticsExemptionRule } = order.settlementInvoiceTerms ?? order.settlementTerm ?? {}
  const price = (amount: Amount | null | undefined, per: string) =>
    money.compare(amount, 0) === 0 ? undefined : `${priceUtil.toTwoFloat(amount)}元/${per}`
  const unit = line.unit || valuationUtil.getDeviceValuationRule(line.valuationWay)?.unit || '台'
  return [
    labelOf(LEASING_MODEL, line.leasingModel),
    price(line.taxMonthPrice, '台/30日'),
    price(line.taxDayPrice, '台/日'),
    price(line.taxHourPrice, '小时'),
    price(line.taxMachineTeamPrice, '台班'),
    price(line.taxPrice, unit),
    line.taxRate && Number(line.taxRate) !== 0 ? `税率${line.taxRate}%` : undefined,
    line.hitLogisticsExemption ? labelOf(exemptions, logisticsExemptionRule) : undefined,
  ].filter((text) => text !== undefined)
}
