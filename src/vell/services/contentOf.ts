import { hashKey } from '@tanstack/react-query'

/** A text that is the same for the same content, in whatever order its members stand. Functions don't count. */
export const contentOf = (value: unknown) => hashKey([value])
