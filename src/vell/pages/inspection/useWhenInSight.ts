import { useNavigation } from '@react-navigation/native'
import { useRef } from 'react'
import { useFocus } from '@/kit/hooks/useFocus'
import { useLater } from '@/kit/hooks/useLater'

/** How long a page takes to close, in milliseconds: a dialog that opens earlier would close with it. */
const pause = 200

/** Opens a dialog over this screen, once no page covers it any more. */
export function useWhenInSight(open: () => void) {
  const navigation = useNavigation()
  const isWaiting = useRef(false)
  const later = useLater()

  const start = () => {
    isWaiting.current = !navigation.isFocused()
    if (!isWaiting.current) later(pause, open)
  }
  useFocus(() => {
    if (isWaiting.current) start()
  })
  return start
}
