import {
  download,
  isShownByBrowsers,
  openFile,
  safeFileName,
  saveToAlbum,
  uniqueNames,
  type DownloadedFile,
  type DownloadRequest,
} from '@/phone/files'
import { lookUpPermission } from '@/phone/permissions'
import { isAtDesk, isIOS } from '@/phone/platform'
import { systemAlert } from '@/phone/systemAlert'
import { isOwnAddress } from './ownAddresses'
import { showFailure, Toast } from './overlays'
import { checkPermission, PERMISSION } from './permission'
import { recordIn } from './recordIn'
import { getAuthorization } from './request/authorization'
import { currentSession } from './session'

export type FileRequest = {
  url: string
  fileName?: string | null
  /** Gives the file's address anew: a signed one opens for a while only. */
  renew?: () => Promise<string | undefined>
}
type OnDone = (path: string, fileName: string) => void

const mayStore = () => checkPermission(PERMISSION.WRITE_EXTERNAL_STORAGE, false)

const tellNoPermission = () =>
  systemAlert('读写存储权限没打开', '请在手机的"设置-应用-应用权限"选项中，允许读写存储权限', ['确定'])

/** The file server counts downloads, and knows them by this parameter. */
async function forKeeping({ url, renew }: FileRequest) {
  // When no new address can be had, the old one may still open.
  const address = (await renew?.().catch(() => undefined)) || url
  return `${address}${address.includes('?') ? '&' : '?'}typeEnum=DOWNLOAD_CONTRACT`
}

async function offerToOpen({ uri, name }: DownloadedFile) {
  const pressed = await systemAlert('下载完成', '是否查看文件？', ['打开', '取消'])
  if (pressed !== 0) return
  if (isAtDesk() && !isShownByBrowsers(name)) Toast.show('文件已保存，请在浏览器的下载内容中查看')
  else await openFile(uri)
}

const ending = /\.(?!\d+$)\w+$/ // digits alone end a date

/** The file's own name, with the address's ending where it has none. */
function fullName({ url, name }: DownloadRequest, usual = '') {
  const own = safeFileName(name, url)
  return ending.test(own) ? own : `${own}${ending.exec(safeFileName('', url))?.[0] ?? usual}`
}

const running = new Set<string>()

/** A large file takes a while: a further press on its button waits for the one that is on its way. */
async function once(url: string | undefined, fetch: () => Promise<void>) {
  if (!url) return
  if (running.has(url)) return Toast.show('正在下载')
  running.add(url)
  await fetch().finally(() => running.delete(url))
}

async function offer(findRequest: () => Promise<DownloadRequest>, onDone?: OnDone) {
  Toast.show('准备下载')
  const session = currentSession()
  const isAllowed = await mayStore()
  try {
    const request = await findRequest()
    const name = isAtDesk() ? fullName(request) : request.name
    const file = await download({ ...request, name, onBegin: () => Toast.show('开始下载') })
    if (session !== currentSession()) return // the file was for a user who has logged out
    // On a computer a downloaded file is looked for where the browser keeps them, whatever is answered here.
    if (isAtDesk()) await saveToAlbum(file)
    offerToOpen(file).catch(showFailure)
    onDone?.(file.uri, file.name)
  } catch (error) {
    if (session !== currentSession()) return
    showFailure(error)
    if (!isAllowed) void tellNoPermission()
  }
}

/** The server refuses with the status of a success, too: then its reason arrives as JSON in place of the file. */
function refusalIn(answer: string) {
  const { success, desc } = recordIn(answer)
  return success === false ? String(desc ?? '') : undefined
}

export const DownloadFile = (file: FileRequest, onDone?: OnDone) =>
  once(file.url, () =>
    offer(async () => ({ url: await forKeeping(file), name: file.fileName ?? undefined, refusalIn }), onDone),
  )

/** For files behind the login. The token goes to the platform's own servers only. */
export const DownloadExcelFile = ({ url, fileName }: FileRequest, onDone?: OnDone) =>
  once(url, () =>
    offer(async () => {
      const headers = isOwnAddress(url) ? { Authorization: await getAuthorization() } : undefined
      return { url, name: fileName ?? undefined, headers, refusalIn }
    }, onDone),
  )

/** The album takes no picture whose name has no ending. */
const pictureName = ({ url, fileName }: FileRequest) => fullName({ url, name: fileName ?? undefined }, '.jpg')

/** Pictures, into the photo album. */
export const DownloadFiles = (requests: FileRequest[]) =>
  requests.length ? once(requests[0]?.url, () => saveAll(requests)) : saveAll(requests)

async function saveAll(requests: FileRequest[]) {
  if (!(await mayStore())) return void tellNoPermission()
  Toast.show('开始下载')
  const names = uniqueNames(requests.map(pictureName))
  try {
    await Promise.all(
      requests.map(async (file, index) =>
        saveToAlbum(await download({ url: await forKeeping(file), name: names[index], refusalIn })),
      ),
    )
    Toast.show('下载完成,请在手机相册内查看')
  } catch (error) {
    showFailure(error)
  }
}

/** Downloads without any message, and keeps the file for later starts. Undefined when the app may not store files. */
export async function DownloadFileSilense({ url }: { url: string }) {
  const isAllowed =
    isIOS || (await lookUpPermission(PERMISSION.WRITE_EXTERNAL_STORAGE.permission)) === 'granted'
  return isAllowed ? (await download({ url, isKept: true })).uri : undefined
}
