import { useContext } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

const none = { top: 0, bottom: 0, left: 0, right: 0 }

/** What the phone's notch and home bar take; nothing where no provider measures them. */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? none
