import { useEffect, useEffectEvent, useState } from 'react'
import { isComposing, onComposed } from '../parts/composing'

/**
 * Keyboards compose Chinese characters from their sounds, and some of them Latin words too. The owner of a text hears of
 * what is being composed once it has rested for a second or has ended: nobody searches for "zh" on the way to 周.
 */
export function useComposition(text: string, tell: (text: string) => void) {
  const [composed, setComposed] = useState<{ typed: string; before: string }>()
  // The owner has taken it over, or has written another text, such as a chosen suggestion.
  if (composed && composed.before !== text) setComposed(undefined)

  const finish = (typed: string) => {
    setComposed(undefined)
    if (typed !== text) tell(typed)
  }
  const rest = useEffectEvent((typed: string) => tell(typed))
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
