import type { Launch, PhotoFile } from './types'

/** Browsers read these: a file of such a type that can't be read is damaged. Others go as they are. */
const readable = ['image/png', 'image/jpeg', 'image/gif', 'image/webp', 'image/bmp']

function chooseFiles(isCamera: boolean, isMultiple: boolean) {
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = 'image/*'
  input.multiple = isMultiple
  if (isCamera) input.setAttribute('capture', 'environment')
  input.hidden = true
  document.body.append(input)
  return new Promise<File[]>((resolve) => {
    const end = () => {
      resolve([...(input.files ?? [])])
      input.remove()
    }
    input.addEventListener('change', end)
    input.addEventListener('cancel', end)
    input.click()
  })
}

async function read(file: File): Promise<PhotoFile | undefined> {
  const picture = await createImageBitmap(file).catch(() => undefined)
  if (!picture && readable.includes(file.type)) return undefined
  const { width = 0, height = 0 } = picture ?? {}
  picture?.close()
  return { uri: URL.createObjectURL(file), width, height, name: file.name, size: file.size }
}

/** A browser's file dialog lets the user take any file. */
export const launch: Launch = async (source, { isCrop, imageCount, onChoose }) => {
  const chosen = await chooseFiles(source === 'camera', !isCrop && imageCount > 1)
  if (chosen.length) onChoose()
  const pictures = chosen.filter(({ type }) => type.startsWith('image/'))
  const files = (await Promise.all(pictures.map(read))).filter((file) => file !== undefined)
  return { files, others: chosen.length - pictures.length, broken: pictures.length - files.length }
}
