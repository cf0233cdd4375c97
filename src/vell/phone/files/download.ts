import { isIOS } from '../platform'
import { loadableAddress } from '../links/loadableAddress'
import { randomId } from '../randomId'
import { safeFileName } from './names'
import { reporter } from './progress'
import { expectFile, toFailure } from './refusal'
import type { DownloadedFile, DownloadRequest } from './types'

/** Holds each download in a folder of its own: two files may have the same name. */
export const downloads = 'downloads'

/** Android's album finds no file by an address with a comma, "&" or "~" in it: these are percent-encoded, too. */
const plainName = (name: string) =>
  encodeURIComponent(name).replace(/[!'*~]/g, (letter) => `%${letter.charCodeAt(0).toString(16)}`)

/** Any answer but a success fails, and leaves no file behind. */
export async function download(request: DownloadRequest): Promise<DownloadedFile> {
  const { Directory, File, Paths } = await import('expo-file-system')
  // iOS empties its cache folder when space runs short.
  const home = isIOS || request.isKept ? Paths.document : Paths.cache
  const folder = request.isKept ? home : new Directory(home, downloads, randomId())
  const name = safeFileName(request.name, request.url)
  const part = new File(folder, `${randomId()}.part`)
  const { report, end } = reporter(request)
  try {
    folder.create({ intermediates: true, idempotent: true })
    await File.createDownloadTask(loadableAddress(request.url), part, {
      headers: request.headers,
      onProgress: report,
      // An iPhone's background session would wait for a network without ever failing.
      sessionType: 'foreground',
    }).downloadAsync()
    await expectFile(request, part)
    const target = new File(`${folder.uri.replace(/\/?$/, '/')}${plainName(name)}`)
    await part.move(target, { overwrite: true })
    end()
    return { uri: target.uri, name }
  } catch (error) {
    if (part.exists) part.delete()
    throw toFailure(error)
  }
}

/** Where a file that is kept lies now: an iPhone moves the app's folders with each new version. */
export async function keptFile(uri: string) {
  const { Paths } = await import('expo-file-system')
  return `${Paths.document.uri.replace(/\/?$/, '/')}${uri.split('/').pop()}`
}
