/**
 * React keys that stay with their record when a row above it is removed. With the index as key, a press that waits on a
 * busy phone would meet the next row's record. Records of the same name are numbered.
 */
export function keysOf(names: readonly unknown[]) {
  const turns = new Map<unknown, number>()
  return names.map((name) => {
    const turn = (turns.get(name) ?? 0) + 1
    turns.set(name, turn)
    return `${turn}-${name}`
  })
}

/** A file's signed address changes. */
export const fileKeysOf = (files: readonly { url?: string | null; presignedUrl?: string | null }[]) =>
  keysOf(files.map(({ url, presignedUrl }) => url ?? presignedUrl))
