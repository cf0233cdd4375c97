import type { Amount, Sparse } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import { numberOf } from '@/services/numberOf'

type DemandLine = Sparse<{ taxDayPrice: Amount; taxMonthPrice: Amount; leasingDays: Amount; num: Amount }>

/** What the clause is written from: an opportunity as it is typed, or an order with its settlement terms. */
export type SettlementData = Sparse<{
  settlementPaymentType: string
  devices: (DemandLine | null)[]
  logisticFee: Amount
  totalPrepayRent: Amount
  signingDayPay: Amount
  contractSigningPay: Amount
  contractSigningBeforePay: Amount
  enterDayPay: Amount
  deviceEnterAfterPay: Amount
  reconciliationDay: Amount
  payDays: Amount
  signSealAfterDay: Amount
  payRatio: Amount
  signSealAfterDayWithinPay: Amount
}>

/** Rounds to cents, without needless zeros: 2000, not 2000.00. */
const inCents = (sum: Amount) => Number(money.print(sum))

/** A line costs by the day while that is cheaper than its month, and only for less than 30 days. */
function rentOf({ taxDayPrice, taxMonthPrice, leasingDays, num }: DemandLine) {
  const byDay = money.multiply(money.multiply(taxDayPrice, leasingDays), num)
  const byMonth = money.multiply(taxMonthPrice, num)
  return numberOf(leasingDays) < 30 && money.compare(byDay, byMonth) < 0 ? byDay : byMonth
}

/** The first amount that is there, in braces, which highlight it; an empty place when there is none. */
function figure(...amounts: (Amount | null | undefined)[]) {
  const amount = amounts.find((candidate) => candidate && Number(candidate) !== 0)
  return amount ? ` {${amount}} ` : '  '
}

/** The payment clause that the customer signs; empty for a scheme without one. */
export function settlementClause(data: SettlementData, forBusiness: boolean): string {
  const rent = inCents(money.add(...listOf(data.devices).map(rentOf)))
  const { logisticFee } = data
  const prepayment = forBusiness ? inCents(money.add(logisticFee, rent)) : data.totalPrepayRent
  const ratio = figure(data.payRatio, data.signSealAfterDayWithinPay).trim().replace('}', '%}') || '%'

  switch (data.settlementPaymentType) {
    case 'FULL_PREPAY':
      return `本订单明细签订后承租方预付进退场物流、装卸费和租金合计${figure(prepayment)}元，出租方在收到预付款项后安排设备进场。承租方预付合同金额不足时应继续预付设备租赁费用，否则出租方有权收回设备。`
    case 'SEGMENT_PREPAY':
      return `本订单明细签订之日，承租方向出租方预付进退场物流、装卸费${figure(logisticFee)}元，出租方收到预付款后安排设备进场，设备进场当日支付租金${figure(rent)}元。承租方预付合同金额不足时应继续预付设备租赁费用，否则出租方有权收回设备。`
    case 'TURN_UP_BEFORE_PAY':
      return `本合同签订之日，承租方向出租方先付合同金额${figure(data.signingDayPay, data.contractSigningPay)}元，出租方收到先付合同金额后安排设备进场。设备进场当日，承租方支付暂定合同总额剩余部分款项${figure(data.enterDayPay, data.deviceEnterAfterPay)}元。先付款项不足时，承租方应提前支付后续租赁期间的费用，方可继续使用设备。设备全部退场当日，双方办理合同结算，出租方扣除实际发生的租金、运费、赔偿金等费用（如有）后，将剩余款项退还承租方。`
    case 'PAY_IN_END':
      return `承租方租赁期限不满 30 天的，承租方应于本合同签订之日先付合同款项${figure(data.signingDayPay, data.contractSigningBeforePay)}元。设备全部退场当日，双方办理结算，承租方一次性付清剩余租金、运费、赔偿金等全部费用；实际使用时间达到 30 天的，承租方应每满 30 天与出租方结算并付清费用，方可继续使用设备，并于退场当日付清全部费用。（仅针对租赁时长不满30天情形）`
    case 'REPAY_ON_TIME':
      return `每月${figure(data.reconciliationDay)}号为对账日（设备全部退场之日为最后一期的对账日，如对账日为非工作日，则顺延至工作日对账），双方对上个自然月期间产生的租金、进退场物流、装卸费等费用进行对账，承租方在收到出租方提供的对账单后3个工作日内完成费用核对并签章/签字，并于对账日后${figure(data.payDays, data.signSealAfterDay)}日内支付对账单金额的 ${ratio}。`
    default:
      return ''
  }
}
