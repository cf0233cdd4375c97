/*
 * Crosses a ring with a diagonal; 4.93 is about 12 − 10/√2, so its ends lie on the ring.
 */
import { lineIcon } from './parts/lineIcon'

export const IconForbidden = lineIcon('M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20zM4.93 4.93l14.14 14.14')
