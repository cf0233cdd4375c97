import dayjs from 'dayjs'
import 'dayjs/locale/zh-cn'
import { dropCopy, fileType, jpegName } from '@/phone/files'
import { putObject, type Credentials } from '@/phone/objectStorage'
import { StorageFailure } from '@/phone/objectStorage/failure'
import { keepPicture } from '@/phone/pictureCache'
import type { Position } from '@/phone/position'
import type { AddressRecord, FileRecord } from './apis/types'
import { Farm } from './farm'
import { pickFiles, type PickedFile, type PickOptions } from './filePicker'
import { cityOf, convertGeo2Address, getRegeo } from './geocoding'
import { distance } from './geo'
import { geolocation } from './geolocation'
import { ask, Toast } from './overlays'
import { request } from './request/endpoint'
import { logExchange } from './request/exchange'
import { isLostCall } from './request/failure'
import { lastingAddress, withAddress } from './signedFile'
import { sleep } from './sleep'
import { underLoading } from './underLoading'
import { addWatermark, GRAVITY } from './watermark'

export type UploadConfigs = { ossEnable?: boolean; [member: string]: unknown }

export type UploadOptions = PickOptions & {
  /** Prints time, date and place into the photos. */
  watermarked?: boolean
  /** The same, as some web pages call it. */
  withWatermark?: boolean
  /** Goes to the server with the question for an upload. */
  uploadConfigs?: UploadConfigs
  /** What the server is to look for in the pictures, such as "IMAGE_OCR_CHECK_PHONE". */
  inspection?: string[]
  /** Whether the form that takes the files is still there. */
  isWanted?: () => boolean
  /** Waits until the user is on that form again: over another screen he could not tell what is asked. */
  comeback?: () => Promise<void>
}

const objectStorage = '/tolmere/v1/merchantapp/object-storage'
const getCredentials = request<Credentials>(`${objectStorage}/sts`, 'get')
const inspect = request<
  { inspectionResults?: { result?: string }[] },
  { inspectionTypes: string[]; objectKey: string }
>('/h-tolmere/v1/merchantapp/inspection/image-inspection')

let place: AddressRecord | undefined
/** When the user was last found there. */
let seenAt = 0

/** Kilometres within which an address still tells where somebody is, and the milliseconds for which nobody leaves it. */
const REACH = 1
const STAY = 2 * 60_000
/** Longest wait for the place of a photo that has been taken, in milliseconds. */
const patience = 3000

const isNear = ({ lat, lng }: AddressRecord, position: Position) =>
  distance({ latitude: lat ?? NaN, longitude: lng ?? NaN }, position) < REACH

/** Looks up where the user is, for the next photos. Without a position they say "未知地点". */
export async function notePlace() {
  try {
    const position = await geolocation.current()
    // A photo may say that its place is unknown, but not that it was taken elsewhere.
    if (place && !isNear(place, position)) place = undefined
    seenAt = Date.now()
    place = convertGeo2Address(await getRegeo(position), position)
  } catch {
    // The last known place stays for a while.
  }
}

/** Asks nobody for a permission: the question would lie over the album that is about to open. */
async function notePlaceQuietly() {
  if (await geolocation.canLocate().catch(() => false)) await notePlace()
}

async function stamp(file: PickedFile): Promise<PickedFile> {
  const { uri, width, height } = file
  if (!width || !height) return file
  const scale = width / 375
  const now = dayjs().locale('zh-cn')
  const here = Date.now() - seenAt < STAY ? place : undefined
  const address = [here && cityOf(here), here?.address].filter(Boolean).join('·') || '未知地点'
  const line = (text: string, size: number, top = 0) => ({
    text,
    textSize: size * scale,
    color: '#FFFFFF',
    top: top * scale,
  })
  const texts = [
    line(now.format('HH:mm'), 28),
    line(now.format('YYYY.MM.DD dddd'), 12, 4),
    // A long address would run out of the photo.
    line(address, Math.min(14, 343 / address.length), 4),
  ]
  try {
    const picture = { uri, width, height }
    const stamped = { file: picture, texts, gravity: GRAVITY.LEFT_BOTTOM, padding: 16 * scale }
    const copy = await addWatermark(stamped)
    dropCopy(uri)
    return { ...file, uri: copy, name: file.name && jpegName(file.name) }
  } catch {
    return file // a photo without a stamp is worth more than none
  }
}

const lastPart = (path = '') => path.split(/[/\\]/).pop() ?? ''

/** Photos straight from the camera or a browser may come without a name, documents with a whole path for one. */
function nameOf({ name, uri, type }: PickedFile) {
  const given = lastPart(name) || lastPart(uri)
  return type || /\.\w+$/.test(given) ? given : `${given}.jpg`
}

