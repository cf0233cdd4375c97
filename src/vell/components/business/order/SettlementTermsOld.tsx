import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import type { LeaseOrder } from '@/services/apis/types'
import { ClauseText } from './ClauseText'
import { paymentClause } from './paymentClause'

type Props = { detailData?: LeaseOrder | null; style?: StylePart }

/** The payment clause of an order whose terms are older than "V2"; the others have `SettlementTerms`. */
export const SettlementTermsOld = ({ detailData, style }: Props) => (
  <ClauseText
    runs={paymentClause(detailData?.settlementInvoiceTerms)}
    style={css('mt-12 text-14 text-2', style)}
  />
)
