import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent, useSyncExternalStore } from 'react'
import { automatically } from '@/services/events'

/** Whether the screen is in sight; what belongs to no screen always is. Unless it `watches`, nothing redraws. */
export function useIsInSight(watches = true) {
  const navigation = use(NavigationContext)
  return useSyncExternalStore(
    (tell) => {
      const ends = [navigation?.addListener('focus', tell), navigation?.addListener('blur', tell)]
      return () => ends.forEach((end) => end?.())
    },
    () => !watches || !navigation || navigation.isFocused(),
  )
}

/** Tells, when it is asked, whether the user is still on the screen. What he has left opens nothing and says nothing. */
export function useStays() {
  const navigation = use(NavigationContext)
  return () => !navigation || navigation.isFocused()
}

/** Runs the newest `callback` each time the screen comes into sight, the first time included. */
export function useFocus(callback: () => void) {
  const isInSight = useIsInSight()
  const onFocus = useEffectEvent(() => automatically(callback))
  useEffect(() => {
    if (isInSight) onFocus()
  }, [isInSight])
}
