import { createContext } from 'react'

/** True inside a text: a nested run takes over what it does not set itself. */
export const InsideText = createContext(false)

/** True inside something that scrolls up and down: a list there draws all its rows and leaves scrolling alone. */
export const InsideScroll = createContext(false)
