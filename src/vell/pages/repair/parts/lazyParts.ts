import { lazyItem } from '@/kit/form/lazyItem'

const load = () => import('./laterParts')

export const CardFaultDetail = lazyItem(async () => (await load()).CardFaultDetail)

/** Loads the file of what an order shows only later, while the order itself is still loading. */
export const fetchLaterParts = () => void CardFaultDetail.fetch().catch(() => undefined) // it tries again when it shows

export const ModalContentContact = lazyItem(async () => (await load()).ModalContentContact)
export const ModalContentDispatch = lazyItem(async () => (await load()).ModalContentDispatch)
export const ModalContentProgress = lazyItem(async () => (await load()).ModalContentProgress)
