/*
 * Draws a down arrow whose tip, at y = 15, meets an open tray.
 */
import { lineIcon } from './parts/lineIcon'

export const IconDownload = lineIcon('M12 15V3m9 12v4a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2v-4m4-5 5 5 5-5')
