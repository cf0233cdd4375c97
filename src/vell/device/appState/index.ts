import { AppState } from 'react-native'

export const isActive = () => AppState.currentState === 'active'

/** Hears each return to the foreground. */
export function onActive(listener: () => void) {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') listener()
  })
  return () => subscription.remove()
}

/** Hears each time the app leaves the foreground for good, not the short pauses of system dialogs. */
export function onBackground(listener: () => void) {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'background') listener()
  })
  return () => subscription.remove()
}
