import { useEffect, useEffectEvent } from 'react'
import type { RefObject } from 'react'
import { Keyboard, TextInput } from 'react-native'
import type { ScrollView, View } from 'react-native'

/** iOS leaves the field that is being typed into where it is, even if the keyboard comes to lie over it. */
export function useFieldInSight(area: RefObject<ScrollView | null>, show: (field: View) => unknown) {
  const follow = useEffectEvent(() => {
    const field = TextInput.State.currentlyFocusedInput() as View | null
    const frame = area.current?.getNativeScrollRef()
    // A field outside of the area has no layout in it, and `show` is not called.
    if (field && frame) field.measureLayout(frame, () => show(field))
  })
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidShow', () => follow())
    return () => subscription.remove()
  }, [])
}
