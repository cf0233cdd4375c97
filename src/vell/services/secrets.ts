/** Members that never reach a log, a tracking point or a crash report. */
const SECRET =
  /captcha|password|secret|salt|authorization|^code$|token|receipt|payload|(^|[a-z_])(id_?card|identity_?card)|^(phone|mobile|tel)$|(phone|mobile)(no|num|number)?$|bank_?card|^amapkey$/i

/** A copy in which secret members are starred; everything else stays as it is. */
export function maskSecrets(value: unknown, depth = 0): unknown {
  if (value === null || typeof value !== 'object') return value
  if (depth > 6) return '...'
  if (Array.isArray(value)) return value.map((item) => maskSecrets(item, depth + 1))
  if (Object.getPrototypeOf(value) !== Object.prototype) return `[${value.constructor?.name ?? 'object'}]`
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [
      key,
      SECRET.test(key) && member !== null && typeof member !== 'object'
        ? '***'
        : maskSecrets(member, depth + 1),
    ]),
  )
}

/** The same for a text that may hold pairs such as token=..., headers or phone numbers. */
export const maskText = (text: string) =>
  text
    .replace(/\b(Bearer|OSS)\s+[^\s"',]+/gi, '$1 ***')
    .replace(/([\w-]+)(["']?\s*[=:]\s*["']?)([^\s"'&?,;{}[\]]+)/g, (pair, key: string, sign: string) =>
      SECRET.test(key) ? `${key}${sign}***` : pair,
    )
    .replace(/\b(1[3-9]\d)\d{4}(\d{4})\b/g, '$1****$2')
