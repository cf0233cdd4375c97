/**
 * Keys by which rows keep to their records when one above them is taken out: a press that waits for its turn would else
 * meet the next row's. Of records with the same name, their turn tells.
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
