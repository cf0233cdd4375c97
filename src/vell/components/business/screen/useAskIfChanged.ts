import { useRef } from 'react'
import { askToOverwrite, isSame } from './useKeepNewer'
import type { Members } from './useKeepNewer'

/**
 * For records whose terms hang together: one half of a colleague's and one of the user's would fit nobody. `names` are
 * the members that the form sends. It is settled once: when the answer to a try gets lost, the newest change may be the
 * user's own.
 */
export function useAskIfChanged(names: readonly string[]) {
  const isSettled = useRef(false)
  return async (opened: object, load: () => Promise<object | null>) => {
    if (isSettled.current) return
    const newest = await load()
    const [before, now] = [opened as Members, (newest ?? opened) as Members]
    if (names.some((name) => !isSame(before[name], now[name]))) await askToOverwrite()
    isSettled.current = true
  }
}
