import type { LeaseOrder } from '@/services/apis/types'

/** The page on which a payment to the merchant's own account is entered. Unknown values are sent as empty texts. */
export function accountPaymentPage({ id, basic }: LeaseOrder) {
  const facts = {
    payAccountType: basic?.partyBNature === 'PERSONAL' ? 1 : 2,
    payAccountName: basic?.partyBName,
    associatedType: 1,
    associatedObjectId: id,
    associatedCustomerId: basic?.partyBId,
    receiptSubjectId: basic?.partyAId,
  }
  const query = Object.entries(facts)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`)
  return `/v2/pages/bill/private-account-pay?${query.join('&')}`
}