/** Puts one file into the platform's storage, with credentials of its own. */
async function storeFile(
  file: PickedFile,
  configs: UploadConfigs = {},
  onProgress?: (share: number) => void,
): Promise<FileRecord> {
  const { ossEnable, ...query } = configs
  const name = nameOf(file)
  const extension = name.split('.').pop() ?? ''
  const credentials = await getCredentials({ fileExtensionName: extension, ...query })
  if (!credentials) throw new Error()
  const type = file.type || fileType(name)
  const { endPoint, bucketName, objectKey } = credentials
  await logExchange({ url: `${endPoint}/${bucketName}/${objectKey}`, method: 'PUT' }, async () => {
    await putObject({
      uri: file.uri,
      type: type.includes('*') ? undefined : type,
      credentials,
      onProgress,
    })
    return { status: 200, data: undefined }
  })
  const record = await withAddress({
    presignedUrl: file.uri,
    url: objectKey,
    name,
    extension,
    fileName: name,
  })
  const isSigned = record.presignedUrl !== file.uri
  const isPicture = type.startsWith('image/')
  const keeping = isPicture ? keepPicture(file.uri, lastingAddress(record.presignedUrl)) : Promise.resolve()
  // What a full phone can't keep is fetched when it is shown.
  void keeping.catch(() => undefined).then(() => isSigned && dropCopy(file.uri))
  return record
}

/** The network or a server was out of order: another try may do. */
const isTemporary = (error: unknown) =>
  error instanceof StorageFailure ? !error.status || error.status >= 500 : isLostCall(error)

/** Asks whether to go on after a lost network; fails with `error` when there is nothing to go on with. */
async function askToGoOn(error: unknown, { isWanted = () => true, comeback }: UploadOptions) {
  if (!isTemporary(error) || !(error instanceof Error) || !isWanted()) throw error
  await comeback?.()
  if (!isWanted()) throw error
  const isAgain = await ask({
    title: '上传未完成',
    text: `${error.message}，文件已保留，可重新上传`,
    confirmText: '重新上传',
    cancelText: '放弃上传',
    life: 'screen',
    needsAnswer: true,
  })
  if (!isAgain) throw error
}

async function withResult(record: FileRecord, inspectionTypes: string[]): Promise<FileRecord> {
  if (!inspectionTypes.length) return record
  const reply = await inspect({ inspectionTypes, objectKey: record.url }).catch(() => null)
  const result = reply?.inspectionResults?.[0]?.result
  return result ? { ...record, result } : record
}

/** For the tracking: how often uploads fail, and how long they take. */
const plant = (step: string, params: object) => Farm.plant({ key: `vell_app_upload_${step}`, params })

/**
 * Stores one file after the other. Where that fails for the network, the user may go on with the file that it failed for: a
 * photo taken on the spot exists nowhere else, and those before it are stored already.
 */
async function storeFiles(files: PickedFile[], options: UploadOptions) {
  const { uploadConfigs, inspection = [], isWanted = () => true } = options
  const start = Date.now()
  const measures = () => ({ size: files.length, cost: Date.now() - start })
  plant('start', { ...files, ...uploadConfigs })
  const records: FileRecord[] = []
  const storeRest = async (update: (text: string) => void) => {
    const tell = (share: number) =>
      update(`上传中 ${Math.floor(((records.length + share) / files.length) * 100)}%`)
    for (const file of files.slice(records.length)) {
      if (!isWanted()) throw new Error()
      records.push(await storeFile(file, uploadConfigs, tell))
    }
    plant('success', measures())
    const inspected = await Promise.all(records.map((record) => withResult(record, inspection)))
    plant('inspection_done', measures())
    return inspected
  }
  for (;;) {
    try {
      return await underLoading(storeRest)
    } catch (error) {
      await askToGoOn(error, options)
    }
  }
}

/**
 * Lets the user pick files and gives their records once they are stored. Fails without a message when nothing was
 * picked; any other failure has been shown.
 */
export async function pickAndStore(options: UploadOptions = {}) {
  const { watermarked, withWatermark, uploadConfigs, inspection, isWanted, comeback, ...picking } = options
  // The user may have driven on since the screen was opened, or be back in the network.
  const placing = watermarked || withWatermark ? notePlaceQuietly() : undefined
  const picked = await pickFiles(picking).catch((error: unknown) => {
    plant('start_fail', {})
    throw error
  })
  const stampAll = async () => {
    await Promise.race([placing, sleep(patience)])
    return Promise.all(picked.map(stamp))
  }
  try {
    const files = placing ? await underLoading(stampAll) : picked
    return await storeFiles(files, options)
  } catch (error) {
    const message = error instanceof Error ? error.message : ''
    plant('start_fail', { message })
    if (isWanted?.() !== false) Toast.show(`上传失败：${message || '服务器开小差，请稍后再试'}`)
    throw error
  }
}
