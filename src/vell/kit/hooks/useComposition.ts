import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { isComposing, onComposed } from '../typing/composing'
import { noteInput } from '../touch/undrawn'

/**
 * Keyboards compose Chinese characters from their sounds, and some of them Latin words too. The owner of a text hears of
 * what is being composed once it has rested for a second or has ended: nobody searches for "zh" on the way to 周.
 * `tell` may hand back what he got instead.
 */
export function useComposition(text: string, tell: (typed: string, before: string) => string | void) {
  const [composed, setComposed] = useState<{ typed: string; before: string }>()
  // The owner has taken it over, or has written another text, such as a chosen suggestion.
  if (composed && composed.before !== text) setComposed(undefined)

  /** What the owner knows: the text as it was drawn, or what he was told since. */
  const told = useRef(text)
  useLayoutEffect(() => void (told.current = text))
  const pass = (typed: string) => void (told.current = tell(typed, told.current) ?? typed)
  const finish = (typed: string) => {
    noteInput()
    setComposed(undefined)
    // A letter that is typed and deleted while a phone is busy leaves the text as it was drawn, but not as it was told.
    if (typed !== text || typed !== told.current) pass(typed)
  }
  const rest = useEffectEvent(pass)
  const end = useEffectEvent(finish)
  useEffect(() => {
    if (!composed) return
    const timer = setTimeout(() => rest(composed.typed), 1000)
    const forget = onComposed((typed) => end(typed))
    return () => {
      clearTimeout(timer)
      forget?.()
    }
  }, [composed])

  return {
    value: composed?.typed ?? text,
    change: (typed: string) => (isComposing() ? setComposed({ typed, before: text }) : finish(typed)),
    finish,
  }
}
