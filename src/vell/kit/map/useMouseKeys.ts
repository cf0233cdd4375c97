import type { RefObject } from 'react'
import type { View } from 'react-native'
import type { MapCamera } from './MapCamera'

/** Only a browser has a mouse wheel and keys. */
export function useMouseKeys(_frame: RefObject<View | null>, _camera: MapCamera, _isOn: boolean) {}
