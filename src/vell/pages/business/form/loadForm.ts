import { askOnce } from '@/kit/hooks/queries'
import { Apis } from '@/services/apis'
import type { BusinessConfig, BusinessRecord, HeldId, Id } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'
import { isLocked } from './buttons'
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
  isCopy?: boolean
  preset?: Values | null
  /** The record as the screen before had loaded it. */
  seen?: BusinessRecord
}

/** Null when he can't be loaded: his field then tries by itself. */
const customerOf = async (id: Id | null | undefined) =>
  id ? askOnce(Apis.customer.get, { id }).catch(() => null) : null

/**
 * Everything that the form has to know before it can be filled in. Each question goes out as soon as it can be asked:
 * on a weak network nobody waits for one answer after the other.
 */
export async function loadForm({ id, isCopy, preset, seen, ...owner }: Query) {
  const { storeId, merchantId } = owner
  const isNew = id == null
  const loading = (
    isNew ? Promise.resolve({ status: 'INCOMPLETE' as const }) : Apis.business.get({ id })
  ).then((found): BusinessRecord => found ?? {})
  const askBy = (record: BusinessRecord) => {
    const { customerId, sign } = record
    const known: Values = { ...preset, ...valuesOf(record) }
    return Promise.all([
      customerOf(known.customerId),
      inquiries.terms({ customerId, customerSignSubjectId: sign?.customerSignSubjectId }),
      inquiries.customerSubjects(known),
      listOf(known.devices).every(isPriced) ? {} : inquiries.prices(known, owner, {}),
    ])
  }
  // The record seen before is mostly unchanged, so what depends on it is asked without waiting for the new one.
  const early = seen && askBy(seen)
  early?.catch(() => undefined) // reported below, if these answers are used
  const following = loading.then((record) =>
    early && contentOf(seen) === contentOf(record) ? early : askBy(record),
  )
  const [record, config, [customer, ...answers], ...others] = await Promise.all([
    loading,
    Apis.business.config({ storeId, merchantId }).catch((): BusinessConfig => ({})),
    following,
    inquiries.merchantSubjects({}, owner),
    inquiries.store({}, owner),
    isCopy ? inquiries.refit({}, owner, {}) : {},
  ])
  const told: Facts = Object.assign({}, ...others, ...answers)
  // What was agreed and can only be read stays as it is.
  const isOpen = isCopy || !isLocked(record)
  const stored: Values = { ...preset, ...valuesOf(record, isOpen ? told.terms : undefined) }
  const facts = withStored(told, record, stored)
  const missing = isOpen ? proposed.filter((name) => isMissing(stored[name])) : []
  const address = customer?.contactAddress
  const values: Values = { ...stored, ...settled(stored, { ...facts, address }, missing) }
  if (values.devices) values.devices = withPrices(values.devices)
  return { record, customer, config: config ?? {}, facts, values }
}

export type Loaded = Awaited<ReturnType<typeof loadForm>>
