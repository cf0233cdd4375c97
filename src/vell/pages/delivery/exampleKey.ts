import { DELIVERY_NO_TIPS } from '@/services/constants'

const keys = new Map<string, string>(Object.entries(DELIVERY_NO_TIPS))

/** Under it the phone remembers that the example needs no showing any more for photos of such notices. */
export const exampleKeyOf = (noticeType?: string | null) => keys.get(noticeType ?? '')
