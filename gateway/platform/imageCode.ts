import { createHash } from 'node:crypto'
import { crc32, deflateSync } from 'node:zlib'
import { Random } from '../random'

/** Letters of five by seven points, each line a number whose bits are the points from the left. */
const glyphs: Record<string, number[]> = {
  A: [14, 17, 17, 31, 17, 17, 17],
  C: [14, 17, 16, 16, 16, 17, 14],
  E: [31, 16, 16, 30, 16, 16, 31],
  F: [31, 16, 16, 30, 16, 16, 16],
  H: [17, 17, 17, 31, 17, 17, 17],
  K: [17, 18, 20, 24, 20, 18, 17],
  L: [16, 16, 16, 16, 16, 16, 31],
  M: [17, 27, 21, 21, 17, 17, 17],
  N: [17, 25, 21, 19, 17, 17, 17],
  P: [30, 17, 17, 30, 16, 16, 16],
  T: [31, 4, 4, 4, 4, 4, 4],
  U: [17, 17, 17, 17, 17, 17, 14],
  X: [17, 10, 4, 4, 4, 10, 17],
  Y: [17, 17, 10, 4, 4, 4, 4],
  3: [30, 1, 1, 14, 1, 1, 30],
  4: [2, 6, 10, 18, 31, 2, 2],
  6: [14, 16, 16, 30, 17, 17, 14],
  7: [31, 1, 2, 4, 8, 8, 8],
  9: [14, 17, 17, 15, 1, 1, 14],
}
const letters = Object.keys(glyphs)

const WIDTH = 276
const HEIGHT = 104

/** The codes of the pictures that were drawn and not yet answered. */
const open = new Map<string, string>()

/** A key's code follows from the key, so that a browser test can read the picture too. */
export function imageCodeOf(uuid: string) {
  const hash = createHash('sha256').update(uuid).digest()
  return [0, 1, 2, 3].map((index) => letters[(hash[index] ?? 0) % letters.length]).join('')
}

type Colour = [number, number, number]

function pngOf(pixels: Buffer) {
  const chunk = (type: string, content: Buffer) => {
    const body = Buffer.concat([Buffer.from(type), content])
    const frame = Buffer.alloc(8)
    frame.writeUInt32BE(content.length, 0)
    frame.writeUInt32BE(crc32(body), 4)
    return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)])
  }
  const header = Buffer.alloc(13)
  header.writeUInt32BE(WIDTH, 0)
  header.writeUInt32BE(HEIGHT, 4)
  header.set([8, 2], 8) // eight bits for each of red, green and blue
  const lines = Array.from({ length: HEIGHT }, (_, y) =>
    Buffer.concat([Buffer.of(0), pixels.subarray(y * WIDTH * 3, (y + 1) * WIDTH * 3)]),
  )
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.concat(lines))),
    chunk('IEND', Buffer.alloc(0)),
  ])
}

/** Draws the picture for a key and hands it back as an address that an image view can show. */
export function drawImageCode(uuid: string) {
  const code = imageCodeOf(uuid)
  open.set(uuid, code)
  const random = new Random(crc32(uuid))
  const pixels = Buffer.alloc(WIDTH * HEIGHT * 3, 245)
  const dot = (x: number, y: number, colour: Colour) => {
    if (x >= 0 && x < WIDTH && y >= 0 && y < HEIGHT)
      pixels.set(colour, (Math.trunc(y) * WIDTH + Math.trunc(x)) * 3)
  }
  const blot = (x: number, y: number, colour: Colour) => {
    for (let up = -6; up <= 6; up++) {
      for (let right = -6; right <= 6; right++)
        if (up * up + right * right <= 38) dot(x + right, y + up, colour)
    }
  }
  const ink = (): Colour => [random.int(20, 130), random.int(20, 110), random.int(60, 150)]

  for (let count = 0; count < 500; count++)
    dot(random.int(0, WIDTH - 1), random.int(0, HEIGHT - 1), [190, 200, 215])
  for (const [index, letter] of [...code].entries()) {
    const colour = ink()
    const angle = random.next() * 0.6 - 0.3
    const centre = { x: 46 + index * 62, y: 52 + random.int(-6, 6) }
    for (const [line, points] of (glyphs[letter] ?? []).entries()) {
      for (let column = 0; column < 5; column++) {
        if (!((points >> (4 - column)) & 1)) continue
        const [x, y] = [(column - 2) * 9, (line - 3) * 9]
        const at = {
          x: centre.x + x * Math.cos(angle) - y * Math.sin(angle),
          y: centre.y + x * Math.sin(angle) + y * Math.cos(angle),
        }
        blot(at.x, at.y, colour)
      }
    }
  }
  for (let count = 0; count < 3; count++) {
    const [colour, height, slope, bend] = [ink(), random.int(20, 84), random.next() - 0.5, random.int(20, 60)]
    for (let x = 0; x < WIDTH; x++) {
      const y = height + slope * (x - WIDTH / 2) * 0.4 + 8 * Math.sin(x / bend)
      dot(x, y, colour)
      dot(x, y + 1, colour)
    }
  }
  return `data:image/png;base64,${pngOf(pixels).toString('base64')}`
}

/** Each picture takes one answer; capitals and small letters are the same. */
export function checkImageCode(uuid: string, answer: string) {
  const code = open.get(uuid)
  open.delete(uuid)
  return code !== undefined && code === answer.trim().toUpperCase()
}
