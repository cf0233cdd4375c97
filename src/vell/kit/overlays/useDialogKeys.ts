import type { RefObject } from 'react'
import type { View } from 'react-native'

export type DialogKeys = {
  isTop: boolean
  keepsFocus?: boolean
  onEscape: () => void
  onEnter?: () => void
}

/** Phones bring focus and back key themselves; only a browser needs help. */
export function useDialogKeys(_frame: RefObject<View | null>, _keys: DialogKeys) {}
