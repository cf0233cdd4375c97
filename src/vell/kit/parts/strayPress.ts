import { useEffectEvent, useLayoutEffect } from 'react'
import type { RefObject } from 'react'
import type { View } from 'react-native'
import { useStays } from '../hooks/useFocus'
import { wantsLessMotion } from './lessMotion'

/** Where and when a press began; `time` in milliseconds since the app's start. */
export type Press = { time: number; x: number; y: number }

/** Milliseconds after which a screen or a sheet that slides in is near enough to its place to be aimed at. */
const movement = 100

type Area = { left: number; right: number; top: number; bottom: number }

/** Milliseconds that the eye and the thumb need, at least. */
export const reaction = 250

const everywhere = (): Area => ({ left: -Infinity, right: Infinity, top: -Infinity, bottom: Infinity })

type Change = { time: number; areaOf: () => Area | undefined }
let changes: Change[] = []

/** Something else than before comes to stand in an area: without one, on the whole screen. */
export function noteChange(areaOf: Change['areaOf'] = everywhere) {
  const change = { time: performance.now() + (wantsLessMotion() ? 0 : movement), areaOf }
  // Presses that waited for a busy processor are compared with what has happened since.
  changes = areaOf === everywhere ? [change] : [...changes.slice(-20), change]
}

/**
 * A press counts on what has stood under the finger for a quarter of a second. Anything newer nobody can have aimed
 * at: the press was meant for what stood there before, or was the second half of a double tap.
 */
export const isStray = ({ time, x, y }: Press) =>
  changes.some((change) => {
    if (time >= change.time + reaction) return false
    const area = change.areaOf()
    return area && x >= area.left && x <= area.right && y >= area.top && y <= area.bottom
  })

/** Phones tell this too, but the types know it only of browsers; a view that was never drawn can't tell. */
const areaOf = (view: View | null) =>
  (view as Partial<Pick<Element, 'getBoundingClientRect'>> | null)?.getBoundingClientRect?.()

/** What a view that is about to go has covered comes into sight. */
export function noteUncovered(view: View | null) {
  const area = areaOf(view)
  noteChange(() => area)
}

/** For a view that comes or goes while its screen stays: around it everything goes on taking presses. */
export function useNoteChange(view: RefObject<View | null>) {
  const stays = useStays()
  /** A screen that is covered changes nothing under the finger. */
  const note = useEffectEvent((tell: () => void) => {
    if (stays()) tell()
  })
  useLayoutEffect(() => {
    const shown = view.current
    note(() => noteChange(() => areaOf(shown)))
    return () => note(() => noteUncovered(shown))
  }, [view])
}
