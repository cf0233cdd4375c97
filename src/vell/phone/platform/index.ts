import { Platform } from 'react-native'

export const isBrowser = Platform.OS === 'web'

/** `isAndroid` is also true in a browser, which needs none of the workarounds for Android phones. */
export const isAndroidPhone = Platform.OS === 'android'

/** Also a phone's browser; tablets are none. */
export const isOnPhone = () => !isBrowser || /iPhone|Android.*Mobile/.test(navigator.userAgent)

/** Which phone's texts, rules and links apply; a browser takes Android's. */
export const platform: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android'
export const isAndroid = platform === 'android'
export const isIOS = platform === 'ios'
