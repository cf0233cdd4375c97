/** The entry of that name, else the usual one: names from servers may be new ones. */
export const oneOf = <Entry>(
  entries: Record<string, Entry>,
  name: string | null | undefined,
  usual: string,
): Entry => (name && Object.hasOwn(entries, name) ? entries[name] : entries[usual])!
