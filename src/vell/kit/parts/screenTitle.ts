import { createContext } from 'react'

/** What the route calls its screen: the bar says it unless it is given another title. */
export const ScreenTitle = createContext<string | undefined>(undefined)
