import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Turns by so many rows. Only a browser has a mouse wheel and keys. */
export function useWheelKeys(_frame: RefObject<View | null>, _turnBy: (rows: number) => void) {}
