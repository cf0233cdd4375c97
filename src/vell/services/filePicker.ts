import {
  asksForCamera,
  pickPhotos,
  takePhoto,
  type Photo,
  type PhotoOptions,
  type PickedPhotos,
} from '@/phone/photos'
import { isAndroid, isBrowser } from '@/phone/platform'
import { devices, type DocumentType } from './devices'
import { choose, coverForm, photograph, showFailure, Toast } from './overlays'
import { checkPermission, PERMISSION } from './permission'

export type FileSource = 'photo' | 'camera' | 'file'

export type PickOptions = Omit<PhotoOptions, 'imageCount'> & {
  sources?: FileSource[]
  maxFiles?: number
  /** Which documents may be chosen. */
  fileTypes?: DocumentType[]
}

/** A photo or a document. */
export type PickedFile = Partial<Photo> & { uri: string; type?: string }

type Picker = { text: string; pick: (options: PickOptions) => Promise<PickedFile[]> }

/** The photos that come along. A toast says which of the chosen files don't, and why. */
function photosOf({ photos, surplus, others, broken }: PickedPhotos, maxFiles = 1) {
  const reasons = [
    surplus && `最多还能添加${maxFiles}张，多选的${surplus}张未添加`,
    others && `${others}个文件不是图片，未添加`,
    broken && `${broken}张图片无法读取，未添加`,
  ].filter(Boolean)
  Toast.show(reasons.join('\n'), { duration: 3000 })
  return photos
}

const onReading = () => coverForm(true)

/** While the phone's own camera is open, Android may end the app in the background: photo and form would be lost. */
const shoot = isAndroid ? photograph : undefined

const pickers: Record<FileSource, Picker> = {
  photo: {
    text: '从相册选择',
    pick: async ({ maxFiles, ...options }) =>
      photosOf(await pickPhotos({ imageCount: maxFiles, onReading, ...options }), maxFiles),
  },
  camera: {
    text: '拍照',
    pick: async (options) => photosOf(await takePhoto({ isCrop: false, onReading, ...options }, shoot)),
  },
  file: {
    text: '文件',
    async pick(options) {
      if (!isBrowser) onReading()
      return [await devices.getDeviceFile(options)]
    },
  },
}

async function allowedSources(sources: FileSource[]) {
  if (!(await checkPermission(PERMISSION.WRITE_EXTERNAL_STORAGE))) return []
  const isAsking = asksForCamera && sources.includes('camera')
  const hasCamera = !isAsking || (await checkPermission(PERMISSION.CALL_CAMERA))
  return (Object.keys(pickers) as FileSource[]).filter(
    (source) => sources.includes(source) && (source !== 'camera' || hasCamera),
  )
}

let lastPick = 0

/** Photos or a document from where the user wants. Fails without a message: what went wrong has been shown. */
export async function pickFiles({ sources = ['photo', 'camera', 'file'], ...options }: PickOptions = {}) {
  const pick = ++lastPick
  const offered = (await allowedSources(sources)).map((source) => pickers[source])
  // Whoever presses again while a permission is being asked for wants one choice, not two.
  if (pick !== lastPick) throw new Error()
  const index = offered.length > 1 ? await choose(offered.map(({ text }) => text)) : 0
  const picking = offered[index]?.pick({ maxFiles: 1, ...options })
  const files = await picking?.catch(showFailure).finally(() => coverForm(false))
  if (!files?.length) throw new Error()
  return files
}
