import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Phones hide a view from readers by "aria-hidden", and from touches by "pointerEvents". */
export function useInert(_view: RefObject<View | null>, _isInert: boolean) {}
