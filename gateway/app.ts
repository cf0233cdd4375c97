import { createHash } from 'node:crypto'
import { existsSync, readFileSync, statSync } from 'node:fs'
import { extname, join, resolve, sep } from 'node:path'
import { gzipSync } from 'node:zlib'
import type { Hono } from 'hono'
import type { Deployment } from './deployment'

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
}

const isText = (type: string) => /^text|json|svg|ttf/.test(type)

/** A file whose name carries its content's hash never changes. */
const isHashed = (path: string) => /[.-][0-9a-f]{16,}\./.test(path)

type Served = { type: string; plain: Buffer; packed?: Buffer; etag: string }

/** Serves the built browser app at "/", with the settings of this run in front of its scripts. */
export function serveApp(server: Hono, folder: string, deployment: Deployment) {
  const root = resolve(folder)
  const start = join(root, 'index.html')
  if (!existsSync(start)) {
    console.error(`There is no built app in ${folder}: index.html is missing`)
    process.exit(1)
  }
  const kept = new Map<string, Served>()

  const load = (path: string): Served => {
    const known = kept.get(path)
    if (known) return known
    const type = types[extname(path).toLowerCase()] ?? 'application/octet-stream'
    let plain = readFileSync(path)
    if (path === start) {
      const settings = JSON.stringify(deployment).replaceAll('<', '\\u003c')
      const script = `<script>globalThis.deployment = ${settings}</script>`
      plain = Buffer.from(plain.toString().replace(/(?=<script)|(?=<\/head>)/, () => script))
    }
    const etag = `"${createHash('sha256').update(plain).digest('base64url').slice(0, 22)}"`
    const served = { type, plain, etag, packed: isText(type) ? gzipSync(plain, { level: 9 }) : undefined }
    kept.set(path, served)
    return served
  }

  server.get('*', (context) => {
    const address = decodeURIComponent(new URL(context.req.url).pathname)
    const wanted = resolve(root, `.${address}`)
    const inside = wanted.startsWith(root + sep) && existsSync(wanted) && statSync(wanted).isFile()
    // A missing file is missing; every other address is the app's.
    if (!inside && extname(address)) return context.notFound()
    const path = inside ? wanted : start
    const { type, plain, packed, etag } = load(path)

    context.header('Content-Type', type)
    context.header('ETag', etag)
    context.header('Cache-Control', isHashed(path) ? 'public, max-age=31536000, immutable' : 'no-cache')
    context.header('Vary', 'Accept-Encoding', { append: true })
    if (context.req.header('if-none-match') === etag) return context.body(null, 304)
    const small = packed && /\bgzip\b/.test(context.req.header('accept-encoding') ?? '')
    if (small) context.header('Content-Encoding', 'gzip')
    return context.body(new Uint8Array(small ? packed : plain))
  })
}
