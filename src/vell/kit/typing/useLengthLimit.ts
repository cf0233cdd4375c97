import { useRef } from 'react'

/** How many letters an iPhone's pinyin keyboard may hold before the user chooses their characters. */
const mostLetters = 30

/** How many characters two texts have in common at their ends. */
function commonEnd(one: string, other: string) {
  const most = Math.min(one.length, other.length)
  let count = 0
  while (count < most && one.at(-1 - count) === other.at(-1 - count)) count++
  return count
}

/** An emoji and some characters count as two, and half of one is nothing that a server takes. */
const withoutHalves = (text: string) =>
  [...text].filter((character) => !/^[\ud800-\udfff]$/.test(character)).join('')

/** An iPhone's pinyin keyboard puts thin blanks between syllables. They stay where the user has chosen no characters. */
const withoutBlanks = (text: string) => text.replace(/\u2006/g, '')

/**
 * iOS counts the letters of what is still being composed: at the end of a short text 庄 ("zhuang") could not be written.
 * So it gets a wider limit, and what was typed is cut here. Letters before the caret may become a character yet; they
 * are cut once the user is done.
 */
export function useLengthLimit(limit: number | null | undefined) {
  /** A stored text may be longer: it is not cut when something is taken out of it. */
  const storedLength = useRef(0)
  /** The text after the last change, and where its caret stood. */
  const last = useRef({ text: '', caret: 0 })
  /** Cuts what was typed last, so before the caret: what stands behind it was there before, and stays. */
  const cut = (beforeCaret: string, behindCaret: string) => {
    const room = Math.max(0, Math.max(limit || Infinity, storedLength.current) - behindCaret.length)
    const text = beforeCaret.slice(0, room) + behindCaret
    return room < beforeCaret.length ? withoutHalves(text) : text
  }
  return {
    /** For the native field. */
    systemLimit: limit ? limit + mostLetters : undefined,
    /** When the field gets the focus. */
    begin: (text: string) => void (storedLength.current = text.length),
    whileTyping(before: string, text: string) {
      const caret = text.length - commonEnd(before, text)
      last.current = { text, caret }
      const beforeCaret = text.slice(0, caret)
      return /[a-z][a-z' ]*$/i.test(beforeCaret) ? text : cut(beforeCaret, text.slice(caret))
    },
    whenDone(text: string) {
      const caret = text === last.current.text ? last.current.caret : text.length
      return cut(withoutBlanks(text.slice(0, caret)), withoutBlanks(text.slice(caret)))
    },
  }
}
