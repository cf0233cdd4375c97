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

/**
 * One thing that the app did, as soon as it has: the phone's own side keeps it too, and sends it with a crash of which no
 * script hears. What was logged stands in the message; the things themselves may be endless.
 */
export function maskStep<Step extends { data?: Record<string, unknown> }>(
  step: Step,
  mask: (text: string) => string,
): Step {
  const data = step.data && { ...step.data, arguments: undefined }
  return maskTexts({ ...step, data }, mask) as Step
}
