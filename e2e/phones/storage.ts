// A phone's files and pictures, as its native modules keep and change them.
import type { Owner, Platform } from './native'

type Tell<Value = unknown> = (value: Value) => void

/** What each of Expo's modules, and each object of theirs, can do. */
export class Emitter {
  private readonly listeners = new Map<string, Set<Tell>>()
  addListener(event: string, hear?: Tell) {
    const all = this.listeners.get(event) ?? new Set()
    this.listeners.set(event, all)
    if (hear) all.add(hear)
    return { remove: () => void (hear && all.delete(hear)) }
  }
  emit(event: string, data?: unknown) {
    for (const hear of [...(this.listeners.get(event) ?? [])]) hear(data)
  }
  release() {}
}

type Size = { width: number; height: number }
/** `bytes` of a picture; others are as long as their text. */
type Content = { text: string; bytes?: number } & Partial<Size>
type Picture = Content & Size

const cache = 'file:///cache/'

/** An iPhone's or Android's file system, which is as strict about what is missing. */
export class Storage {
  private readonly files = new Map<string, Content>()
  private made = 0

  /** What photographs and editors have left for a moment. */
  copies = () => [...this.files.keys()].filter((uri) => /^file:\/\/\/cache\/.*jpg$/.test(uri))

  read(uri: string) {
    const content = this.files.get(uri)
    if (!content) throw new Error(`${uri} does not exist`)
    return content
  }

  write = (uri: string, content: Content) => void this.files.set(uri, content)

  /** Each program keeps its pictures in a folder of its own. */
  add(folder: string, { text, width, height }: Picture, quality = 1) {
    const uri = `${cache}${folder}${++this.made}.jpg`
    this.write(uri, { text, width, height, bytes: Math.round(width * height * quality * 0.35) })
    return { uri, width, height }
  }

  private pictureAt(uri: string): Picture {
    const { width = 0, height = 0, ...content } = this.read(uri)
    return { ...content, width, height }
  }

  /** A picture in memory. */
  private unpack = (picture: Picture): Emitter & Picture =>
    Object.assign(new Emitter(), picture, {
      saveAsync: async ({ compress = 1 }) => this.add('ImageManipulator/', picture, compress),
    })

  private edit = (source: string | Picture) => {
    const { text, ...size } = typeof source === 'string' ? this.pictureAt(source) : source
    const now: Size = { width: size.width, height: size.height }
    return Object.assign(new Emitter(), {
      crop: ({ width, height }: Size) => void Object.assign(now, { width, height }),
      resize({ width, height }: Partial<Size>) {
        const scale = width ? width / now.width : (height ?? now.height) / now.height
        Object.assign(now, {
          width: width ?? Math.round(now.width * scale),
          height: height ?? Math.round(now.height * scale),
        })
      },
      renderAsync: async () => this.unpack({ text, ...now }),
    })
  }

  modules(owner: Owner) {
    const storage = this
    const { files } = this

    /** Files and folders alike. */
    class Entry extends Emitter {
      constructor(public uri: string) {
        super()
      }
      get exists() {
        return files.has(this.uri)
      }
      get size() {
        const { text = '', bytes = text.length } = files.get(this.uri) ?? {}
        return bytes
      }
      validatePath() {}
      create() {}
      delete() {
        storage.read(this.uri)
        files.delete(this.uri)
      }
      async move(to: Entry) {
        storage.write(to.uri, storage.read(this.uri))
        files.delete(this.uri)
        this.uri = to.uri
      }
      async text() {
        return storage.read(this.uri).text
      }
      listAsRecords() {
        return []
      }
    }

    return {
      Entry,
      ExpoImage: {
        loadAsync: async ({ uri }: { uri: string }, { maxWidth = Infinity, maxHeight = Infinity } = {}) => {
          const { text, width, height } = this.pictureAt(uri)
          const scale = Math.min(1, maxWidth / width, maxHeight / height)
          return this.unpack({ text, width: Math.round(width * scale), height: Math.round(height * scale) })
        },
        async writeToCacheAsync(uri: string, key: string) {
          await new Promise((resolve) => setTimeout(resolve, 20)) // it takes its time to read
          storage.read(uri)
          owner.pictures.push(key)
        },
      },
      ExpoImageManipulator: { manipulate: this.edit },
      ImageMarker: {
        markWithText: async ({ backgroundImage, watermarkTexts, quality }: Marking) => {
          const { src } = backgroundImage
          const picture = this.pictureAt(typeof src === 'string' ? src : src.uri)
          const text = [picture.text, ...watermarkTexts.map((line) => line.text)].join('\n')
          return this.add('', { ...picture, text }, quality / 100).uri.replace('file://', '')
        },
      },
    }
  }

  /** A photo straight from the camera. */
  shoot = (text: string, folder = 'Camera/') => this.add(folder, { text, width: 3000, height: 4000 })

  /** What album and camera of the phone hand over; the album alone knows a name. */
  pick(platform: Platform, owner: Owner, source: 'album' | 'camera') {
    if (owner.backsOut) return { canceled: true, assets: null }
    const photo = this.shoot(owner.photo, 'ImagePicker/')
    const fileName = source === 'album' ? 'IMG_2041.JPG' : null
    const fileSize = platform === 'android' && source === 'camera' ? 0 : this.read(photo.uri).bytes
    return { canceled: false, assets: [{ ...photo, fileName, fileSize }] }
  }
}

type Marking = {
  backgroundImage: { src: string | { uri: string } }
  watermarkTexts: { text: string }[]
  quality: number
}
