import { AttachmentImageViewer } from './AttachmentImageViewer'
import { addressOf, freshAddress, isPdf } from './files'
import type { ViewedFile } from './files'
import { PdfPage } from './PdfPage'

export const FilePage = ({ file, index }: { file?: ViewedFile; index: number }) => {
  const uri = addressOf(file)
  const renew = file && (() => freshAddress(file))
  return isPdf(file) ? (
    <PdfPage key={uri} uri={uri} renew={renew} />
  ) : (
    <AttachmentImageViewer source={{ uri }} renew={renew} index={index} />
  )
}
