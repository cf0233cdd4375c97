import { refitSummary } from '@/components/business/opportunity/refitSummary'
import { Apis } from '@/services/apis'
import type { BusinessConfig, BusinessRecord, HeldId, RefitType } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'
import { showFailure } from '@/services/overlays'
import { inquiries } from './inquiries'
import type { Owner } from './inquiries'
import { isMissing, proposed } from './payments'
import { isPriced, settled, withPrices } from './rules'
import type { Facts } from './rules'
import { withStored } from './stored'
import { valuesOf } from './values'
import type { Values } from './values'

type Query = Owner & {
  id?: HeldId
  preset?: Values | null
  /** The record as it was a moment ago. */
  seen?: BusinessRecord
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

/**
 * Everything that the form has to know before it can be filled in. Each question goes out as soon as it can be asked:
 * on a weak network nobody waits for one answer after the other.
 */
export async function loadForm({ id, preset, seen, ...owner }: Query) {
  const { storeId, merchantId, businessId } = owner
  const isNew = id == null
  const loading = (
    isNew ? Promise.resolve({ status: 'INCOMPLETE' as const }) : Apis.business.get({ id })
  ).then((found): BusinessRecord => found ?? {})
  const askBy = (record: BusinessRecord) => {
    const { customerId, sign } = record
    const known: Values = { ...preset, ...valuesOf(record) }
    return Promise.all([
      inquiries.terms({ customerId, customerSignSubjectId: sign?.customerSignSubjectId }),
      inquiries.customerSubjects(known),
      listOf(known.devices).every(isPriced) ? {} : inquiries.prices(known, owner, {}),
    ])
  }
  // Mostly it is still the same, and then its answers are on their way already.
  const early = seen && askBy(seen)
  early?.catch(() => undefined) // told below, if they count
  const following = loading.then((record) =>
    early && contentOf(seen) === contentOf(record) ? early : askBy(record),
  )
  const [record, config, refit, answers, ...others] = await Promise.all([
    loading,
    Apis.business.config({ storeId, merchantId }).catch((): BusinessConfig => ({})),
    refitOf(businessId),
    following,
    inquiries.merchantSubjects({}, owner),
    inquiries.store({}, owner),
  ])
  const told: Facts = Object.assign({}, ...others, ...answers)
  const stored: Values = { ...preset, ...valuesOf(record, told.terms) }
  const facts = withStored(told, record, stored)
  const missing = proposed.filter((name) => isMissing(stored[name]))
  const values: Values = { ...stored, ...settled(stored, facts, missing) }
  if (values.devices) values.devices = withPrices(values.devices)
  return { record, config: config ?? {}, refit, facts, values }
}

export type Loaded = Awaited<ReturnType<typeof loadForm>>
