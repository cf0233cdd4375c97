import type { Amount, OrderSettlementTerms } from '@/services/apis/types'
import { clause, notice } from './clause'
import type { ClauseRun } from './clause'

const orZero = (amount: Amount | null | undefined) => amount || 0

const settlement =
  '设备全部退场当日，双方办理合同最终结算并签署对账单，出租方扣除实际发生的租金、运费、赔偿金等费用后，如有剩余款项，退还承租方。'

/** By the way of payment. Figures that are always agreed leave a gap when they are missing, the others are 0. */
const clauses: Record<string, (terms: OrderSettlementTerms) => ClauseRun[]> = {
  FULL_PREPAY: () => [
    {
      text: `本合同签订后，承租方全额预付订单明细的暂定金额，出租方在预付款到账后安排设备进场。预付金额不足而承租方仍需使用设备的，应继续预付后续使用期间的费用。${settlement}`,
    },
  ],
  TURN_UP_BEFORE_PAY: ({ contractSigningPay, deviceEnterAfterPay }) =>
    clause`本合同签订当日，承租方先付 ${orZero(contractSigningPay)} 元，出租方收到先付款后安排设备进场；设备进场当日，承租方支付暂定合同总额的剩余部分 ${deviceEnterAfterPay} 元。先付款项不足时，承租方应提前支付后续期间的费用，方可继续使用设备。${{ text: settlement }}`,
  DAILY_PAY: () => [
    {
      text: '承租方应于首日结束前付清当日租金及全部运费，此后按实际使用台班每日结算、每日付款。（仅适用于租赁时长不满30天的湿租）',
    },
  ],
  PAY_IN_END: ({ contractSigningBeforePay }) =>
    clause`租赁期限不满30天的，承租方应于本合同签订当日支付合同金额 ${orZero(contractSigningBeforePay)} 元。设备全部退场当日，双方办理最终结算，承租方一次性付清剩余租金、运费、赔偿金等全部费用。实际使用时间达到30天的，承租方应每满30天与出租方结算并付款，方可继续使用设备，并最迟于退场当日付清全部费用。（仅适用于租赁时长不满30天的情形）`,
  REPAY_ON_TIME: (terms) =>
    clause`本合同签订后、设备进场前，承租方预付 ${orZero(terms.prePayment)} 元。租赁期间每月 ${terms.reconciliationDay} 号为对账日${notice('（设备全部退场之日为最后一期的对账日）')}，双方对上一自然月的租金进行对账。承租方在收到出租方提供的对账单后3个工作日内核对并签章或签字，并在 ${orZero(terms.signSealAfterDay)} 日内支付应付金额的 ${`${orZero(terms.signSealAfterDayWithinPay)}%`} ，${notice('剩余款项在设备全部退场之日后')} ${orZero(terms.deviceExitAfterDay)} ${notice('日内全部付清')}。`,
  OTHER_PAY_DESCRIPTION: ({ paymentTermsContent }) => [{ text: paymentTermsContent ?? '' }],
  PART_PAYMENT: ({ contractSigningPay, deviceLeaveAfterDay }) =>
    clause`本合同签订当日，承租方支付 ${orZero(contractSigningPay)} 元，并在设备全部退场后 ${deviceLeaveAfterDay} 日内付清全部款项`,
}

/** How the lessee pays, in the words of the contracts before "V2"; nothing for a way that they do not know. */
export function paymentClause(terms: OrderSettlementTerms | null | undefined): ClauseRun[] {
  const type = terms?.settlementPaymentType ?? ''
  return terms && Object.hasOwn(clauses, type) ? (clauses[type]?.(terms) ?? []) : []
}
