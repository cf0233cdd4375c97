export { StatusBar } from 'react-native'

/** What the stack's screens do for it: nothing, since it is set by itself. */
export const useStatusBar = () => ({})
