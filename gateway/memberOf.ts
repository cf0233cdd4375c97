/** What a table holds under a name that came from outside; nothing for "constructor" and whatever else every object has. */
export const memberOf = <Value>(table: Record<string, Value>, name: string): Value | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined
