import { DELIVERY_NO_TIPS } from '@/services/constants'

const keys = new Map<string, string>(Object.entries(DELIVERY_NO_TIPS))

/** The storage key that notes that the driver wants to see the example photo no more, for each type of notice. */
export const exampleKeyOf = (noticeType?: string | null) => keys.get(noticeType ?? '')
