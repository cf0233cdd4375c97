import type { RefObject } from 'react'
import type { View } from 'react-native'
import type { DialogKeys } from './DialogKeys'

/** Phones bring focus and back key themselves; only a browser needs help. */
export function useDialogKeys(_frame: RefObject<View | null>, _keys: DialogKeys) {}
