import Pdf from 'react-native-pdf'
import { strictAddress } from '../files/names'
import { overSafeLine } from '../links/rules'
import type { PdfViewProps } from './types'

/** A document, page under page. */
export const PdfView = ({ uri, onLoad, onError, style }: PdfViewProps) => (
  <Pdf
    source={{ uri: strictAddress(overSafeLine(uri)) }} // a kept copy would stay what a contract was before it was changed
    trustAllCerts={false}
    renderActivityIndicator={() => <></>}
    onLoadComplete={onLoad}
    onError={onError}
    style={[{ flex: 1 }, style]}
  />
)
