import { useEffect } from 'react'
import { create } from 'zustand'

/** The bars in sight that lead back by an arrow in the screen's corner. */
const useArrows = create(() => ({ count: 0 }))
const add = (change: number) => useArrows.setState(({ count }) => ({ count: count + change }))

export const useHasBackArrow = () => useArrows(({ count }) => count > 0)

export function useBackArrow(isInSight: boolean) {
  useEffect(() => {
    if (!isInSight) return
    add(1)
    return () => add(-1)
  }, [isInSight])
}
