import { AppState } from 'react-native'

/** Hears each return to the foreground. */
export function onActive(listener: () => void) {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') listener()
  })
  return () => subscription.remove()
}
