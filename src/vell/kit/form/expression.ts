/*
 * Reads the conditions and rules that a server sends as texts, such as
 *   event.values.leasingModel === 'WET_LEASE' && event.values.devices?.length > 0
 *   /^\d+$/.test(event.value) || '请填写非负整数'
 * The language is closed: literals, lists, patterns, operators, members of plain data and the few functions
 * below. Nothing is run as code, and a member of nothing is nothing.
 */

export type Scope = Record<string, unknown>
type Read = (scope: Scope) => unknown

const maxLength = 2000
const maxDepth = 40
/** A pattern is tried on no more text than this, and repeats no more parts: trying stays quick. */
const maxTested = 500
const maxRepeats = 3

// Records count as no number and no text: their own members could otherwise stand in for the conversion.
const isRecord = (value: unknown) =>
  typeof value === 'function' || (typeof value === 'object' && value !== null)
const toNumber = (value: unknown) => (isRecord(value) ? NaN : Number(value))
const toText = (value: unknown) => (isRecord(value) ? '' : String(value ?? ''))

const functions: Record<string, (value: unknown) => unknown> = {
  Number: toNumber,
  String: toText,
  Boolean: (value) => Boolean(value),
  isNaN: (value) => Number.isNaN(toNumber(value)),
}

const methods: Record<string, (target: unknown, argument: unknown) => unknown> = {
  test: (target, text) => target instanceof RegExp && target.test(toText(text).slice(0, maxTested)),
  includes: (target, part) =>
    Array.isArray(target)
      ? target.includes(part)
      : typeof target === 'string' && target.includes(toText(part)),
  startsWith: (target, part) => typeof target === 'string' && target.startsWith(toText(part)),
  endsWith: (target, part) => typeof target === 'string' && target.endsWith(toText(part)),
  trim: (target) => (typeof target === 'string' ? target.trim() : target),
}

type Operator = { binds: number; apply: (left: unknown, right: () => unknown) => unknown }
const onNumbers = (apply: (left: number, right: number) => unknown): Operator['apply'] => {
  return (left, right) => apply(toNumber(left), toNumber(right()))
}
const compare = (apply: (left: number | string, right: number | string) => boolean): Operator['apply'] => {
  return (left, right) => {
    const other = right()
    return typeof left === 'string' && typeof other === 'string'
      ? apply(left, other)
      : apply(toNumber(left), toNumber(other))
  }
}
const isLike = (left: unknown, right: unknown) =>
  (left ?? null) === (right ?? null) ||
  (!isRecord(left) && !isRecord(right) && String(left) === String(right))

const operators: Record<string, Operator> = {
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

const words: Record<string, unknown> = { true: true, false: false, null: null, undefined }

const blank = /\s*/y
const number = /\d+(\.\d+)?/y
const name = /[A-Za-z_$][\w$]*/y
const text = /'((?:[^'\\\n]|\\.)*)'|"((?:[^"\\\n]|\\.)*)"/y
const pattern = /\/((?:[^/\\[\n]|\\.|\[(?:[^\]\\\n]|\\.)*\])+)\/([a-z]*)/y
const sign = /\?\?|\|\||&&|===|!==|==|!=|<=|>=|\?\.|[<>+\-*/%!?:.,()[\]]/y

/** Only what a record itself holds: no prototypes, constructors or inherited functions. */
function member(target: unknown, key: unknown): unknown {
  if (typeof target === 'string') return key === 'length' ? target.length : undefined
  if (typeof target !== 'object' || target === null) return undefined
  return Object.hasOwn(target, String(key)) ? (target as Scope)[String(key)] : undefined
}

