import { useEffect } from 'react'
import { create } from 'zustand'

/**
 * What the loading overlay and toasts leave free: the arrow in the corner that leads back, and the button that loads
 * again what has failed.
 */
type Landmark = 'backArrow' | 'retry'

const useLandmarks = create<Record<Landmark, number>>()(() => ({ backArrow: 0, retry: 0 }))
const add = (name: Landmark, change: number) =>
  useLandmarks.setState((counts) => ({ [name]: counts[name] + change }))

export const useIsThere = (name: Landmark) => useLandmarks((counts) => counts[name] > 0)

export function useLandmark(name: Landmark, isInSight: boolean) {
  useEffect(() => {
    if (!isInSight) return
    add(name, 1)
    return () => add(name, -1)
  }, [name, isInSight])
}
