/*
 * A plus in a circle, each a path of its own.
 */
import { markIcon } from './parts/markIcon'

export const IconAddCircle = markIcon('M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20z', 'M12 7.5v9M7.5 12h9')
