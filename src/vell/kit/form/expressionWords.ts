// What the expressions of server-sent forms can do. Nothing here runs text as code.

export type Scope = Record<string, unknown>

/** A pattern is tried on no more text than this, and repeats no more parts: trying stays quick. */
const maxTested = 500
const maxRepeats = 3

// Records count as no number and no text: their own members could otherwise stand in for the conversion.
const isRecord = (value: unknown) =>
  typeof value === 'function' || (typeof value === 'object' && value !== null)
export const toNumber = (value: unknown) => (isRecord(value) ? NaN : Number(value))
const toText = (value: unknown) => (isRecord(value) ? '' : String(value ?? ''))

export const functions: Record<string, (value: unknown) => unknown> = {
  Number: toNumber,
  String: toText,
  Boolean: (value) => Boolean(value),
  isNaN: (value) => Number.isNaN(toNumber(value)),
}

/**
 * The parser passes the first argument alone. A target of the wrong type gives false, or comes
 * back unchanged from `trim`.
 */
export const methods: Record<string, (target: unknown, argument: unknown) => unknown> = {
  // A longer text is judged by its first 500 characters.
  test: (target, text) => target instanceof RegExp && target.test(toText(text).slice(0, maxTested)),
  includes: (target, part) =>
    Array.isArray(target)
      ? target.includes(part)
      : typeof target === 'string' && target.includes(toText(part)),
  startsWith: (target, part) => typeof target === 'string' && target.startsWith(toText(part)),
  endsWith: (target, part) => typeof target === 'string' && target.endsWith(toText(part)),
  trim: (target) => (typeof target === 'string' ? target.trim() : target),
}

/**
 * A higher `binds` holds tighter. The right side is a function so that `??`, `||` and `&&` can
 * leave it unrun.
 */
type Operator = { binds: number; apply: (left: unknown, right: () => unknown) => unknown }
const onNumbers = (apply: (left: number, right: number) => unknown): Operator['apply'] => {
  return (left, right) => apply(toNumber(left), toNumber(right()))
}
/**
 * Two texts compare character by character, so '10' < '9' is true; otherwise both sides count as
 * numbers, so '12' > 9 is true.
 */
const compare = (apply: (left: number | string, right: number | string) => boolean): Operator['apply'] => {
  return (left, right) => {
    const other = right()
    return typeof left === 'string' && typeof other === 'string'
      ? apply(left, other)
      : apply(toNumber(left), toNumber(other))
  }
}
/**
 * Null and undefined are alike, and 12 is like '12'. Unlike in JavaScript's `==`, 0 is not like
 * ''. Records are alike only when they are the same object.
 */
const isLike = (left: unknown, right: unknown) =>
  (left ?? null) === (right ?? null) ||
  (!isRecord(left) && !isRecord(right) && String(left) === String(right))

export const operators: Record<string, Operator> = {
  '??': { binds: 1, apply: (left, right) => left ?? right() },
  '||': { binds: 1, apply: (left, right) => left || right() },
  '&&': { binds: 2, apply: (left, right) => left && right() },
  '===': { binds: 3, apply: (left, right) => left === right() },
  '!==': { binds: 3, apply: (left, right) => left !== right() },
  '==': { binds: 3, apply: (left, right) => isLike(left, right()) },
  '!=': { binds: 3, apply: (left, right) => !isLike(left, right()) },
  '<': { binds: 4, apply: compare((left, right) => left < right) },
  '<=': { binds: 4, apply: compare((left, right) => left <= right) },
  '>': { binds: 4, apply: compare((left, right) => left > right) },
  '>=': { binds: 4, apply: compare((left, right) => left >= right) },
  '+': {
    binds: 5,
    // One text makes it a joining, where null adds nothing: 'a' + null is 'a', while 1 + null is
    // 1.
    apply: (left, right) => {
      const other = right()
      return typeof left === 'string' || typeof other === 'string'
        ? toText(left) + toText(other)
        : toNumber(left) + toNumber(other)
    },
  },
  '-': { binds: 5, apply: onNumbers((left, right) => left - right) },
  '*': { binds: 6, apply: onNumbers((left, right) => left * right) },
  '/': { binds: 6, apply: onNumbers((left, right) => left / right) },
  '%': { binds: 6, apply: onNumbers((left, right) => left % right) },
}

/** Only what a record itself holds: no prototypes, constructors or inherited functions. */
export function member(target: unknown, key: unknown): unknown {
  // Texts offer their length alone. For lists, `length` and the indexes are own keys and so can be
  // read below.
  if (typeof target === 'string') return key === 'length' ? target.length : undefined
  if (typeof target !== 'object' || target === null) return undefined
  return Object.hasOwn(target, String(key)) ? (target as Scope)[String(key)] : undefined
}

/** Refuses patterns that could try for ever: many repeats, and groups that repeat or choose inside a repeat. */
export function readPattern(source: string, flags: string) {
  // A pattern with `g` or `y` would remember where it stopped, and the parser hands out the same
  // RegExp at every run.
  if (/[^imsu]/.test(flags)) throw new SyntaxError(`Flags "${flags}"`)
  // Escapes and classes become '_', so signs that stand for themselves are not counted. Escapes go
  // first, else '\]' would end a class too early.
  const plain = source.replace(/\\./g, '_').replace(/\[[^\]]*\]/g, '_')
  // ^\d+(\.\d{1,2})?$ counts two, the '+' and the '{1,'. A '?' or '{2}' is not counted.
  if ((plain.match(/[*+]|\{\d*,/g) ?? []).length > maxRepeats) throw new SyntaxError('Too many repeats')
  const open: number[] = []
  for (let index = 0; index < plain.length; index++) {
    if (plain[index] === '(') open.push(index)
    if (plain[index] !== ')') continue
    const group = plain.slice((open.pop() ?? 0) + 1, index).replace(/^\?[:=!]/, '')
    // (a+)+ is refused: the group holds a '+' and is followed by one. (\.\d{1,2})? passes, as '?'
    // does not repeat the group.
    if (/^([*+]|\{)/.test(plain.slice(index + 1)) && /[*+{|?]/.test(group))
      throw new SyntaxError('Nested repeats')
  }
  // A malformed source throws here too, and `readExpression` turns that into null.
  return new RegExp(source, flags)
}
