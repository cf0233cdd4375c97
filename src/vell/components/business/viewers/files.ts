import type { FileRecord, Sparse } from '@/services/apis/types'
import { showFailure, Toast } from '@/services/overlays'

/** What the viewers read of a file; servers and pickers name its address differently. */
export type ViewedFile = FileRecord &
  Sparse<{
    fileUrl: string
    uri: string
    fileDesc: string
    /** A word about a document, shown over it. */
    pdfFile: { tips?: string | null }
  }>

const endsAsPdf = (text: unknown) => typeof text === 'string' && /\.pdf$/i.test(text)

export const addressOf = (file: ViewedFile | undefined) =>
  file?.presignedUrl || file?.url || file?.fileUrl || file?.uri || undefined

/** Every other file is shown as a picture. Where neither ending nor name is known, the address tells. */
export const isPdf = (file: ViewedFile | undefined) =>
  file?.extension || file?.fileName
    ? endsAsPdf(file.extension) || endsAsPdf(file.fileName)
    : endsAsPdf(addressOf(file)?.split(/[?#]/)[0])

/** The index that the opener asked for, kept within the list. Links bring it as a text. */
export const indexIn = (files: readonly ViewedFile[], index: unknown) =>
  Math.max(0, Math.min(files.length - 1, Math.trunc(Number(index)) || 0))

type Downloads = typeof import('@/services/downloads')

/** Downloads show their own failures; here it is only told when their code could not be loaded. */
const withDownloads = (run: (downloads: Downloads) => Promise<void>) =>
  import('@/services/downloads').then(run, showFailure)

const noAddress = () => Toast.show('下载失败，请稍后再试')

/** Saves pictures into the phone's album. */
export async function savePictures(photos: readonly ViewedFile[]) {
  const files = photos.flatMap((photo) => {
    const url = addressOf(photo)
    return url ? { url, fileName: photo.fileName } : []
  })
  if (!files.length) return noAddress()
  await withDownloads(({ DownloadFiles }) => DownloadFiles(files))
}

/** Saves the file under its name. */
export async function downloadFile(file: ViewedFile | undefined) {
  const url = addressOf(file)
  if (!url) return noAddress()
  await withDownloads(({ DownloadFile }) => DownloadFile({ url, fileName: file?.fileName }))
}
