import type { ViewStyle } from 'react-native'
import { isBrowser } from '@/phone/platform'

/** How far a finger may roll while it taps, in points. In a glove it rolls that far, and phones themselves allow for it. */
export const tapSlack = 10

// A browser scrolls or selects text under a finger that drags, unless the box says that it wants the move.
const browserOnly = (style: object): ViewStyle | undefined => (isBrowser ? style : undefined)

const unmarked = { userSelect: 'none', WebkitUserSelect: 'none' } // Safari knows only the second
export const dragsSideways = browserOnly({ touchAction: 'pan-y pinch-zoom', ...unmarked })
export const dragsUpAndDown = browserOnly({ touchAction: 'none', ...unmarked })

/** With "hidden" a browser would scroll the box when a button that reaches out of it gets the focus. */
export const staysPut = browserOnly({ overflow: 'clip' })

/** Out of sight and out of the keyboard's reach, though it keeps its size. Phones see to that themselves. */
export const outOfReach = browserOnly({ visibility: 'hidden' })
