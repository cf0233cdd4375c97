import { asksForCamera, pickPhotos, takePhoto, type Photo, type PhotoOptions } from '@/phone/photos'
import { devices, type DocumentType } from './devices'
import { choose } from './overlays'
import { checkPermission, PERMISSION } from './permission'

export type FileSource = 'photo' | 'camera' | 'file'

export type PickOptions = Omit<PhotoOptions, 'imageCount'> & {
  sources?: FileSource[]
  maxFiles?: number
  /** Of documents. */
  fileTypes?: DocumentType[]
}

/** A photo or a document. */
export type PickedFile = Partial<Photo> & { uri: string; type?: string }

type Picker = { text: string; pick: (options: PickOptions) => Promise<PickedFile[]> }

const pickers: Record<FileSource, Picker> = {
  photo: {
    text: '从相册选择',
    pick: ({ maxFiles, ...options }) => pickPhotos({ imageCount: maxFiles, ...options }),
  },
  camera: { text: '拍照', pick: (options) => takePhoto({ isCrop: false, ...options }) },
  file: { text: '文件', pick: async (options) => [await devices.getDeviceFile(options)] },
}

async function allowedSources(sources: FileSource[]) {
  if (!(await checkPermission(PERMISSION.WRITE_EXTERNAL_STORAGE))) return []
  const isAsking = asksForCamera && sources.includes('camera')
  const hasCamera = !isAsking || (await checkPermission(PERMISSION.CALL_CAMERA))
  return (Object.keys(pickers) as FileSource[]).filter(
    (source) => sources.includes(source) && (source !== 'camera' || hasCamera),
  )
}

/** Photos or a document from where the user wants. Every way out without a file fails without a message. */
export async function pickFiles({ sources = ['photo', 'camera', 'file'], ...options }: PickOptions = {}) {
  const offered = (await allowedSources(sources)).map((source) => pickers[source])
  const place = offered.length > 1 ? await choose(offered.map(({ text }) => text)) : 0
  const files = (await offered[place]?.pick({ maxFiles: 1, ...options }).catch(() => [])) ?? []
  if (!files.length) throw new Error()
  return files
}
