import { AppState } from 'react-native'

export function onAppState(listener: (isActive: boolean) => void) {
  const subscription = AppState.addEventListener('change', (state) => listener(state === 'active'))
  return () => subscription.remove()
}

/** Hears each return to the foreground. */
export const onActive = (listener: () => void) => onAppState((isActive) => isActive && listener())

export const isInFront = () => !/background|inactive/.test(AppState.currentState)

/** Settles at the next return to the foreground. */
export const nextReturn = () =>
  new Promise<void>((resolve) => {
    const stop = onActive(() => {
      stop()
      resolve()
    })
  })

/** Settles once the app is in front: at once when it is. */
export async function comeToFront() {
  if (!isInFront()) await nextReturn()
}
