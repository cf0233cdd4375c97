const lastPart = (path: string) => path.split(/[/\\]/).pop() ?? ''

const readable = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

// What a path, a shell or a file system would read as more than a name.
const clean = (name: string) =>
  lastPart(name)
    .replace(/[\u0000-\u001f\u007f<>:"|?*%#]/g, '_')
    .replace(/^[.\s]+|[.\s]+$/g, '')

// File systems take 255 bytes, three for a Chinese character.
const longest = 80

/** A name from outside, made safe for the download folder; without one, the address names the file. */
export function safeFileName(name: string | undefined, url: string) {
  const safe = clean(name ?? '') || clean(readable(lastPart(url.split(/[?#]/)[0] ?? ''))) || 'file'
  if (safe.length <= longest) return safe
  const extension = /\.\w{1,8}$/.exec(safe)?.[0] ?? ''
  return safe.slice(0, longest - extension.length) + extension
}

/** What a picture is called once it has been written anew, whatever it was before. */
export const jpegName = (name: string) => name.replace(/(\.\w+)?$/, '.jpg')

/** Numbers the repeated names of one batch, so that no file takes another's place. */
export function uniqueNames(names: string[]) {
  const taken = new Set<string>()
  return names.map((name) => {
    const [, stem = name, extension = ''] = /^(.+?)(\.\w+)?$/.exec(name) ?? []
    let unique = name
    for (let number = 2; taken.has(unique); number++) unique = `${stem}(${number})${extension}`
    taken.add(unique)
    return unique
  })
}

const types: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  webp: 'image/webp',
  pdf: 'application/pdf',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  xls: 'application/vnd.ms-excel',
}

/** The media type by the extension, for the program that is to open the file. */
export const fileType = (path: string) => types[/\.(\w+)$/.exec(path)?.[1]?.toLowerCase() ?? ''] ?? '*/*'

/** Whether a browser shows the file by itself. */
export const isShownByBrowsers = (name: string) => /^image\/|pdf$/.test(fileType(name))
