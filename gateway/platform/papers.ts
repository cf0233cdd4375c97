import { Hono } from 'hono'
import type { FileRecord } from '@/services/apis/types'
import type { Caller } from '../caller'
import { signedLink, storeDocument } from './storage'

export const PAGE = { width: 595, height: 842 }

/** Two bytes for each character, as the font's table wants them. */
const written = (text: string) =>
  `<${Array.from({ length: text.length }, (_, index) => text.charCodeAt(index).toString(16).padStart(4, '0')).join('')}>`

export type Line = { text: string; size: number; left: number; top: number }

const drawn = ({ text, size, left, top }: Line) =>
  `BT /F1 ${size} Tf 1 0 0 1 ${left} ${PAGE.height - top} Tm ${written(text)} Tj ET`

const specimen = [
  '一、出租方按约定的型号、数量和时间，将设备送至承租方指定的地点。',
  '二、承租方在设备进场时当场验收，并在进场确认单上签字。',
  '三、租金自进场次日起计算，至退场当日止，按月结算。',
  '四、设备由持证人员操作，不得转租、抵押或擅自移出工地。',
  '五、设备发生故障时，承租方应立即停用并报修，出租方及时到场处理。',
  '六、因使用不当造成的损坏，由承租方承担维修费用。',
  '七、本文件一式两份，双方各执一份，自签字盖章之日起生效。',
]

export const LEFT = 64
export const SIZE = 13

/** How wide the font draws a text. */
const widthOf = (text: string) => SIZE * (text.length - text.replace(/[^ -~]/g, '').length / 2)

/** A text in lines of a page's width. Numbers stay whole, and no line begins with the end of a clause. */
export function wrapped(text: string): string[] {
  const lines = ['']
  for (const piece of text.match(/([!-~]+|[^!-~])[，。；、）)]*/gu) ?? []) {
    const line = lines.at(-1) + piece
    if (widthOf(line) > PAGE.width - 2 * LEFT) lines.push(piece)
    else lines[lines.length - 1] = line
  }
  return lines
}

/** A document's own lines, and whose electronic seal it bears. */
type Content = { lines: string[]; seal?: string }

const LINES = 19

const pagesOf = (title: string, lines: string[]): Line[][] => [
  ...Array.from({ length: Math.ceil(lines.length / LINES) }, (_, page) => [
    { text: title, size: 22, left: (PAGE.width - title.length * 22) / 2, top: 100 },
    ...lines
      .slice(page * LINES, (page + 1) * LINES)
      .map((text, index) => ({ text, size: SIZE, left: LEFT, top: 160 + index * 34 })),
  ]),
  [
    { text: '签章页', size: 18, left: 270, top: 100 },
    { text: '出租方（盖章）：', size: SIZE, left: LEFT, top: 180 },
    { text: '承租方（盖章）：', size: SIZE, left: 320, top: 180 },
  ],
]

/** A red ring, of four curves, with a name across it. */
function drawnSeal(name: string) {
  const [x, y, radius, bend] = [150, 600, 62, 34]
  const curves = [
    [x + radius, y + bend, x + bend, y + radius, x, y + radius],
    [x - bend, y + radius, x - radius, y + bend, x - radius, y],
    [x - radius, y - bend, x - bend, y - radius, x, y - radius],
    [x + bend, y - radius, x + radius, y - bend, x + radius, y],
  ].map((points) => `${points.join(' ')} c`)
  const text = drawn({ text: name, size: 8, left: x - name.length * 4, top: PAGE.height - y + 3 })
  return `0.85 0.1 0.1 RG 0.85 0.1 0.1 rg 2 w ${x + radius} ${y} m ${curves.join(' ')} S\n${text}`
}

/** A small PDF document. It names a Chinese font and leaves the letters to the reader, as many contracts do. */
export function writePages(pages: Line[][], seal?: string) {
  const first = 6
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    `<</Type/Pages/Count ${pages.length}/Kids[${pages.map((_, index) => `${first + index * 2} 0 R`).join(' ')}]>>`,
    '<</Type/Font/Subtype/Type0/BaseFont/STSong-Light/Encoding/UniGB-UCS2-H/DescendantFonts[4 0 R]>>',
    '<</Type/Font/Subtype/CIDFontType0/BaseFont/STSong-Light/DW 1000/W[1 95 500]/FontDescriptor 5 0 R' +
      '/CIDSystemInfo<</Registry(Adobe)/Ordering(GB1)/Supplement 2>>>>',
    '<</Type/FontDescriptor/FontName/STSong-Light/Flags 6/FontBBox[-25 -254 1000 880]/ItalicAngle 0' +
      '/Ascent 880/Descent -120/CapHeight 880/StemV 93>>',
    ...pages.flatMap((lines, index) => {
      const sealed = seal && index === pages.length - 1 ? [drawnSeal(seal)] : []
      const content = [...lines.map(drawn), ...sealed].join('\n')
      return [
        `<</Type/Page/Parent 2 0 R/MediaBox[0 0 ${PAGE.width} ${PAGE.height}]` +
          `/Resources<</Font<</F1 3 0 R>>>>/Contents ${first + index * 2 + 1} 0 R>>`,
        `<</Length ${content.length}>>stream\n${content}\nendstream`,
      ]
    }),
  ]
  let file = '%PDF-1.4\n'
  const offsets = objects.map((object, index) => {
    const offset = file.length
    file += `${index + 1} 0 obj${object}endobj\n`
    return offset
  })
  const rows = offsets.map((offset) => `${String(offset).padStart(10, '0')} 00000 n \n`).join('')
  const size = objects.length + 1
  return `${file}xref\n0 ${size}\n0000000000 65535 f \n${rows}trailer<</Size ${size}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF`
}

/** A contract or another document of that title, with a page for both sides' signatures. */
export const writePaper = (title: string, { lines, seal }: Content) =>
  writePages(pagesOf(title, lines.flatMap(wrapped)), seal)

/** The same as a record's file. Its address opens for a day, also in a viewer that knows no login. */
export function paperFile(caller: Caller, title: string, content: Content): FileRecord {
  const fileName = `${title}.pdf`
  const key = storeDocument(fileName, writePaper(title, content))
  return { fileName, extension: 'pdf', url: caller.address(signedLink(key)) }
}

/** /papers/租赁合同.pdf is a specimen of that title, which belongs to no record. */
export const papers = new Hono()

papers.get('/:file{.+\\.pdf}', (context) =>
  context.body(writePaper(context.req.param('file').replace(/\.pdf$/, ''), { lines: specimen }), 200, {
    'Content-Type': 'application/pdf',
  }),
)
