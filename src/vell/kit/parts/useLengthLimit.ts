import { useRef } from 'react'

/** As many letters as the sounds of a phrase have. */
const composed = 30

/**
 * iOS counts the letters of what is still being composed: at the end of a short text 庄 ("zhuang") could not be written.
 * So it gets a wider limit, and the text is cut here. Letters at its end may become a character yet; they are cut once
 * the user is done.
 */
export function useLengthLimit(limit: number | null | undefined) {
  /** A stored text may be longer: it is not cut when something is taken out of it. */
  const stored = useRef(0)
  const cut = (text: string) => text.slice(0, Math.max(limit || Infinity, stored.current))
  return {
    systemLimit: limit ? limit + composed : undefined,
    begin: (text: string) => void (stored.current = text.length),
    whileTyping: (text: string) => (/[a-z][a-z' ]*$/i.test(text) ? text : cut(text)),
    // Between sounds that nobody has made characters of, an iPhone leaves blanks of its own.
    whenDone: (text: string) => cut(text.replace(/\u2006/g, '')),
  }
}
