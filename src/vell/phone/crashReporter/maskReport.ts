/** The parts of a report that repeat what the app did and said: addresses with their queries, messages, log lines. */
const spoken = ['message', 'transaction', 'exception', 'breadcrumbs', 'request', 'spans', 'contexts', 'extra']

function maskTexts(value: unknown, mask: (text: string) => string, depth = 0): unknown {
  if (typeof value === 'string') return mask(value)
  if (value === null || typeof value !== 'object' || depth > 12) return value
  if (Array.isArray(value)) return value.map((item) => maskTexts(item, mask, depth + 1))
  const members = Object.entries(value)
  return Object.fromEntries(members.map(([key, member]) => [key, maskTexts(member, mask, depth + 1)]))
}

export function maskReport<Report extends object>(report: Report, mask: (text: string) => string): Report {
  const parts = Object.entries(report).filter(([part]) => spoken.includes(part))
  return { ...report, ...Object.fromEntries(parts.map(([part, value]) => [part, maskTexts(value, mask)])) }
}
