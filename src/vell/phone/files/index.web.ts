import { fileType, isShownByBrowsers, safeFileName } from './names'
import { reporter } from './progress'
import { expectFile, toFailure } from './refusal'
import type { DownloadedFile, DownloadRequest, Progress } from './types'

export { fileType, isShownByBrowsers, jpegName, safeFileName, uniqueNames } from './names'
export type * from './types'

const names = new Map<string, string>()

async function load(request: DownloadRequest, report: (progress: Progress) => void) {
  const { url, headers } = request
  const reply = await fetch(url, { headers })
  if (!reply.ok) throw new Error(`HTTP ${reply.status}`)
  const totalBytes = Number(reply.headers.get('content-length') ?? 0)
  const parts: BlobPart[] = []
  const reader = reply.body?.getReader()
  for (let bytesWritten = 0, piece = await reader?.read(); piece?.value; piece = await reader?.read()) {
    parts.push(piece.value)
    bytesWritten += piece.value.length
    report({ bytesWritten, totalBytes })
  }
  await expectFile(request, new Blob(parts))
  return parts
}

/** On phones WeChat's own browser drops what a page saves, and says nothing. */
const isInWeChat = () => /Mobile.*MicroMessenger/.test(navigator.userAgent)

/** The file lies in the page's memory until it is opened or saved. Any answer but a success fails. */
export async function download(request: DownloadRequest): Promise<DownloadedFile> {
  const { url, isKept } = request
  if (isInWeChat() && !isKept) throw new Error('微信内无法保存文件，请点击右上角“…”，选择在浏览器中打开')
  const name = safeFileName(request.name, url)
  const { report, end } = reporter(request)
  const parts = await load(request, report).catch((cause: unknown) => {
    throw toFailure(cause)
  })
  end()
  // The page's memory ends with the page; the browser's own cache does not.
  if (isKept) return { uri: url, name }

  // By the name, never as the server says: a page among the files must not run as part of the app.
  const uri = URL.createObjectURL(new Blob(parts, { type: fileType(name) }))
  names.set(uri, name)
  return { uri, name }
}

export const keptFile = async (uri: string) => uri

/** For a copy that nobody shows or sends any more: a page would keep it until it is closed. */
export const dropCopy = (uri: string) => URL.revokeObjectURL(uri)

/** The rest of a page's memory goes with the page. */
export const dropOldFiles = async () => undefined

/** Puts the file into the browser's downloads. */
export async function saveToAlbum({ uri, name }: DownloadedFile) {
  const link = document.createElement('a')
  link.href = uri
  link.download = name
  link.click()
}

/** Pictures and PDF documents open beside the app, other files go to the downloads. */
export async function openFile(uri: string) {
  const name = names.get(uri) ?? safeFileName(undefined, uri)
  if (isShownByBrowsers(name)) window.open(uri, '_blank')
  else await saveToAlbum({ uri, name })
}

/** A browser installs nothing: it goes to the downloads. */
export const installPackage = openFile
