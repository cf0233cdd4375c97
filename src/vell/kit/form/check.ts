export const requiredMessage = '必填'

/** Nothing, an empty text, list or record. 0, false and blanks are values. */
export function isEmpty(value: unknown): boolean {
  if (value == null || value === '') return true
  if (typeof value !== 'object' || value instanceof Date) return false
  if (Array.isArray(value)) return value.length === 0
  return Object.values(value).every((member) => member == null)
}

/** The result of the first rule that does not answer true; null when all pass. */
export function firstRefusal(
  rules: ((value: unknown) => unknown)[],
  value: unknown,
): { message: unknown } | null {
  for (const rule of rules) {
    const answer = rule(value)
    if (answer !== true) return { message: answer }
  }
  return null
}
