import { useLayoutEffect } from 'react'
import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Takes a view out of the reach of touches, keyboard and readers, with all that it holds. */
export function useInert(view: RefObject<View | null>, isInert: boolean) {
  useLayoutEffect(() => {
    const node = view.current as unknown as Element | null
    node?.toggleAttribute('inert', isInert)
  }, [view, isInert])
}
