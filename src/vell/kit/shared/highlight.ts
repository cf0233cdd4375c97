export type Run = { text: string; isHighlighted: boolean }

/** Cuts a text at every occurrence of the given parts; where two overlap, the longer one is taken. */
export function splitHighlights(text: string, parts: readonly string[]): Run[] {
  const wanted = parts.filter(Boolean).sort((a, b) => b.length - a.length)
  if (!wanted.length) return [{ text, isHighlighted: false }]
  const pattern = wanted.map((part) => part.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')).join('|')
  return text
    .split(new RegExp(`(${pattern})`))
    .map((run, index) => ({ text: run, isHighlighted: index % 2 === 1 }))
    .filter((run) => run.text)
}
