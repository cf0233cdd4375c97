import { createContext } from 'react'

/** True inside a text: a nested run takes over what it does not set itself. */
export const InsideText = createContext(false)
