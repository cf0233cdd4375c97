import { crc32 } from 'node:zlib'

/** The fields of a zip archive: two bytes each, or four for those over a line. */
function packed(...fields: [bytes: 2 | 4, value: number][]) {
  const bytes = Buffer.alloc(fields.reduce((sum, [size]) => sum + size, 0))
  let at = 0
  for (const [size, value] of fields) at = bytes.writeUIntLE(value, at, size)
  return bytes
}

/** A zip archive without compression. */
export function writeZip(contents: [name: string, content: string][]): Buffer {
  const files: Buffer[] = []
  const entries: Buffer[] = []
  let offset = 0
  for (const [title, content] of contents) {
    const name = Buffer.from(title)
    const data = Buffer.from(content)
    // Version, flags (names in UTF-8), method, time and date (1 January 1980), checksum, both sizes, length of the name.
    const common: [2 | 4, number][] = [
      [2, 20],
      [2, 0x0800],
      [2, 0],
      [2, 0],
      [2, 33],
      [4, crc32(data)],
      [4, data.length],
      [4, data.length],
      [2, name.length],
      [2, 0],
    ]
    const file = Buffer.concat([packed([4, 0x04034b50], ...common), name, data])
    const place: [2 | 4, number][] = [
      [2, 0],
      [2, 0],
      [2, 0],
      [4, 0],
      [4, offset],
    ]
    entries.push(packed([4, 0x02014b50], [2, 20], ...common, ...place), name)
    files.push(file)
    offset += file.length
  }
  const directory = Buffer.concat(entries)
  const count = files.length
  const end = packed(
    [4, 0x06054b50],
    [2, 0],
    [2, 0],
    [2, count],
    [2, count],
    [4, directory.length],
    [4, offset],
    [2, 0],
  )
  return Buffer.concat([...files, directory, end])
}
