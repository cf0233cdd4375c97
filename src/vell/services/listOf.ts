/** The records of a reply's list: none when it is missing or no list, and without its null entries. */
export const listOf = <Item>(list: readonly (Item | null | undefined)[] | null | undefined): Item[] =>
  Array.isArray(list) ? list.filter((item): item is Item => item != null) : []
