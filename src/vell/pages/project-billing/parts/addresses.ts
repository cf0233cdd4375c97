import type { HeldId, ReceivableIds } from '@/services/apis/types'
import { objectToQuery } from '@/services/objectToQuery'

/** What the screens about one receivable are opened with. */
export const idsOf = ({ projectId, customerId, merchantSignSubjectId, bizCode }: ReceivableIds) => ({
  projectId,
  customerId,
  merchantSignSubjectId,
  bizCode,
})

/** For pages that want every key: an absent value is written as an empty one. */
export const wholeQuery = (values: Record<string, HeldId>) =>
  objectToQuery(Object.fromEntries(Object.entries(values).map(([key, value]) => [key, value ?? ''])))

/** Where an invoice is applied for. */
export const invoicePage = ({ projectId, customerId, merchantSignSubjectId }: ReceivableIds) => ({
  uri: `/v2/pages/bill/invoice-add?${objectToQuery({ projectId, customerId, merchantSignSubjectId })}`,
  title: '申请发票',
})
