import { Platform } from 'react-native'

/** Each is true in one place only: in a browser neither `isAndroid` nor `isIOS` is. */
export const isAndroid = Platform.OS === 'android'
export const isIOS = Platform.OS === 'ios'
export const isBrowser = Platform.OS === 'web'

/** Also a phone's browser; tablets are none. */
export const isOnPhone = () => !isBrowser || /iPhone|Android.*Mobile/.test(navigator.userAgent)

/** Whether this is a computer's browser: on tablets a finger comes first. Some phones call theirs a mouse. */
export const isAtDesk = () => !isOnPhone() && !matchMedia('(pointer: coarse)').matches

/** Which phone's texts, rules and links apply; a browser takes Android's. */
export const platform: 'android' | 'ios' = isIOS ? 'ios' : 'android'
