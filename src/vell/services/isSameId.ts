import type { Id } from './apis/types'

type Given = Id | null | undefined

/** Ids arrive as texts or as numbers; a missing one equals nothing, not even another missing one. */
export const isSameId = (one: Given, other: Given) => one != null && String(one) === String(other)
