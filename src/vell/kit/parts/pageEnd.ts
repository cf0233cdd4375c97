import { createContext, useContext } from 'react'
import { css, unit } from '../css'
import type { StylePart } from '../css'
import { InsideScroll } from './nesting'
import { useInsets } from './useInsets'

/** True on a page, false in what opens over it. */
export const InsidePage = createContext(false)

/**
 * The style of what scrolls, with room below its last row where it fills a page: cards end as they begin, unless the
 * page says otherwise, and no home bar lies over them.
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
