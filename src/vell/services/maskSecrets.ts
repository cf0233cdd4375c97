/** Members that never reach a log, a tracking point or a crash report, whatever they hold. */
const SECRET = new RegExp(
  [
    'captcha|password|secret|salt|signature|authorization|token|receipt|payload|^amapkey$',
    'id_?card|identity_?card|id_?(no|num|number)$',
    '(phone|mobile|tel)(s|_?no|_?num|_?number)?$',
    'bank_?(card|account)|account_?no$',
  ].join('|'),
  'i',
)

/** A text under "code" may be an SMS code; the server's result codes are numbers. */
const isSecret = (key: string, member: unknown) =>
  member !== null &&
  member !== undefined &&
  typeof member !== 'boolean' &&
  (SECRET.test(key) || (/^code$/i.test(key) && typeof member === 'string'))

/** Phone and identity numbers inside other words. */
const maskNumbers = (text: string) =>
  text
    .replace(/(^|\D)[1-9]\d{5}(19|20)\d\d(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dx](?!\w)/gi, '$1***')
    .replace(/(^|\D)(1[3-9]\d)\d{4}(\d{4})(?!\d)/g, '$1$2****$3')

/** A copy in which secret members are starred; everything else stays as it is, of lists the first `most` entries. */
export function maskSecrets(value: unknown, most = Infinity, depth = 0): unknown {
  if (typeof value === 'string') return maskNumbers(value)
  if (value === null || typeof value !== 'object') return value
  if (depth > 6) return '...'
  if (Array.isArray(value)) return value.slice(0, most).map((item) => maskSecrets(item, most, depth + 1))
  if (Object.getPrototypeOf(value) !== Object.prototype) return `[${value.constructor?.name ?? 'object'}]`
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [
      key,
      isSecret(key, member) ? '***' : maskSecrets(member, most, depth + 1),
    ]),
  )
}

/** The same for a text that may hold pairs such as token=..., headers or phone numbers. */
export const maskText = (text: string) =>
  maskNumbers(
    text
      .replace(/\b(Bearer|OSS)\s+[^\s"',]+/gi, '$1 ***')
      .replace(/([\w-]+)(["']?\s*[=:]\s*["']?)([^\s"'&?,;{}[\]]+)/g, (pair, key: string, sign: string) =>
        isSecret(key, '') ? `${key}${sign}***` : pair,
      ),
  )
