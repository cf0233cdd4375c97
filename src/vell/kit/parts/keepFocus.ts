import type { MouseEvent } from 'react'
import { isBrowser } from '@/device/platform'

/**
 * For what is pressed while an input is being written in. A browser would take the focus, and with it the
 * keyboard, away as soon as the press begins.
 */
export const keepFocus = isBrowser ? { onMouseDown: (event: MouseEvent) => event.preventDefault() } : {}