/** Refuses patterns that could try for ever: many repeats, and groups that repeat or choose inside a repeat. */
function readPattern(source: string, flags: string) {
  if (/[^imsu]/.test(flags)) throw new SyntaxError(`Flags "${flags}"`)
  const plain = source.replace(/\\./g, '_').replace(/\[[^\]]*\]/g, '_')
  if ((plain.match(/[*+]|\{\d*,/g) ?? []).length > maxRepeats) throw new SyntaxError('Too many repeats')
  const open: number[] = []
  for (let index = 0; index < plain.length; index++) {
    if (plain[index] === '(') open.push(index)
    if (plain[index] !== ')') continue
    const group = plain.slice((open.pop() ?? 0) + 1, index).replace(/^\?[:=!]/, '')
    if (/^([*+]|\{)/.test(plain.slice(index + 1)) && /[*+{|?]/.test(group))
      throw new SyntaxError('Nested repeats')
  }
  return new RegExp(source, flags)
}

const escapes: Record<string, string> = { n: '\n', t: '\t' }
const unescape = (quoted: string) =>
  quoted.replace(/\\(.)/g, (_, letter: string) => escapes[letter] ?? letter)

function parse(source: string): Read {
  let position = 0
  let depth = 0

  function take(token: RegExp) {
    blank.lastIndex = position
    blank.exec(source)
    token.lastIndex = blank.lastIndex
    const match = token.exec(source)
    if (match) position = token.lastIndex
    return match
  }
  function peek() {
    const start = position
    const found = take(sign)?.[0]
    position = start
    return found
  }
  const accept = (expected: string) => peek() === expected && Boolean(take(sign))
  function expect(expected: string) {
    if (!accept(expected)) throw new SyntaxError(`"${expected}" expected at ${position}`)
  }
  function list(end: string) {
    const entries: Read[] = []
    while (!accept(end)) {
      if (entries.length) expect(',')
      entries.push(choice())
    }
    return entries
  }

  function choice(): Read {
    if (++depth > maxDepth) throw new SyntaxError('Too deep')
    const condition = binary(1)
    let read = condition
    if (accept('?')) {
      const yes = choice()
      expect(':')
      const no = choice()
      read = (scope) => (condition(scope) ? yes(scope) : no(scope))
    }
    depth--
    return read
  }

  function binary(binds: number): Read {
    let left = unary()
    for (;;) {
      const operator = operators[peek() ?? '']
      if (!operator || operator.binds < binds) return left
      take(sign)
      const before = left
      const right = binary(operator.binds + 1)
      left = (scope) => operator.apply(before(scope), () => right(scope))
    }
  }

  function unary(): Read {
    const signs: string[] = []
    while (['!', '-', '+'].includes(peek() ?? '')) signs.unshift(take(sign)![0])
    const operand = postfix()
    return (scope) =>
      signs.reduce<unknown>(
        (value, each) => (each === '!' ? !value : each === '-' ? -toNumber(value) : toNumber(value)),
        operand(scope),
      )
  }

  function postfix(): Read {
    let read = primary()
    for (;;) {
      const target = read
      const isOptional = accept('?.')
      if (accept('[')) {
        const key = choice()
        expect(']')
        read = (scope) => member(target(scope), key(scope))
      } else if (isOptional || accept('.')) {
        const key = take(name)?.[0]
        if (!key) throw new SyntaxError(`A name is missing at ${position}`)
        if (accept('(')) {
          const method = Object.hasOwn(methods, key) ? methods[key] : undefined
          if (!method) throw new SyntaxError(`Unknown function "${key}"`)
          const [argument] = list(')')
          read = (scope) => method(target(scope), argument?.(scope))
        } else read = (scope) => member(target(scope), key)
      } else return read
    }
  }

  function primary(): Read {
    if (accept('(')) {
      const inner = choice()
      expect(')')
      return inner
    }
    if (accept('[')) {
      const entries = list(']')
      return (scope) => entries.map((entry) => entry(scope))
    }
    const digits = take(number)
    if (digits) return () => Number(digits[0])
    const quoted = take(text)
    if (quoted) {
      const content = unescape(quoted[1] ?? quoted[2] ?? '')
      return () => content
    }
    const slashed = take(pattern)
    if (slashed) {
      const tested = readPattern(slashed[1]!, slashed[2]!)
      return () => tested
    }
    const word = take(name)?.[0]
    if (!word) throw new SyntaxError(`A value is missing at ${position}`)
    if (Object.hasOwn(words, word)) return () => words[word]
    if (accept('(')) {
      const called = Object.hasOwn(functions, word) ? functions[word] : undefined
      if (!called) throw new SyntaxError(`Unknown function "${word}"`)
      const [argument] = list(')')
      return (scope) => called(argument?.(scope))
    }
    return (scope) => member(scope, word)
  }

  const read = choice()
  take(blank)
  if (position < source.length) throw new SyntaxError(`Unexpected "${source.slice(position, position + 10)}"`)
  return read
}

const known = new Map<string, Read | null>()

/** The expression as a function of its scope; null when the text is not of this language. */
export function readExpression(source: string): Read | null {
  const earlier = known.get(source)
  if (earlier !== undefined) return earlier
  let read: Read | null = null
  try {
    if (source.length > maxLength) throw new SyntaxError('Too long')
    read = parse(source)
  } catch (error) {
    if (__DEV__) console.warn(`Unreadable expression: ${source.slice(0, 200)}`, error)
  }
  known.set(source, read)
  return read
}
