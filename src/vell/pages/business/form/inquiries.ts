import { refitSummary } from '@/components/business/opportunity/refitSummary'
import { askOnce } from '@/kit/hooks/queries'
import { Apis } from '@/services/apis'
import type { HeldId, Id } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { kindOf, subjectOf } from './rules'
import type { Facts } from './rules'
import type { Values } from './values'

/** Whose opportunity it is. */
export type Owner = { businessId?: HeldId; storeId?: Id | null; merchantId?: Id | null }

type Inquiry = (values: Values, owner: Owner, facts: Facts) => Promise<Partial<Facts>>

/** What the server is asked, each for its part of the facts. */
export const inquiries = {
  async address({ customerId, customerAddress }) {
    if (!customerId || customerAddress?.fullAddress) return {}
    return { address: (await askOnce(Apis.customer.get, { id: customerId }))?.contactAddress }
  },

  async customerSubjects({ customerId, projectId }) {
    if (!customerId) return { customerSubjects: [] }
    const reply = await Apis.customer.getCustomerSignSubject({ id: customerId, projectId })
    return {
      customerSubjects: [...listOf(reply?.enterpriseSubjectList), ...listOf(reply?.personalSubjectList)],
    }
  },

  async merchantSubjects(_, { businessId, merchantId }) {
    return {
      merchantSubjects: listOf(await Apis.business.getStoreSignSubjectList({ businessId, merchantId })),
    }
  },

  async terms({ customerId, customerSignSubjectId }) {
    if (!customerId) return { terms: {} }
    const terms = await Apis.customer.getCreditLevelTerms({
      id: customerId,
      identityId: customerSignSubjectId,
    })
    return { terms: terms ?? {} }
  },

  async store(_, { storeId }) {
    const store = await Apis.business.getStoreInfoByStoreId({ id: storeId })
    return { canFetch: numberOf(store?.selfPickUp) === 1 }
  },

  async refit(_, { businessId }, { refit }) {
    if (refit) return { refit }
    const config = await Apis.business.queryBusinessModifyConfig({ id: businessId })
    const prices = listOf(config?.refitStopperVOList)
    return { refit: { prices, summary: refitSummary(prices), tip: config?.noOperableMsg } }
  },

  async stock({ devices, entryDate }, { merchantId, storeId }) {
    const lines = listOf(devices).filter(({ leasingDays }) => leasingDays)
    if (!lines.length) return { stock: [] }
    const query = { merchantId, storeId, devices: lines, entryDate }
    return { stock: listOf(await Apis.business.getDeviceInventory(query)) }
  },

  /** Asks only for types of machine whose prices are not known yet. */
  async prices({ devices, projectId }, _, facts) {
    const types = new Set(listOf(listOf(devices).map(({ spuId }) => spuId && String(spuId))))
    const missing = [...types].filter((spuId) => !(spuId in (facts.prices ?? {})))
    const found = await Promise.all(
      missing.map(async (spuId) => [spuId, await Apis.business.getSpuStdPrice({ projectId, spuId })]),
    )
    return { prices: { ...facts.prices, ...Object.fromEntries(found) } }
  },

  async taxRates({ devices, storeSignSubjectId }, _, { merchantSubjects }) {
    const kind = kindOf(subjectOf(merchantSubjects, storeSignSubjectId))
    if (!devices || !kind) return {}
    const categoryIds = listOf(listOf(devices).map(({ categoryId }) => categoryId))
    const query = { categoryIds, storeSignSubjectTaxNature: kind }
    return { taxRates: listOf(await Apis.business.getStoreSignSubjectTaxRates(query)) }
  },
} satisfies Record<string, Inquiry>

export type InquiryName = keyof typeof inquiries

/** Asked only once the form shows: if the machines have prices, the fields can do without these answers. */
export const later: readonly InquiryName[] = ['refit', 'stock', 'prices', 'taxRates']

/** What a change of a field makes worth asking. */
export const askedFor: { [Name in keyof Values]?: InquiryName[] } = {
  customerId: ['address', 'customerSubjects', 'terms'],
  // A form may start with machines: their prices are the project's.
  projectId: ['address', 'customerSubjects', 'prices', 'stock', 'taxRates'],
  devices: ['prices', 'stock', 'taxRates'],
  entryDate: ['stock'],
  storeSignSubjectId: ['taxRates'],
  customerSignSubjectId: ['terms', 'taxRates'],
}
