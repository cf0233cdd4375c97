import { Platform } from 'react-native'
import { comeToFront } from '../appState'
import { loadableAddress } from '../links/loadableAddress'
import { askInTurn } from '../permissions/questions'
import { randomId } from '../randomId'
import { fileType, safeFileName } from './names'
import { reporter } from './progress'
import { expectFile, toFailure } from './refusal'
import type { DownloadedFile, DownloadRequest } from './types'

export { fileType, jpegName, safeFileName, uniqueNames } from './names'
export type * from './types'

/** Holds each download in a folder of its own: two files may have the same name. */
const downloads = 'downloads'

/** Android's album finds no file by an address with a comma, "&" or "~" in it: these are percent-encoded, too. */
const plainName = (name: string) =>
  encodeURIComponent(name).replace(/[!'*~]/g, (letter) => `%${letter.charCodeAt(0).toString(16)}`)

/** Any answer but a success fails, and leaves no file behind. */
export async function download(request: DownloadRequest): Promise<DownloadedFile> {
  const { Directory, File, Paths } = await import('expo-file-system')
  // iOS empties its cache folder when space runs short.
  const home = Platform.OS === 'ios' || request.isKept ? Paths.document : Paths.cache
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

async function drop(uri: string) {
  const { File, Paths } = await import('expo-file-system')
  if (uri.startsWith(Paths.cache.uri)) new File(uri).delete()
}

/**
 * For a copy that nobody shows or sends any more; a file outside the cache is none, and stays. One that can't go now is taken
 * away by `dropOldFiles`.
 */
export const dropCopy = (uri: string) => void drop(uri).catch(() => undefined)

/** Where the system's pickers and the app leave their copies, within the cache. */
const workplaces = [downloads, 'Camera', 'DocumentPicker', 'ImageManipulator', 'ImagePicker']
const day = 24 * 60 * 60 * 1000

/** Takes away what was needed for a moment, more than a day ago: copies of photos and papers, old packages. */
export async function dropOldFiles() {
  const { Directory, File, Paths } = await import('expo-file-system')
  const folders = workplaces.map((name) => new Directory(Paths.cache, name))
  const left = [...folders, new Directory(Paths.document, downloads)].flatMap((folder) =>
    folder.exists ? folder.list() : [],
  )
  // Stamped photos lie beside the folders, among which are those of the system.
  const loose = Paths.cache.list().filter((entry) => entry instanceof File)
  for (const entry of [...left, ...loose]) {
    const { modificationTime } = entry.info()
    if (modificationTime && modificationTime < Date.now() - day) entry.delete()
  }
}

/** The address under which Android lets another program read one of the app's own files. */
async function addressForOthers(uri: string) {
  const [{ Paths }, { getBundleId }] = await Promise.all([
    import('expo-file-system'),
    import('react-native-device-info'),
  ])
  const folder = Paths.cache.uri.replace(/\/?$/, '/')
  if (!uri.startsWith(folder)) throw new Error('无法打开该文件')
  return `content://${getBundleId()}.fileprovider/cache/${uri.slice(folder.length)}`
}

/** The system's own words are for developers. */
const saying = (message: string) => (cause: unknown) => {
  throw new Error(message, { cause })
}
const noProgram = saying('手机上没有可以打开该文件的应用')

/** Each Android package (APK) has this name in its bytes, whatever the file is called. */
const manifest = 'AndroidManifest.xml'

async function isPackage(uri: string) {
  const { File } = await import('expo-file-system')
  const file = new File(uri).open()
  try {
    let text = ''
    for (let bytes = file.readBytes(30_000); bytes.length; bytes = file.readBytes(30_000)) {
      // Phones spread a list of bytes ten times as slowly.
      text = text.slice(-manifest.length) + String(Reflect.apply(String.fromCharCode, undefined, bytes))
      if (text.includes(manifest)) return true
    }
    return false
  } finally {
    file.close()
  }
}

/** Hands the file to the program that shows its type. */
export async function openFile(uri: string) {
  const type = fileType(uri)
  // Android offers a file of unknown type to its installer, too.
  const mayInstall = Platform.OS === 'android' && type === '*/*'
  if (mayInstall && (await isPackage(uri).catch(noProgram))) throw new Error('无法打开安装包')
  await handOver(uri, type).catch(noProgram)
}

/** For new versions of the app alone. While it is in the background, as during a long download, no installer comes up. */
export async function installPackage(uri: string) {
  await comeToFront()
  await handOver(uri, 'application/vnd.android.package-archive').catch(noProgram)
}

async function handOver(uri: string, type: string) {
  if (Platform.OS === 'ios') {
    const { default: phone } = await import('react-native-blob-util')
    const path = decodeURIComponent(uri.replace('file://', ''))
    // What an iPhone can't show itself, another program may.
    return Promise.resolve(phone.ios.presentPreview(path)).catch(async () => {
      const { shareAsync } = await import('expo-sharing')
      await shareAsync(uri, { mimeType: type })
    })
  }
  const { startActivityAsync } = await import('expo-intent-launcher')
  const mayRead = 1
  await startActivityAsync('android.intent.action.VIEW', {
    data: await addressForOthers(uri),
    type,
    flags: mayRead,
  })
}

/**
 * On Android into the album that the phone lists first, as agreed, when the app may read the list. There `DownloadFiles` has
 * asked for the permission: expo-media-library would ask on Android 11 and 12 too, which refuse without a question.
 */
export async function saveToAlbum({ uri }: DownloadedFile) {
  const { Album, Asset, requestPermissionsAsync, getPermissionsAsync } = await import('expo-media-library')
  if (Platform.OS === 'ios') {
    const { granted } = await askInTurn(
      () => requestPermissionsAsync(true),
      () => getPermissionsAsync(true),
    )
    if (!granted) throw new Error('请允许保存图片到相册')
  }
  const albums = Platform.OS === 'android' ? await Album.getAll().catch(() => []) : []
  await Asset.create(uri, albums[0])
    .catch(() => Asset.create(uri)) // not every album takes pictures, such as that of the downloads
    .catch(saying('保存到相册失败，请检查手机存储空间'))
}
