import { lazyItem } from '@/kit/form/lazyItem'

const load = () => import('./laterParts')

/** Loads the file of what an order shows only later, while the order itself is still loading. */
export const fetchLaterParts = () => void load().catch(() => undefined) // whoever shows a part tries again

export const CardFaultDetail = lazyItem(async () => (await load()).CardFaultDetail)
export const ModalContentContact = lazyItem(async () => (await load()).ModalContentContact)
export const ModalContentDispatch = lazyItem(async () => (await load()).ModalContentDispatch)
export const ModalContentProgress = lazyItem(async () => (await load()).ModalContentProgress)
