import { lazyItem } from '@/kit/form/lazyItem'

const load = () => import('./laterParts')

/** What an order shows only once it is planned, or when it is asked to: the file comes while the order is on its way. */
export const fetchLaterParts = () => void load().catch(() => undefined) // whoever shows a part tries again

export const CardFaultDetail = lazyItem(async () => (await load()).CardFaultDetail)
export const ModalContentContact = lazyItem(async () => (await load()).ModalContentContact)
export const ModalContentDispatch = lazyItem(async () => (await load()).ModalContentDispatch)
export const ModalContentProgress = lazyItem(async () => (await load()).ModalContentProgress)
