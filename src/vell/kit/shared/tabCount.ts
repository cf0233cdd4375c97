import { createContext } from 'react'

/** The count that stands on a panel's own tab. */
export const TabCount = createContext<unknown>(undefined)
