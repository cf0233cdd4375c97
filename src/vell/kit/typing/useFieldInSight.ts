import type { RefObject } from 'react'
import type { ScrollView, View } from 'react-native'

/** Android scrolls to the field that is being typed into by itself, and so does a browser (`aboveKeyboard`). */
export function useFieldInSight(_area: RefObject<ScrollView | null>, _show: (field: View) => unknown) {}
