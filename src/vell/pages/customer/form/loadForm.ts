import type { CustomerKind } from '@/components/business/customer/customerKinds'
import { Apis } from '@/services/apis'
import type { CustomerRecord, DictItem, HeldId } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { modeOf, offered, valuesOf } from './values'

const OFFERED = 1

/** The fixed types of an excavator merchant's customers. */
const excavatorTypes: DictItem[] = [
  { code: 'EXCAVATOR_PERSON', name: '个人客户' },
  { code: 'EXCAVATOR_GENERAL_ENTERPRISE', name: '企业客户' },
  { code: 'EXCAVATOR_STATE_ENTERPRISE', name: '国央企客户' },
]

type Query = { given: CustomerRecord; kind: CustomerKind; storeId?: HeldId; merchantId?: HeldId }

/** Everything that the form has to know before it can be filled in. */
export async function loadForm({ given, kind, ...owner }: Query) {
  const isStandard = kind === 'standard'
  const mode = modeOf(given)
  const [people, types, sources, found] = await Promise.all([
    Apis.customer.getSalesBdList(owner),
    isStandard ? Apis.common.getDictList({ dictType: 'FRANCHISING_CUSTOMER_TYPE' }) : excavatorTypes,
    isStandard ? Apis.common.getDictListNew({ dictType: 'FRANCHISING_CUSTOMER_SOURCE' }) : [],
    mode === 'edit' ? Apis.customer.get({ id: given.id }) : undefined,
  ])
  const record = found ?? given
  const staff = listOf(people)
  const isOwn = mode === 'edit' || (mode === 'copy' && !isStandard)
  const salesBdId = isOwn ? record.salesBdId : staff.find(({ currentUser }) => currentUser)?.id
  const isListed = !salesBdId || staff.some(({ id }) => isSameId(id, salesBdId))
  return {
    mode,
    record,
    values: valuesOf({ record, staff, salesBdId }),
    staff: isListed ? staff : [...staff, { id: salesBdId, name: record.salesBdName }],
    types: offered(listOf(types), record.customerType, record.customerTypeDesc),
    sources: offered(
      listOf(sources).filter(({ selectFlag }) => selectFlag === OFFERED),
      record.customerSource,
      record.customerSourceDesc,
    ),
  }
}

export type Loaded = Awaited<ReturnType<typeof loadForm>>
