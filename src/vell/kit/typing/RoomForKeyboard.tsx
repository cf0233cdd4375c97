import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Keyboard, View } from 'react-native'
import type { KeyboardEvent, ViewProps } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useInsets } from '../hooks/useInsets'

/** Where the keyboard begins in the window. Some iPhones report 0 for a closed one. */
const topOf = (place: { screenY: number } | undefined) => place?.screenY || Infinity
export const keyboardTop = () => topOf(Keyboard.metrics())

/**
 * Keeps its children above the keyboard, which may have been open before: on phones a pressed button leaves it open.
 * It lies over the home bar, so they find none beneath them.
 */
export function RoomForKeyboard({ style, children, ...props }: ViewProps) {
  const box = useRef<View>(null)
  const insets = useInsets()
  const [top, setTop] = useState(keyboardTop)
  const [bottom, setBottom] = useState(0)
  const covered = Math.max(0, bottom - top)

  const measure = () => box.current?.measureInWindow((_x, y, _width, height) => setBottom(y + height))
  useLayoutEffect(measure, [top])
  useEffect(() => {
    const open = ({ endCoordinates }: KeyboardEvent) => setTop(topOf(endCoordinates))
    const close = () => setTop(Infinity)
    const move = (event: KeyboardEvent) => Keyboard.scheduleLayoutAnimation(event)
    const listeners = [
      Keyboard.addListener('keyboardWillShow', move),
      Keyboard.addListener('keyboardWillHide', move),
      // Android has no events before the keyboard moves.
      ...(['keyboardWillShow', 'keyboardDidShow'] as const).map((name) => Keyboard.addListener(name, open)),
      ...(['keyboardWillHide', 'keyboardDidHide'] as const).map((name) => Keyboard.addListener(name, close)),
    ]
    return () => listeners.forEach((listener) => listener.remove())
  }, [])

  return (
    <View {...props} ref={box} onLayout={measure} style={[style, covered > 0 && { paddingBottom: covered }]}>
      <SafeAreaInsetsContext value={covered ? { ...insets, bottom: 0 } : insets}>
        {children}
      </SafeAreaInsetsContext>
    </View>
  )
}
