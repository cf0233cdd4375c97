import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { Facts } from './rules'
import type { Values } from './values'

/** Whose intention it is, and what names it when the merchant's subjects are asked for. */
export type Owner = { storeId?: HeldId; merchantId?: HeldId; record?: { id?: HeldId; businessId?: HeldId } }

/** What the server is asked, each for its part of the facts. */
export const questions: {
  [Name in keyof Facts]-?: (values: Values, owner: Owner) => Promise<Facts[Name]>
} = {
  staff: async (_, { storeId, merchantId }) =>
    listOf(await Apis.customer.getSalesBdList({ storeId, merchantId })),

  customer: async ({ customerId, customerAddress }) =>
    customerId && !customerAddress?.fullAddress ? Apis.customer.get({ id: customerId }) : undefined,

  async customerSubjects({ customerId }) {
    if (!customerId) return []
    const reply = await Apis.customer.getCustomerSignSubject({ id: customerId })
    return [...listOf(reply?.enterpriseSubjectList), ...listOf(reply?.personalSubjectList)]
  },

  merchantSubjects: async (_, { merchantId, record }) =>
    listOf(await Apis.business.getStoreSignSubjectList({ ...record, merchantId })),

  /** Without them the user settles the terms by himself, so their failure has no message. */
  async terms({ customerId: id, customerSignSubjectId: identityId }) {
    if (!id || !identityId) return undefined
    return Apis.customer.getCreditLevelTerms({ id, identityId }).catch(() => {
      throw new Error()
    })
  },
}

export type QuestionName = keyof Facts
