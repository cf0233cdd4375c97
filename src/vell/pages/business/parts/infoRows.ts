import type { LabelValueRow } from '@/kit/LabelValues'
import type { SettlementTerm } from '@/services/apis/types'
import { constants, labelOf } from '@/services/constants'

type SchemeRow = [label: string, name: keyof SettlementTerm]

const byScheme: { [scheme: string]: SchemeRow[] } = {
  TURN_UP_BEFORE_PAY: [
    ['签约当天支付 (元)', 'signingDayPay'],
    ['进场当天支付 (元)', 'enterDayPay'],
  ],
  PAY_IN_END: [['签约当天支付 (元)', 'signingDayPay']],
  REPAY_ON_TIME: [
    ['设备进场前预付 (元)', 'beforeEnterPrepay'],
    ['对账日 (号)', 'reconciliationDay'],
    ['账期', 'payDays'],
    ['每次支付比例 (%)', 'payRatio'],
    ['全部退场后', 'afterExitPayDays'],
  ],
}

/** How it is paid: each scheme has terms of its own. */
export function settlementRows(term: SettlementTerm): LabelValueRow[] {
  const scheme = term.settlementPaymentType ?? ''
  const own = Object.hasOwn(byScheme, scheme) ? byScheme[scheme] : undefined
  return [
    { label: '结算付款方式', value: term.settlementPaymentTypeDesc },
    ...(own ?? []).map(([label, name]) => ({ label, value: String(term[name] ?? '') })),
  ]
}

export function invoiceRows(term: SettlementTerm): LabelValueRow[] {
  const { invoiceType, taxRate, logisticsExemptionRule } = term
  const hasInvoice = invoiceType !== 'NO_INVOICING'
  const isTaxed = taxRate != null && taxRate !== ''
  return [
    { label: '开票类型', value: term.invoiceTypeDesc },
    hasInvoice && { label: '开票节点', value: term.invoiceNodeDesc },
    hasInvoice && { label: '税率', value: isTaxed ? `${taxRate}%` : '' },
    { label: '其他特殊约定', value: term.specialAgreementContent },
    Boolean(logisticsExemptionRule) && {
      label: '优惠方案',
      value: labelOf(constants.business.logisticsExemptionRuleDesc, logisticsExemptionRule),
    },
  ]
}
