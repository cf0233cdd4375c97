/** A text that is the same for the same content, in whatever order its members stand. Functions don't count. */
export const contentOf = (value: unknown) => JSON.stringify(value, inOrder) ?? ''

function inOrder(_: string, member: unknown) {
  if (typeof member === 'bigint') return String(member)
  if (typeof member !== 'object' || member === null || Array.isArray(member)) return member
  return Object.fromEntries(Object.entries(member).sort(([one], [other]) => (one < other ? -1 : 1)))
}
