import { isSameId } from '@/services/isSameId'

const isId = (value: unknown) => typeof value === 'string' || typeof value === 'number'

/** A choice may hold as a text what the options hold as a number; null is like nothing else. */
export const isSameValue = (one: unknown, other: unknown) =>
  Object.is(one, other) || (isId(one) && isId(other) && isSameId(one, other))
