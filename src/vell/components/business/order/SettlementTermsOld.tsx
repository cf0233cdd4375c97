import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import type { LeaseOrder } from '@/services/apis/types'
import { ClauseText } from './ClauseText'
import { paymentClause } from './paymentClause'

type Props = { detailData?: LeaseOrder | null; style?: StylePart }

/** The payment clause of an order whose terms are older than "V2"; the others have `SettlementTerms`. */
export function SettlementTermsOld({ detailData, style }: Props) {
  const runs = paymentClause(detailData?.settlementInvoiceTerms)
  return runs.length ? <ClauseText runs={runs} style={css('mt-12 text-14 text-2', style)} /> : null
}
