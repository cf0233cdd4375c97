import { BackHandler as SystemBackButton } from 'react-native'
import type { BackHandler } from './types'

/** The newest handler is asked first; a press that none takes leaves the app. Returns the way to stop listening. */
export function onBackPress(handler: BackHandler) {
  const subscription = SystemBackButton.addEventListener('hardwareBackPress', handler)
  return () => subscription.remove()
}
