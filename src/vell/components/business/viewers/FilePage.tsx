import { AttachmentImageViewer } from './AttachmentImageViewer'
import { addressOf, isPdf } from './files'
import type { ViewedFile } from './files'
import { PdfPage } from './PdfPage'

export const FilePage = ({ file, index }: { file?: ViewedFile; index: number }) => {
  const uri = addressOf(file)
  return isPdf(file) ? (
    <PdfPage key={uri} uri={uri} />
  ) : (
    <AttachmentImageViewer source={{ uri }} index={index} />
  )
}
