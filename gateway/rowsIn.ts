import { isRecord } from '@/services/isRecord'

/** The records of a list that was sent; none when something else came. */
export const rowsIn = (sent: unknown) => (Array.isArray(sent) ? sent.filter(isRecord) : [])
