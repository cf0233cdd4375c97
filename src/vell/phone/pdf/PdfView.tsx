import Pdf from 'react-native-pdf'
import { loadableAddress } from '../links/loadableAddress'
import type { PdfViewProps } from './types'
import { useHold } from './useHold'

/** A document, page under page. */
export const PdfView = ({ uri, onLoad, onError, style }: PdfViewProps) => (
  <Pdf
    source={{ uri: loadableAddress(uri) }} // without the cache: a contract may have changed since
    trustAllCerts={false}
    renderActivityIndicator={() => <></>}
    onLoadComplete={onLoad}
    onError={onError}
    {...useHold()} // the native view's own, since a view around it would take its touches away
    style={[{ flex: 1 }, style]}
  />
)
