import { createContext } from 'react'

/** Inside a text, how much larger than designed it is drawn: a nested run takes over what it does not set itself. */
export const InsideText = createContext<number | undefined>(undefined)

/** True inside something that scrolls up and down: a list there draws all its rows and leaves scrolling alone. */
export const InsideScroll = createContext(false)
