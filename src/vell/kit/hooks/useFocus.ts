import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent, useSyncExternalStore } from 'react'

/** Whether the screen is in sight; what belongs to no screen always is. */
export function useIsInSight() {
  const navigation = use(NavigationContext)
  return useSyncExternalStore(
    (tell) => {
      const ends = [navigation?.addListener('focus', tell), navigation?.addListener('blur', tell)]
      return () => ends.forEach((end) => end?.())
    },
    () => !navigation || navigation.isFocused(),
  )
}

/** Yields a function that tells whether the user is on the screen: one he has left must not open or toast anything. */
export function useStays() {
  const navigation = use(NavigationContext)
  return () => !navigation || navigation.isFocused()
}

/** Runs the newest `callback` each time the screen comes into sight, the first time included. Nothing redraws for it. */
export function useFocus(callback: () => void) {
  const navigation = use(NavigationContext)
  const onFocus = useEffectEvent(callback)
  useEffect(() => {
    let isInSight = false
    const look = () => {
      const was = isInSight
      isInSight = !navigation || navigation.isFocused()
      if (isInSight && !was) onFocus()
    }
    look()
    const ends = [navigation?.addListener('focus', look), navigation?.addListener('blur', look)]
    return () => ends.forEach((end) => end?.())
  }, [navigation])
}
