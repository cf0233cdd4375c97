import { refitSummary } from '@/components/business/opportunity/refitSummary'
import { Apis } from '@/services/apis'
import type { BusinessConfig, BusinessRecord, HeldId, RefitType } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { showFailure } from '@/services/overlays'
import { inquiries } from './inquiries'
import type { InquiryName, Owner } from './inquiries'
import { settled, withPrices } from './rules'
import type { Facts } from './rules'
import { valuesOf } from './values'
import type { Values } from './values'

const first: InquiryName[] = ['address', 'customerSubjects', 'merchantSubjects', 'store', 'stock', 'prices']

type Query = Owner & {
  id?: HeldId
  preset?: Values | null
}

type Refit = { prices?: RefitType[]; summary?: string; tip?: string | null }

/** The store's refit prices, in words. What is missing here keeps nobody from the rest. */
async function refitOf(businessId: HeldId | undefined): Promise<Refit> {
  try {
    const config = await Apis.business.queryBusinessModifyConfig({ id: businessId })
    const prices = listOf(config?.refitStopperVOList)
    return { prices, summary: refitSummary(prices), tip: config?.noOperableMsg }
  } catch (error) {
    showFailure(error)
    return {}
  }
}

/** Everything that the form has to know before it can be filled in. */
export async function loadForm({ id, preset, ...owner }: Query) {
  const { storeId, merchantId, businessId } = owner
  const isNew = id === undefined || id === null
  const [found, config, refit] = await Promise.all([
    isNew ? { status: 'INCOMPLETE' as const } : Apis.business.get({ id }),
    Apis.business.config({ storeId, merchantId }).catch((): BusinessConfig => ({})),
    refitOf(businessId),
  ])
  const record: BusinessRecord = found ?? {}
  const { customerId, sign } = record
  const { terms } = await inquiries.terms({
    customerId,
    customerSignSubjectId: sign?.customerSignSubjectId,
  })
  const stored: Values = { ...preset, ...valuesOf(record, terms) }

  const answers = await Promise.all(first.map((name) => inquiries[name](stored, owner, {})))
  let facts: Facts = Object.assign({ terms }, ...answers)
  let values: Values = { ...stored, ...settled(stored, facts) }
  facts = { ...facts, ...(await inquiries.taxRates(values, owner, facts).catch(showFailure)) }
  values = { ...values, ...settled(values, facts) }
  if (values.devices) values.devices = withPrices(values.devices)
  return { record, config: config ?? {}, refit, facts, values }
}

export type Loaded = Awaited<ReturnType<typeof loadForm>>
