import { createContext } from 'react'

/** The title that the route gives its screen: `Header` shows it unless it gets another one. */
export const ScreenTitle = createContext<string | undefined>(undefined)
