import { createContext } from 'react'

/** True for what is leaving the screen, or waits out of sight. */
export const Away = createContext(false)

export type Start = 'here' | 'bottom' | 'top'

export const arrival = 200
export const departure = 160
