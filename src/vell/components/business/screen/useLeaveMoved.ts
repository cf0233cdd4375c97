import { useEffect, useEffectEvent } from 'react'
import { noteNews } from '@/services/news'
import { Toast } from '@/services/overlays'

/**
 * For a screen that was opened from an older list: its record comes, and somebody else has moved it on, so that nothing
 * is left to do here. `words` says how it stands then.
 */
export function useLeaveMoved(words: string | false | null | undefined, leave: () => void) {
  const go = useEffectEvent(() => {
    if (!words) return
    Toast.show(words)
    noteNews() // the list still shows it as it was
    leave()
  })
  useEffect(() => go(), [words])
}
