/*
 * Turns an excavator contract's terms into labelled rows for display. Rows that apply only to
 * certain invoice or payment types are left out when their type does not match.
 */
import type { Amount, ExcavatorContractTerms } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'

type TermRow = {
  label: string
  value?: Amount | null
  /** Under the value. */
  more?: string | null
}

const NO_INVOICE = 3
const BY_PERIOD = 5
const OTHERWISE = 99

/** What was agreed on an excavator merchant's contract: some ways of payment have terms of their own. */
export function contractTermRows(given: ExcavatorContractTerms | null | undefined): TermRow[] {
  const terms = given ?? {}
  const prepaid = terms.beforeEnterPrepay
  // A condition that fails leaves false in its place, which keeps the order of the rows readable
  // here; the filter at the end removes it. A paymentType of 5 adds the '账期' row, 99 the one for
  // other ways of payment, and never both.
  const rows: (TermRow | false)[] = [
    { label: '结算方式', value: terms.settlementTypeDesc },
    { label: '开票需求', value: terms.invoiceTypeDesc },
    numberOf(terms.invoiceType) !== NO_INVOICE && { label: '开票周期', value: terms.invoiceLimitDay },
    { label: '结算付款方式', value: terms.paymentTypeDesc },
    numberOf(terms.paymentType) === OTHERWISE && { label: '其他结算付款方式', value: terms.paymentOtherDesc },
    numberOf(terms.paymentType) === BY_PERIOD && { label: '账期', value: terms.payDays },
    { label: '进场前预付', value: prepaid == null ? '' : `${prepaid}元` },
    { label: '起租规则', value: terms.startingPointTypeDesc },
    {
      label: '物流减免规则',
      value: terms.logisticsExemptionRuleTypeDesc,
      more: terms.logisticsExemptionRuleDesc,
    },
  ]
  return rows.filter((row) => row !== false)
}
