import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent, useSyncExternalStore } from 'react'
import { onAppState } from '@/phone/appState'

/**
 * Whether the screen is in front, for what is drawn or begun by that: the component redraws at each change. React Navigation's
 * own hook throws in what belongs to no screen; here it is true there, and for whoever is not `enabled`.
 */
export function useIsFocused(enabled = true) {
  const navigation = use(NavigationContext)
  return useSyncExternalStore(
    (tell) => {
      const ends = [navigation?.addListener('focus', tell), navigation?.addListener('blur', tell)]
      return () => ends.forEach((end) => end?.())
    },
    () => !enabled || !navigation || navigation.isFocused(),
  )
}

/**
 * Yields a function that tells whether the screen is in front, for what goes on after a wait: one that the user has left or
 * closed meanwhile must not open or toast anything. Nothing redraws for it.
 */
export function useIsStillFocused() {
  const navigation = use(NavigationContext)
  return () => !navigation || navigation.isFocused()
}

/**
 * Runs the newest `onCome` each time the screen comes into sight, the first time included, and `onLeave` when it goes
 * out of it. Nothing redraws for it.
 */
export function useFocus(onCome: () => void, onLeave?: () => void) {
  const navigation = use(NavigationContext)
  const onTurn = useEffectEvent((isInSight: boolean) => (isInSight ? onCome() : onLeave?.()))
  useEffect(() => {
    let wasInSight = false
    const look = () => {
      const isInSight = !navigation || navigation.isFocused()
      if (isInSight !== wasInSight) onTurn(isInSight)
      wasInSight = isInSight
    }
    look()
    const ends = [navigation?.addListener('focus', look), navigation?.addListener('blur', look)]
    return () => ends.forEach((end) => end?.())
  }, [navigation])
}

/**
 * `useFocus` that hears of the app as well: the phone may have lain in a pocket since the morning, with the screen in
 * front. `onLook` is told whether the user comes from outside the app: he may have glanced at a message only.
 */
export function useLook(onLook: (isReturn: boolean) => void, onLeave?: () => void) {
  const isStillFocused = useIsStillFocused()
  useFocus(() => onLook(false), onLeave)
  const onTurn = useEffectEvent((isActive: boolean) => {
    if (isStillFocused()) isActive ? onLook(true) : onLeave?.()
  })
  useEffect(() => onAppState((isActive) => onTurn(isActive)), [])
}
