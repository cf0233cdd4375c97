import { createContext, useContext } from 'react'
import { css, unit } from '../css'
import type { StylePart } from '../css'
import { InsideScroll } from './nesting'
import { useInsets } from '../hooks/useInsets'

/** True on a page, false in what opens over it. */
export const InsidePage = createContext(false)

/**
 * The style of something that scrolls. Where it fills a page, it gets room below its last row: 12 units, unless the
 * style says otherwise, and the height of the phone's home bar.
 */
export function usePageEnd(style?: StylePart) {
  const isInsidePage = useContext(InsidePage)
  const isInsideScroll = useContext(InsideScroll)
  const { bottom } = useInsets()
  const own = css(style)
  if (!isInsidePage || isInsideScroll) return own
  const end = own.paddingBottom ?? own.paddingVertical ?? own.padding ?? unit(12)
  return css(own, { paddingBottom: Number(end) + bottom })
}
