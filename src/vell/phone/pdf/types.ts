import type { StyleProp, ViewStyle } from 'react-native'

export interface PdfViewProps {
  /** The document's address. */
  uri: string
  /** The first page can be drawn. */
  onLoad?: () => void
  /** It did not arrive, or is no PDF document. */
  onError?: () => void
  style?: StyleProp<ViewStyle>
}
