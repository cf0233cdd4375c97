import { existsSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { Hono } from 'hono'
import type { Shape } from '../records/models'

const wheel = (x: number, y: number, radius: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="#2b3442"/><circle cx="${x}" cy="${y}" r="${radius * 0.45}" fill="#c9d1dc"/>`

const line = (points: string, width = 9, colour = '#f08c1a') =>
  `<polyline points="${points}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"/>`

const box = (x: number, y: number, width: number, height: number, colour = '#f08c1a', round = 5) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${colour}"/>`

const DARK = '#3a4657'
const GLASS = '#a9c8e6'

const machines: Record<Shape, string> = {
  scissor:
    box(48, 138, 104, 20) +
    wheel(66, 160, 12) +
    wheel(134, 160, 12) +
    line('56,136 144,104 56,72', 7, DARK) +
    line('144,136 56,104 144,72', 7, DARK) +
    box(44, 62, 112, 10) +
    line('48,62 48,34 152,34 152,62', 4) +
    line('48,48 152,48', 3) +
    line('100,62 100,34', 3),
  boom:
    box(34, 132, 96, 24) +
    wheel(54, 158, 15) +
    wheel(114, 158, 15) +
    box(56, 114, 46, 20, DARK) +
    line('72,116 44,74 132,40', 10) +
    line('132,40 156,52', 6, DARK) +
    box(144, 50, 32, 6) +
    line('146,50 146,26 174,26 174,50', 4, DARK),
  forklift:
    box(44, 108, 80, 42) +
    wheel(62, 152, 15) +
    wheel(112, 152, 15) +
    line('60,108 66,58 108,58 116,108', 6, DARK) +
    box(74, 88, 24, 20, DARK) +
    line('130,44 130,158', 8, DARK) +
    line('134,118 134,152 174,152', 6) +
    box(142, 112, 30, 36, '#c99a62', 2),
  excavator:
    box(34, 142, 98, 26, '#2b3442', 13) +
    wheel(50, 155, 7) +
    wheel(83, 155, 7) +
    wheel(116, 155, 7) +
    box(34, 98, 74, 40) +
    box(78, 74, 34, 46, DARK) +
    box(84, 80, 22, 22, GLASS, 3) +
    line('108,112 134,52 166,82 160,118', 10) +
    `<path d="M148 116h26l-4 24q-14 8-26-4z" fill="${DARK}"/>`,
  loader:
    box(30, 104, 66, 36) +
    box(66, 66, 36, 42, DARK) +
    box(72, 72, 24, 24, GLASS, 3) +
    wheel(54, 146, 20) +
    wheel(118, 146, 20) +
    line('94,112 126,108 150,136', 10) +
    `<path d="M144 122l34 -2l-4 36h-34z" fill="${DARK}"/>`,
  roller:
    box(36, 104, 78, 34) +
    box(58, 62, 40, 44, DARK) +
    box(64, 68, 28, 24, GLASS, 3) +
    wheel(60, 144, 22) +
    line('108,120 140,120 140,140', 8) +
    `<circle cx="140" cy="142" r="25" fill="#8793a3"/><circle cx="140" cy="142" r="7" fill="${DARK}"/>`,
  generator:
    box(32, 72, 136, 74) +
    [0, 1, 2, 3, 4].map((row) => line(`46,${88 + row * 10} 92,${88 + row * 10}`, 4, DARK)).join('') +
    box(112, 86, 42, 26, GLASS, 3) +
    line('112,126 154,126', 5, DARK) +
    box(30, 146, 140, 10, DARK, 2) +
    line('138,72 138,58 150,58', 6, DARK),
}

const isShape = (name: string): name is Shape => Object.hasOwn(machines, name)

const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${content}</svg>`

const machine = (shape: Shape) =>
  svg(200, 200, `<rect width="200" height="200" fill="#f2f5f9"/>${machines[shape]}`)

/** The platform's advertising, by the banner's name. */
const banners = {
  welcome: {
    title: '入驻即享专属权益',
    text: '线索免费看 · 店铺免费开',
    from: '#2f6bff',
    to: '#19b5fe',
    shape: 'boom',
  },
  autumn: {
    title: '设备旺季不停工',
    text: '整备、配件、保养一站办齐',
    from: '#ff7a1a',
    to: '#ffb347',
    shape: 'excavator',
  },
  service: {
    title: '经营助手已上线',
    text: '查失信、算费用、看行情',
    from: '#14a67c',
    to: '#57d3a2',
    shape: 'forklift',
  },
} as const

export type Banner = keyof typeof banners

const isBanner = (name: string): name is Banner => Object.hasOwn(banners, name)

function banner(name: Banner, height: number) {
  const { title, text, from, to, shape } = banners[name]
  const place = height > 400 ? 'translate(137 560) scale(2.4)' : 'translate(500 20) scale(1)'
  const top = height > 400 ? 300 : 105
  // A long phone cuts off the sides of a poster.
  const left = height > 400 ? 120 : 48
  return svg(
    750,
    height,
    `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
<rect width="750" height="${height}" fill="url(#g)"/><circle cx="640" cy="${height * 0.2}" r="190" fill="#fff" opacity=".12"/>
<g font-family="system-ui, 'PingFang SC', 'Noto Sans SC', sans-serif" fill="#fff"><text x="${left}" y="${top}" font-size="50" font-weight="700">${title}</text>
<text x="${left}" y="${top + 56}" font-size="28" opacity=".9">${text}</text></g><g transform="${place}">${machines[shape]}</g>`,
  )
}

/** The same on a tile, of which four fill a phone's width twice. */
function tile(name: Banner) {
  const { title, text, from, to, shape } = banners[name]
  return svg(
    320,
    152,
    `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
<rect width="320" height="152" fill="url(#g)"/><g transform="translate(196 36) scale(0.6)">${machines[shape]}</g>
<g font-family="system-ui, 'PingFang SC', 'Noto Sans SC', sans-serif" fill="#fff"><text x="20" y="46" font-size="28" font-weight="700">${title}</text>
<text x="20" y="78" font-size="20" opacity=".9">${text.split(/[ ，、]/)[0]}</text></g>`,
  )
}

const icons = join(dirname(require.resolve('lucide-static/package.json')), 'icons')

/** An icon on a coloured ground, for the entries of the storefront. */
function icon(name: string, colour: string) {
  const file = join(icons, `${name}.svg`)
  if (!/^[a-z0-9-]+$/.test(name) || !/^[0-9a-f]{6}$/.test(colour) || !existsSync(file)) return undefined
  const strokes = readFileSync(file, 'utf8').replace(/^[\s\S]*?<svg[^>]*>|<\/svg>\s*$/g, '')
  return svg(
    96,
    96,
    `<rect width="96" height="96" rx="28" fill="#${colour}"/><g transform="translate(24 24) scale(2)" fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${strokes}</g>`,
  )
}

/** Where the pictures stand below the gateway's own address. */
export const picture = {
  machine: (shape: Shape) => `/pictures/machine/${shape}.svg`,
  icon: (name: string, colour: string) => `/pictures/icon/${colour}/${name}.svg`,
  banner: (name: Banner) => `/pictures/banner/${name}.svg`,
  tile: (name: Banner) => `/pictures/tile/${name}.svg`,
  poster: (name: Banner) => `/pictures/poster/${name}.svg`,
}

export const pictures = new Hono().get('/:kind/*', (context) => {
  const [kind = '', ...rest] = context.req.path
    .replace(/^.*\/pictures\//, '')
    .replace(/\.svg$/, '')
    .split('/')
  const name = rest.at(-1) ?? ''
  const drawn =
    kind === 'machine' && isShape(name)
      ? machine(name)
      : kind === 'icon'
        ? icon(name, rest[0] ?? '')
        : (kind === 'banner' || kind === 'poster') && isBanner(name)
          ? banner(name, kind === 'banner' ? (name === 'welcome' ? 262 : 240) : 1334)
          : kind === 'tile' && isBanner(name)
            ? tile(name)
            : undefined
  if (!drawn) return context.notFound()
  return context.body(drawn, 200, {
    'Content-Type': 'image/svg+xml',
    'Cache-Control': 'public, max-age=86400',
  })
})
