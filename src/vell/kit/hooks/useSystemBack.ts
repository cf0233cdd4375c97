import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { onBackPress } from '@/phone/backButton'

/**
 * The phone's back key does what the header's button does, for screens that ask before they are left. The iPhone's
 * swipe would leave without the question, and lose what was typed: there is none.
 */
export function useSystemBack(leave: () => unknown) {
  const navigation = useNavigation()
  const press = useEffectEvent(() => {
    if (!navigation.isFocused()) return false
    void leave()
    return true
  })
  useEffect(() => onBackPress(() => press()), [])
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation])
}
