import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { onBackPress } from '@/phone/backButton'

/** For screens that only their own buttons leave, from the first moment on. Screens above them keep the key. */
export function useHeldBackKey() {
  const navigation = useNavigation()
  useLayoutEffect(() => onBackPress(() => navigation.isFocused()), [navigation])
}
