/*
 * Works out, without touching the page, how screens move when the open ones change. `follow`
 * compares the scene before with the new screens, tells back from forward and gives each moving
 * screen a motion. The result lasts until its `last` motion ends; then `settled` gives a scene at
 * rest.
 */
import type { ScreenOptions } from '@/services/routes'
import { wantsLessMotion } from '../motion/lessMotion'
import type { Motion } from '../motion/move.web'

export type Screen = ScreenOptions & { key: string }

export type Scene = {
  screens: readonly Screen[]
  /** Screens that stay in sight until the last movement has ended. */
  seen: string[]
  /** Closed screens on their way out. */
  gone: (Screen & { isAbove: boolean })[]
  motions: Record<string, Motion | undefined>
  last?: Motion
}

export const isOpaque = ({ presentation }: ScreenOptions) => presentation !== 'transparentModal'

export const settled = (screens: readonly Screen[]): Scene => ({ screens, seen: [], gone: [], motions: {} })

const outside = {
  none: {},
  fade: { opacity: 0 },
  slide_from_bottom: { translate: '0 100%' },
  slide_from_right: { translate: '100% 0' },
}
/**
 * "default" means the slide from the right. The entries are returned as they are, since `follow`
 * recognises that slide by identity.
 */
const outsideOf = ({ animation = 'default' }: ScreenOptions) =>
  outside[animation === 'default' ? 'slide_from_right' : animation]

/** While a screen slides in, the one that it covers moves a little to the left. */
const aside = { translate: '-25% 0' }
const inPlace = {}

const includes = (screens: readonly Screen[], { key }: Screen) => screens.some((screen) => screen.key === key)
/**
 * From the topmost opaque screen upwards: of page, page, dialog the last two. Without an opaque
 * one the index is -1, and `slice(-1)` would wrongly give only the last screen, hence the
 * `Math.max`.
 */
const inSight = (screens: readonly Screen[]) => screens.slice(Math.max(0, screens.findLastIndex(isOpaque)))

/** How the screens move when others are open than before. */
export function follow(before: Scene, screens: readonly Screen[]): Scene {
  const [last, top] = [before.screens.at(-1), screens.at(-1)]
  // With the same screen on top nothing new moves, but motions under way go on.
  if (!last || !top || last.key === top.key) return { ...before, screens }

  const closed = inSight(before.screens).filter((screen) => !includes(screens, screen))
  // From A, B to A is back, and B moves. Replacing B by C is forward, and C moves, unless C asks
  // for "pop".
  const isBack =
    includes(before.screens, top) || (!includes(screens, last) && top.animationTypeForReplace === 'pop')
  const mover = isBack ? last : top
  if (mover.animation === 'none' || wantsLessMotion()) return settled(screens)

  // A copy, because `move` writes into it and `before` is React state.
  const motions = { ...before.motions }
  const move = (some: readonly Screen[], motionOf: (screen: Screen) => Omit<Motion, 'duration'>) =>
    some.forEach((screen) => (motions[screen.key] = { ...motionOf(screen), duration: isBack ? 220 : 260 }))
  const givesWay = isOpaque(mover) && outsideOf(mover) === outside.slide_from_right

  if (isBack) {
    if (givesWay) move(inSight(screens), () => ({ from: aside, to: inPlace }))
    move(closed, (screen) => ({ from: inPlace, to: outsideOf(screen), stays: true }))
  } else {
    // These would be hidden as soon as the new screen covers them, so their keys also go into
    // `seen` below.
    if (givesWay) move(inSight(before.screens), () => ({ from: inPlace, to: aside }))
    move([top], () => ({ from: outsideOf(top), to: inPlace }))
  }
  // A screen that is open again must not stay among the closed ones, or its key would appear
  // twice.
  const earlier = before.gone.filter((screen) => screen.isAbove && !includes(screens, screen))
  return {
    screens,
    motions,
    last: motions[mover.key],
    seen: isBack ? before.seen : [...before.seen, ...inSight(before.screens).map(({ key }) => key)],
    gone: [...closed, ...earlier].map((screen) => ({ ...screen, isAbove: isBack })),
  }
}
