import {
  lookUpPermission,
  openSettings,
  permissionNames,
  requestPermission,
  type Answer,
  type Permission,
} from '@/phone/permissions'
import { isIOS } from '@/phone/platform'
import { systemAlert } from '@/phone/systemAlert'
import { push } from '../../context'
import { DeviceSearch, leaveSearch, SCANNER_ROUTE, type ScanResult } from '../../deviceSearch'
import { devices } from '../../devices'
import { DownloadExcelFile, type FileRequest } from '../../downloads'
import { eventEmitter } from '../../events'
import { getRegeo } from '../../geocoding'
import { geolocation, offerSettings } from '../../geolocation'
import { isRecord } from '../../isRecord'
import { MapLinking, type Place } from '../../MapLinking'
import { pay, type PaymentRequest } from '../../pay'
import { askForPage } from '../../permission'
import type { UploadOptions } from '../../upload'
import { failureOf } from '../messages'
import { withData, type Handler, type Host } from './types'

async function answerPosition({ answer }: Host, withAddress: boolean) {
  try {
    const position = await geolocation.current()
    const { latitude, longitude } = position
    answer({ latitude, longitude, ...(withAddress && (await getRegeo(position))) })
  } catch (error) {
    answer(failureOf(error))
    if (!(await geolocation.canLocate())) await offerSettings()
  }
}

type PermissionRequest = { permissions: string[]; method: string }

/** Pages name permissions as Android does, or as iOS. */
const named = new Map<string, Permission>([
  ...Object.entries(permissionNames),
  ['LOCATION_WHEN_IN_USE', permissionNames.ACCESS_FINE_LOCATION],
  ['LOCATION_ALWAYS', permissionNames.ACCESS_BACKGROUND_LOCATION],
  ['PHOTO_LIBRARY', permissionNames.WRITE_EXTERNAL_STORAGE],
  ['PHOTO_LIBRARY_ADD_ONLY', permissionNames.WRITE_EXTERNAL_STORAGE],
])

const statuses = (names: string[], answers: Partial<Record<Permission, Answer>>) =>
  Object.fromEntries(
    names.map((name) => {
      const permission = named.get(name)
      return [name, (permission && answers[permission]) || 'denied']
    }),
  )

async function checkAll(permissions: Permission[]) {
  const answers = await Promise.all(permissions.map(lookUpPermission))
  return Object.fromEntries(permissions.map((permission, index) => [permission, answers[index]]))
}

async function answerPermissions(
  { permissions, method = 'check' }: Partial<PermissionRequest>,
  { answer }: Host,
) {
  if (!Array.isArray(permissions) || !['check', 'request'].includes(method)) return
  const isRequest = method === 'request'
  if (permissions.includes('NOTIFICATION')) {
    const ask = isRequest ? requestPermission : lookUpPermission
    const status = await ask(permissionNames.NOTIFICATION)
    answer({ status })
    if (isRequest && status !== 'granted') await openSettings()
    return
  }
  const known = permissions.flatMap((name) => named.get(name) ?? [])
  const given = statuses(permissions, await (isRequest ? askForPage(known) : checkAll(known)))
  answer(given)
  if (isRequest && given.CAMERA && given.CAMERA !== 'granted') {
    const pressed = await systemAlert('无法使用相机', '请前往设置中开启相机权限', ['取消', '设置'])
    if (pressed === 1) await openSettings()
  }
}

async function scan(scene: string, { answer }: Host) {
  const onSuccess = async (result: ScanResult) => {
    await leaveSearch.back()
    answer(result)
  }
  try {
    await push(SCANNER_ROUTE, { scene, onSuccess })
  } catch (error) {
    answer(failureOf(error))
  }
}

async function searchDevice(params: object, { answer }: Host) {
  const onSuccess = async ({ sourceComponent, ...device }: ScanResult) => {
    await leaveSearch.back(sourceComponent)
    answer(device)
  }
  await DeviceSearch.search({ scene: 'DEFAULT', ...params, onSuccess }).catch((error: unknown) =>
    answer(failureOf(error)),
  )
}

type UploadRequest = UploadOptions & { accept: string; type: string }

/** Where the files may come from. */
const sourcesOf = (accept: string, type?: string) => [
  ...(accept !== 'file' && type !== 'onlyPhotograph' ? (['photo'] as const) : []),
  ...(accept !== 'file' && type !== 'onlyPhotoAlbum' ? (['camera'] as const) : []),
  ...(accept !== 'image' ? (['file'] as const) : []),
]

async function upload(
  { accept = 'file', type, ...request }: Partial<UploadRequest>,
  { options, answer, upload: store }: Host,
) {
  const { uploadConfigs } = isRecord(options) ? (options as UploadOptions) : {}
  const wanted = { uploadConfigs, ...request, sources: sourcesOf(accept, type) }
  const files = await store(wanted).catch(() => undefined) // the user has seen why, or backed out
  if (files) answer(files)
}

const download = withData<FileRequest>(({ url, fileName }) => url && DownloadExcelFile({ url, fileName }))

type Spot = Omit<Place, 'title'> & { address: string; addressTitle: string }

export const deviceHandlers = {
  device: (_, { answer }) => answer({ isIOS, isAndroid: !isIOS }),

  getPosition: (_, host) => answerPosition(host, false),
  getLocation: (data, host) => answerPosition(host, !isRecord(data) || data.withAddress !== false),
  getPermission: withData<PermissionRequest>(answerPermissions),

  scanCode: (data, host) => scan(typeof data === 'string' && data ? data : 'DEFAULT', host),
  deviceSearch: (data, host) => searchDevice(isRecord(data) ? data : {}, host),

  geo: withData<Spot>(({ lat, lng, type = 'gcj02', address = '', addressTitle = '' }) =>
    MapLinking.markLocation({ lat, lng, type }, addressTitle, address),
  ),
  openLocation: withData<Spot>((place) => devices.geo(place)),

  downloadFile: download,
  openExcel: download,
  uploadFile: withData<UploadRequest>(upload),

  share: withData<{ title: string; message: string }>(({ title, message }) => devices.share(title, message)),
  /** The share sheet hears this; it passes over kinds that it does not know. */
  wechatShare: withData<object>((share) => eventEmitter.emit('show:share', share)),

  requestPayment: withData<PaymentRequest>((request, { answer }) =>
    pay(request).then(
      (result) => answer({ success: true, ...(result as object | null) }),
      (failure: unknown) => answer({ ...failureOf(failure), ...(failure as object) }),
    ),
  ),
} satisfies Record<string, Handler>
