import {
  download,
  openFile,
  safeFileName,
  saveToAlbum,
  uniqueNames,
  type DownloadRequest,
} from '@/phone/files'
import { checkPermission as lookUp } from '@/phone/permissions'
import { isAndroid } from '@/phone/platform'
import { systemAlert } from '@/phone/systemAlert'
import { isOwnAddress } from './ownAddresses'
import { showFailure, Toast } from './overlays'
import { checkPermission, PERMISSION } from './permission'
import { recordIn } from './recordIn'
import { getAuthorization } from './request/authorization'
import { currentSession } from './session'

export type FileRequest = { url: string; fileName?: string | null }
type OnDone = (path: string, fileName: string) => void

const mayStore = () => checkPermission(PERMISSION.WRITE_EXTERNAL_STORAGE, false)

const tellNoPermission = () =>
  systemAlert('读写存储权限没打开', '请在手机的"设置-应用-应用权限"选项中，允许读写存储权限', ['确定'])

/** The file server counts what is fetched for keeping. */
const forKeeping = (url: string) => `${url}${url.includes('?') ? '&' : '?'}typeEnum=DOWNLOAD_CONTRACT`

async function offerToOpen(uri: string) {
  const pressed = await systemAlert('下载完成', '是否查看文件？', ['打开', '取消'])
  if (pressed === 0) await openFile(uri)
}

const running = new Set<string>()

/** A large file takes a while: a further press on its button waits for the one that is on its way. */
async function once(url: string | undefined, fetch: () => Promise<void>) {
  if (!url) return
  if (running.has(url)) return Toast.show('正在下载')
  running.add(url)
  await fetch().finally(() => running.delete(url))
}

const fetchAndOffer = (request: DownloadRequest, onDone?: OnDone) =>
  once(request.url, () => offer(request, onDone))

async function offer(request: DownloadRequest, onDone?: OnDone) {
  Toast.show('准备下载')
  const session = currentSession()
  const isAllowed = await mayStore()
  try {
    const { uri, name } = await download({ ...request, onBegin: () => Toast.show('开始下载') })
    if (session !== currentSession()) return // it is not the next user's
    offerToOpen(uri).catch(showFailure)
    onDone?.(uri, name)
  } catch (error) {
    if (session !== currentSession()) return
    showFailure(error)
    if (!isAllowed) void tellNoPermission()
  }
}

export const DownloadFile = ({ url, fileName }: FileRequest, onDone?: OnDone) =>
  fetchAndOffer({ url: forKeeping(url), name: fileName ?? undefined }, onDone)

/** A refusal comes with a success's status: what arrives is the envelope, not the file. */
function refusalIn(answer: string) {
  const { success, desc } = recordIn(answer)
  return success === false ? String(desc ?? '') : undefined
}

/** For files behind the login. The token goes to the platform's own servers only. */
export async function DownloadExcelFile({ url, fileName }: FileRequest, onDone?: OnDone) {
  const headers = isOwnAddress(url) ? { Authorization: await getAuthorization() } : undefined
  await fetchAndOffer({ url, name: fileName ?? undefined, headers, refusalIn }, onDone)
}

/** Pictures, into the photo album. */
export const DownloadFiles = (requests: FileRequest[]) =>
  requests.length ? once(requests[0]?.url, () => saveAll(requests)) : saveAll(requests)

async function saveAll(requests: FileRequest[]) {
  if (!(await mayStore())) return void tellNoPermission()
  Toast.show('开始下载')
  const names = uniqueNames(requests.map(({ fileName, url }) => safeFileName(fileName ?? undefined, url)))
  try {
    await Promise.all(
      requests.map(async ({ url }, index) =>
        saveToAlbum(await download({ url: forKeeping(url), name: names[index] })),
      ),
    )
    Toast.show('下载完成,请在手机相册内查看')
  } catch (error) {
    showFailure(error)
  }
}

/** Fetches without a word, for use after later starts too; nothing when the app may not store files. */
export async function DownloadFileSilense({ url }: { url: string }) {
  const isAllowed = !isAndroid || (await lookUp(PERMISSION.WRITE_EXTERNAL_STORAGE.permission)) === 'granted'
  return isAllowed ? (await download({ url, isKept: true })).uri : undefined
}
