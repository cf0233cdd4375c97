import { isAndroid, isIOS } from '../platform'
import { comeToFront } from '../appState'
import { fileType } from './names'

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
function noProgram(cause: unknown): never {
  throw new Error('手机上没有可以打开该文件的应用', { cause })
}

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
  const mayInstall = isAndroid && type === '*/*'
  if (mayInstall && (await isPackage(uri).catch(noProgram))) throw new Error('无法打开安装包')
  await handOver(uri, type).catch(noProgram)
}

/** For new versions of the app alone. While it is in the background, as during a long download, no installer comes up. */
export async function installPackage(uri: string) {
  await comeToFront()
  await handOver(uri, 'application/vnd.android.package-archive').catch(noProgram)
}

async function handOver(uri: string, type: string) {
  if (isIOS) {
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
