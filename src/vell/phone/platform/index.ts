import { Platform } from 'react-native'

export const isBrowser = Platform.OS === 'web'

/** An Android phone itself: a browser, which goes by its rules, needs none of what mends it. */
export const isAndroidPhone = Platform.OS === 'android'

/** Also a phone's browser; tablets are none. */
export const isOnPhone = () => !isBrowser || /iPhone|Android.*Mobile/.test(navigator.userAgent)

/** Which phone's texts, rules and links apply; a browser takes Android's. */
export const platform: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android'
export const isAndroid = platform === 'android'
export const isIOS = platform === 'ios'
