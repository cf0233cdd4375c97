import type { StyleProp, ViewStyle } from 'react-native'

export interface QrCameraProps {
  /** While false the picture goes on and codes are ignored. */
  isReading: boolean
  isTorchOn?: boolean
  /** Called for every look at a code: set `isReading` to false after the first. */
  onRead: (text: string) => void
  /** The camera can't start. */
  onFail: () => void
  style?: StyleProp<ViewStyle>
}
