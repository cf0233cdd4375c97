import { StatusBar } from 'react-native'

// For screens without a header, as the login: they are light, and Android would show a white clock there.
StatusBar.setBarStyle('dark-content')

export { StatusBar }

/** What the stack's screens do for it: nothing, since it is set by itself. */
export const useStatusBar = () => ({})
