import type { IdentityCard } from '@/components/business/customer/FormIDCard'
import type { CustomerRecord, DictItem, FileRecord, HeldId, SalesPerson } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { withNulls } from '@/services/withNulls'

/** The customer's record, whole, with the identity card in one piece. */
export type Values = CustomerRecord & { idCard?: IdentityCard | null }

export type Mode = 'add' | 'copy' | 'edit'

/** A record with an id is edited, one without is the copy of another customer. */
export function modeOf({ id, ...others }: CustomerRecord): Mode {
  if (id != null) return 'edit'
  return Object.values(others).some((member) => member !== undefined) ? 'copy' : 'add'
}

/** The photos of one side of the identity card. */
export const photosOf = ({ merchantCustomerFileVOList }: CustomerRecord, side: 'FRONT' | 'BACK') =>
  listOf(merchantCustomerFileVOList).filter(({ type }) => type === side)

type Start = { record: CustomerRecord; staff: SalesPerson[]; salesBdId?: HeldId }

/** What the form starts with. */
export function valuesOf({ record, staff, salesBdId }: Start): Values {
  const { idCardNo, keyCustomer } = record
  return {
    ...record,
    idCard: {
      idCardNo,
      photos: { idCardFront: photosOf(record, 'FRONT'), idCardBack: photosOf(record, 'BACK') },
    },
    // 0 says that nobody has chosen yet.
    keyCustomer: keyCustomer || null,
    // The picker knows its options by their own ids, be they texts or numbers.
    salesBdId: staff.find(({ id }) => isSameId(id, salesBdId))?.id ?? salesBdId,
  }
}

type Owner = { storeId?: HeldId; merchantId?: HeldId }

/** A side's photo; null where the one that the record had is gone, as after another card. */
const sent = (name: string, photos: FileRecord[] | null | undefined, stored: object[]) =>
  photos?.length || stored.length ? { [name]: photos?.[0] ?? null } : {}

/** What is sent: the record with the edits, and the card as the server wants it. */
export function bodyOf({ idCard, ...record }: Values, owner: Owner) {
  const { idCardFront, idCardBack } = idCard?.photos ?? {}
  const { merchantCustomerFileVOList: files } = record
  const shown = [...listOf(idCardFront), ...listOf(idCardBack)].map(({ url }) => url)
  return {
    ...withNulls(record),
    ...owner,
    // Photos of a card that was replaced or taken out stay behind.
    ...(files && {
      merchantCustomerFileVOList: listOf(files).filter(
        ({ type, url }) => (type !== 'FRONT' && type !== 'BACK') || shown.includes(url),
      ),
    }),
    idCardNo: idCard?.idCardNo ?? '',
    ...sent('backIdentityCardUrl', idCardBack, photosOf(record, 'BACK')),
    ...sent('frontIdentityCardUrl', idCardFront, photosOf(record, 'FRONT')),
  }
}

/** The entries on offer, and the chosen one also when it is offered no more. */
export function offered(items: DictItem[], code?: string | null, name?: string | null): DictItem[] {
  const isMissing = code && !items.some((item) => isSameId(item.code, code))
  return isMissing ? [...items, { code, name: name || code }] : items
}
