import { queries } from '@/kit/hooks/queries'
import type { FileRecord, Sparse } from '@/services/apis/types'
import { showFailure, Toast } from '@/services/overlays'
import { lastingAddress, withAddress } from '@/services/signedFile'

/** What the viewers read of a file; servers and pickers name its address differently. */
export type ViewedFile = FileRecord &
  Sparse<{
    fileUrl: string
    uri: string
    fileDesc: string
    /** A word about a document, shown over it. */
    pdfFile: { tips?: string | null }
    /** Asks the server again for the file or its record, where no screen beneath shows that. */
    source: () => Promise<unknown>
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

/** The same address, signed anew, from wherever it stands in a record. */
function signedAnew(address: string, record: unknown) {
  const lasting = lastingAddress(address)
  let found: string | undefined
  JSON.stringify(record, (_name, value: unknown) => {
    if (typeof value === 'string' && lastingAddress(value) === lasting) found = value
    return value
  })
  return found
}

/**
 * The address by which a file opens now: a signed one does for a while only. The storage signs what it knows by a key;
 * other addresses come with their record, which is loaded anew.
 */
export async function freshAddress(file: ViewedFile) {
  const address = addressOf(file)
  if (!address) return undefined
  if (file.presignedUrl && file.url && !file.url.includes(':')) return addressOf(await withAddress(file))
  const shown = queries
    .getQueryCache()
    .getAll()
    .find(({ state }) => signedAnew(address, state.data))
  const record = await (file.source ? file.source() : shown?.fetch())
  return signedAnew(address, record) ?? addressOf(record as ViewedFile | undefined)
}

type Downloads = typeof import('@/services/downloads')

/** Downloads show their own failures; here it is only told when their code could not be loaded. */
const withDownloads = (run: (downloads: Downloads) => Promise<void>) =>
  import('@/services/downloads').then(run, showFailure)

const noAddress = () => Toast.show('下载失败，请稍后再试')

/** Saves pictures into the phone's album. */
export async function savePictures(photos: readonly ViewedFile[]) {
  const files = photos.flatMap((photo) => {
    const url = addressOf(photo)
    return url ? { url, fileName: photo.fileName, renew: () => freshAddress(photo) } : []
  })
  if (!files.length) return noAddress()
  await withDownloads(({ DownloadFiles }) => DownloadFiles(files))
}

/** Saves the file under its name. */
export async function downloadFile(file: ViewedFile | undefined) {
  const url = addressOf(file)
  if (!file || !url) return noAddress()
  const renew = () => freshAddress(file)
  await withDownloads(({ DownloadFile }) => DownloadFile({ url, fileName: file.fileName, renew }))
}
