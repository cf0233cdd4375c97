/** What the system says of a call that has failed, without the query of an address: that may be signed. */
export const reasonOf = (error: unknown) => String(error).replace(/\?\S+/g, '')
