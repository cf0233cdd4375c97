/*
 * Reads the conditions and rules that a server sends as texts, such as
 *   event.values.leasingModel === 'WET_LEASE' && event.values.devices?.length > 0
 *   /^\d+$/.test(event.value) || '请填写非负整数'
 * The language is closed: literals, lists, patterns, operators, members of plain data and a few
 * functions. Nothing is run as code, and a member of nothing is nothing.
 */

import { functions, member, methods, operators, readPattern, toNumber } from './expressionWords'
import type { Scope } from './expressionWords'

type Read = (scope: Scope) => unknown

const maxLength = 2000
/**
 * Counts calls of `choice` inside one another: brackets, lists, arguments and branches.
 */
const maxDepth = 40

const words: Record<string, unknown> = { true: true, false: false, null: null, undefined }

/**
 * These patterns are sticky and shared by all parses; `take` sets `lastIndex` before each try, so
 * nothing is carried over.
 */
const blank = /\s*/y
const number = /\d+(\.\d+)?/y
const name = /[A-Za-z_$][\w$]*/y
const text = /'((?:[^'\\\n]|\\.)*)'|"((?:[^"\\\n]|\\.)*)"/y
const pattern = /\/((?:[^/\\[\n]|\\.|\[(?:[^\]\\\n]|\\.)*\])+)\/([a-z]*)/y
/**
 * Longer signs come before their beginnings, else '===' would be taken as '==' with a '=' left
 * over.
 */
const sign = /\?\?|\|\||&&|===|!==|==|!=|<=|>=|\?\.|[<>+\-*/%!?:.,()[\]]/y

const escapes: Record<string, string> = { n: '\n', t: '\t' }
const unescape = (quoted: string) =>
  quoted.replace(/\\(.)/g, (_, letter: string) => escapes[letter] ?? letter)

/**
 * Goes down from `choice` over `binary`, `unary` and `postfix` to `primary`, which returns to
 * `choice` inside brackets. Each gives a function of the scope, so a text is read once and can be
 * run often.
 */
function parse(source: string): Read {
  let position = 0
  let depth = 0

  // Skips blanks first. Without a match `position` stays, so the caller can try another token.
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
  // Compares the whole sign, so '?' is not accepted at the start of '??'.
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

  // Takes operators that bind at least as tightly as `binds`. In 10 - 2 - 3 the right side is read
  // with 6, so it is just 2, and the loop then subtracts 3 from 8.
  function binary(binds: number): Read {
    let left = unary()
    for (;;) {
      const operator = operators[peek() ?? '']
      if (!operator || operator.binds < binds) return left
      take(sign)
      // Kept apart because `left` is set anew below; a function that read `left` when run would
      // call itself without end.
      const before = left
      const right = binary(operator.binds + 1)
      left = (scope) => operator.apply(before(scope), () => right(scope))
    }
  }

  function unary(): Read {
    const signs: string[] = []
    // The sign nearest the operand comes first in the list: in !-1 the 1 is negated, then turned
    // to false.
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
      // `?.` and `.` lead to the same reading, since `member` gives undefined for a missing target
      // anyway.
      const isOptional = accept('?.')
      if (accept('[')) {
        const key = choice()
        expect(']')
        read = (scope) => member(target(scope), key(scope))
      } else if (isOptional || accept('.')) {
        const key = take(name)?.[0]
        if (!key) throw new SyntaxError(`A name is missing at ${position}`)
        if (accept('(')) {
          // Looked up while parsing, so an unknown name refuses the whole text. `hasOwn` keeps out
          // inherited names such as `constructor`.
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
    // A slash where a value is due starts a pattern; division is taken in `binary`, after a value.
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
  // '1 2' ends up here: `choice` stops after the 1.
  if (position < source.length) throw new SyntaxError(`Unexpected "${source.slice(position, position + 10)}"`)
  return read
}

/**
 * Refused texts are kept as null, so they are not parsed or warned about again; undefined means
 * not seen yet.
 */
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
