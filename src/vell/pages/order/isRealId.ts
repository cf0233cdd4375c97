import type { HeldId } from '@/services/apis/types'

/** Servers write 0 for no record. */
export const isRealId = (id: HeldId) => Boolean(id) && Number(id) !== 0
