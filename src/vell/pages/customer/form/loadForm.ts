import type { CustomerKind } from '@/components/business/customer/customerKinds'
import { withChosen } from '@/components/business/fields/withChosen'
import { Apis } from '@/services/apis'
import type { CustomerRecord, HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { modeOf, valuesOf } from './values'

type Query = { given: CustomerRecord; kind: CustomerKind; storeId?: HeldId; merchantId?: HeldId }

/** What the form has to know before it can be filled in. The fields load types and sources themselves. */
export async function loadForm({ given, kind, ...owner }: Query) {
  const mode = modeOf(given)
  const [people, found] = await Promise.all([
    Apis.customer.getSalesBdList(owner),
    mode === 'edit' ? Apis.customer.get({ id: given.id }) : undefined,
  ])
  const record = found ?? given
  const staff = listOf(people)
  const isOwn = mode === 'edit' || (mode === 'copy' && kind === 'excavator')
  const salesBdId = isOwn ? record.salesBdId : staff.find(({ currentUser }) => currentUser)?.id
  return {
    mode,
    record,
    values: valuesOf({ record, staff, salesBdId }),
    staff: withChosen(staff, salesBdId, record.salesBdName),
  }
}

export type Loaded = Awaited<ReturnType<typeof loadForm>>
