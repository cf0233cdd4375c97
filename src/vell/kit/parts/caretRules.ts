/** A text as the user has left it, and where his caret stands in it. */
export type Typed = { text: string; caret: number }

const isSeparator = (character = '') => /[\s,.-]/.test(character)
const isSame = (one?: string, other?: string) => one?.toLowerCase() === other?.toLowerCase()

/** Where the caret belongs when the owner shows the typed text in another form: behind the same characters. */
export function caretIn(shown: string, { text, caret }: Typed, before: string) {
  // The owner has refused what was typed.
  if (shown === before && text.length > before.length) return Math.max(0, caret - text.length + before.length)
  if (caret === text.length) return shown.length
  let offset = 0
  for (const character of text.slice(0, caret)) {
    let next = offset
    while (isSeparator(shown[next]) && !isSame(shown[next], character)) next++
    if (next < shown.length && isSame(shown[next], character)) offset = next + 1
  }
  return offset
}

/** A deleted blank between two groups of digits would only come back: the digit beside it is deleted instead. */
export function withoutBlank({ text, caret }: Typed, before: string, isForward: boolean): Typed {
  const isBlankGone = before[caret] === ' ' && before.slice(0, caret) + before.slice(caret + 1) === text
  if (!isBlankGone) return { text, caret }
  const start = isForward ? caret : caret - 1
  return { text: text.slice(0, start) + text.slice(start + 1), caret: start }
}

/** Chinese syllables as a keyboard composes them, also several: "zhou", "zhou tao", "xi'an". */
const sound =
  /^((zh|ch|sh|[b-df-hj-np-tw-z])?(i?[ao]ng|uang|[eiu]ng|iao|u?ai|ei|i?ao|ou|[iu]?an|[eiu]n|i[aeu]|u[aoie]|er|[aeiouv])[ ']?)+$/

/**
 * Latin letters that read as Chinese may be the sound of a character that is still to come. All others are a word or a
 * code, which keyboards of Latin letters compose too.
 */
export const isWordOrCode = (composed: string) => /^[ -~]*$/.test(composed) && !sound.test(composed)
