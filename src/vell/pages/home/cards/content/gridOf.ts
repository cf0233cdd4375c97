/** Entries four to a row. Where one would be left alone, five to a row, which then scrolls sideways. */
export function gridOf<Entry>(entries: readonly Entry[]) {
  const scrolls = entries.length > 4 && entries.length % 4 === 1
  const length = scrolls ? 5 : 4
  const rows = Array.from({ length: Math.ceil(entries.length / length) }, (_, row) =>
    entries.slice(row * length, (row + 1) * length),
  )
  return { rows, scrolls }
}
