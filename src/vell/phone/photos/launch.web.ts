import { dropCopy } from '../files'
import { unpack } from '../imageTools/unpack'
import type { Launch, PhotoFile } from './types'

/** Browsers read these: a file of such a type that can't be read is damaged. Others go as they are. */
const readable = ['image/png', 'image/jpeg', 'image/gif', 'image/webp', 'image/bmp']

/** Browsers without popovers tell nobody who backs out of a file dialog: there the next touch does. */
const tellsOfCancel = 'popover' in HTMLElement.prototype
/** In milliseconds: a touch that comes earlier is still the one that has opened the dialog. */
const DIALOG = 3000
/** So long an old Safari unpacks a photo that was chosen. */
const UNPACKING = 5000

function chooseFiles(isCamera: boolean, isMultiple: boolean) {
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = 'image/*'
  input.multiple = isMultiple
  if (isCamera) input.setAttribute('capture', 'environment')
  input.hidden = true
  document.body.append(input)
  return new Promise<File[]>((resolve) => {
    const openedAt = Date.now()
    const look = () => {
      if (Date.now() - openedAt < DIALOG) return
      setTimeout(() => {
        if (document.visibilityState === 'visible' && !input.files?.length) end()
      }, UNPACKING)
    }
    const end = () => {
      resolve([...(input.files ?? [])])
      input.remove()
      window.removeEventListener('touchstart', look, true)
    }
    if (!tellsOfCancel) window.addEventListener('touchstart', look, true)
    input.addEventListener('change', end)
    input.addEventListener('cancel', end)
    input.click()
  })
}

/** In pixels, as the file itself tells. */
async function sizeOf(uri: string) {
  const image = new Image()
  await new Promise((resolve, reject) => {
    image.onload = resolve
    image.onerror = reject
    image.src = uri
  })
  return { width: image.naturalWidth, height: image.naturalHeight }
}

async function read(file: File): Promise<PhotoFile | undefined> {
  const uri = URL.createObjectURL(file)
  const photo = { uri, name: file.name, size: file.size }
  try {
    const size = await sizeOf(uri)
    const sample = await unpack(file, size, 100) // one that is cut off tells its size, too
    sample.close()
    return { ...photo, ...size }
  } catch {
    if (!readable.includes(file.type)) return { ...photo, width: 0, height: 0 }
    dropCopy(uri)
    return undefined
  }
}

/** A browser's file dialog lets the user take any file. */
export const launch: Launch = async (source, { isCrop, imageCount, onReading }) => {
  const chosen = await chooseFiles(source === 'camera', !isCrop && imageCount > 1)
  if (chosen.length) onReading()
  const pictures = chosen.filter(({ type }) => type.startsWith('image/'))
  const files: PhotoFile[] = []
  for (const picture of pictures) {
    const photo = await read(picture)
    if (photo) files.push(photo)
  }
  return { files, others: chosen.length - pictures.length, broken: pictures.length - files.length }
}
