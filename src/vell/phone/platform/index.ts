import { Platform } from 'react-native'

export const isBrowser = Platform.OS === 'web'

/** Which phone's texts, rules and links apply; a browser takes Android's. */
export const platform: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android'
export const isAndroid = platform === 'android'
export const isIOS = platform === 'ios'
