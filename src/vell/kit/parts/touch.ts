import type { ViewStyle } from 'react-native'
import { isBrowser } from '@/phone/platform'

// A browser scrolls or selects text under a finger that drags, unless the box says that it wants the move.
const browserOnly = (style: object): ViewStyle | undefined => (isBrowser ? style : undefined)

export const dragsSideways = browserOnly({ touchAction: 'pan-y pinch-zoom', userSelect: 'none' })
export const dragsUpAndDown = browserOnly({ touchAction: 'none', userSelect: 'none' })

/** Where something reaches out of a "hidden" box, a browser scrolls the box to show a button that gets the focus. */
export const staysPut = browserOnly({ overflow: 'clip' })

/** Out of sight and out of the keyboard's reach, though it keeps its size. Phones see to that themselves. */
export const outOfReach = browserOnly({ visibility: 'hidden' })
