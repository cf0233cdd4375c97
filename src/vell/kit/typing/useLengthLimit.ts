import { useRef } from 'react'

/** As many letters as the sounds of a phrase have. */
const composed = 30

/** How many characters two texts have in common at their ends. */
function commonEnd(one: string, other: string) {
  const most = Math.min(one.length, other.length)
  let count = 0
  while (count < most && one.at(-1 - count) === other.at(-1 - count)) count++
  return count
}

/** An iPhone's pinyin keyboard puts thin blanks between syllables. They stay where the user has chosen no characters. */
const withoutBlanks = (text: string) => text.replace(/\u2006/g, '')

/**
 * iOS counts the letters of what is still being composed: at the end of a short text 庄 ("zhuang") could not be written.
 * So it gets a wider limit, and what was typed is cut here. Letters before the caret may become a character yet; they
 * are cut once the user is done.
 */
export function useLengthLimit(limit: number | null | undefined) {
  /** A stored text may be longer: it is not cut when something is taken out of it. */
  const stored = useRef(0)
  const last = useRef({ text: '', caret: 0 })
  /** What stands behind the caret was there before. */
  const fit = (typed: string, behind: string) => {
    const room = Math.max(limit || Infinity, stored.current) - behind.length
    return typed.slice(0, Math.max(0, room)) + behind
  }
  return {
    systemLimit: limit ? limit + composed : undefined,
    begin: (text: string) => void (stored.current = text.length),
    whileTyping(before: string, text: string) {
      const caret = text.length - commonEnd(before, text)
      last.current = { text, caret }
      const typed = text.slice(0, caret)
      return /[a-z][a-z' ]*$/i.test(typed) ? text : fit(typed, text.slice(caret))
    },
    whenDone(text: string) {
      const caret = text === last.current.text ? last.current.caret : text.length
      return fit(withoutBlanks(text.slice(0, caret)), withoutBlanks(text.slice(caret)))
    },
  }
}
