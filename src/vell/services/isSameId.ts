import type { Id } from './apis/types'

type Given = Id | null | undefined

/** Ids arrive as texts or as numbers; one that is missing is the same as none. */
export const isSameId = (one: Given, other: Given) => one != null && String(one) === String(other)
