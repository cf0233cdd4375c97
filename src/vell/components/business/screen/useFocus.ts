import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

/** Runs the newest `callback` each time the screen comes into sight, the first time included. */
export function useFocus(callback: () => void) {
  const isFocused = useIsFocused()
  const onFocus = useEffectEvent(callback)
  useEffect(() => {
    if (isFocused) onFocus()
  }, [isFocused])
}
