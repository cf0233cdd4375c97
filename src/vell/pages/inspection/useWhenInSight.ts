import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useFocus } from '@/kit/hooks/useFocus'

/** The page that closes takes the dialogs over it along. */
const pause = 200

/** Opens a dialog over this screen, once no page covers it any more. */
export function useWhenInSight(open: () => void) {
  const navigation = useNavigation()
  const isWaiting = useRef(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const start = () => {
    isWaiting.current = !navigation.isFocused()
    if (!isWaiting.current) timer.current = setTimeout(open, pause)
  }
  useFocus(() => {
    if (isWaiting.current) start()
  })
  return start
}
