import { createContext, useContext } from 'react'
import { unit } from '../css'
import { InsideScroll } from './nesting'
import { useInsets } from './useInsets'

/** True on a page, false in what opens over it. */
export const InsidePage = createContext(false)

/** Room below the last row of what fills a page: cards end as they begin, and no home bar lies over them. */
export function usePageEnd() {
  const isInsidePage = useContext(InsidePage)
  const isInsideScroll = useContext(InsideScroll)
  const { bottom } = useInsets()
  return isInsidePage && !isInsideScroll ? { paddingBottom: unit(12) + bottom } : undefined
}
