import { StatusBar } from 'react-native'

// Where no head asks for it, as at the login, the page is light: Android would draw a white clock there.
StatusBar.setBarStyle('dark-content')

export { StatusBar }

/** What the stack's screens do for it: nothing, since it is set by itself. */
export const useStatusBar = () => ({})
