import { createHash, createHmac, randomUUID } from 'node:crypto'
import { Hono, type Context } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import { today } from '../time'

const BUCKET = 'staff-files'
const LARGEST = 50 * 1024 * 1024
const HOUR = 60 * 60 * 1000

type Grant = { secret: string; token: string; path: string; ends: number }

/** Temporary credentials by their id: each for one object. */
const grants = new Map<string, Grant>()
const objects = new Map<string, { type: string; bytes: ArrayBuffer }>()
const linkSecret = randomUUID()

/** Credentials with which the app may upload one file. */
export function grantUpload(extension: string) {
  const safe = extension.toLowerCase().replace(/[^a-z0-9]/g, '')
  const objectKey = `${today().replaceAll('-', '/')}/${randomUUID()}${safe && `.${safe}`}`
  const id = `STS.${randomUUID().replaceAll('-', '')}`
  const grant = {
    secret: randomUUID(),
    token: randomUUID(),
    path: `/${BUCKET}/${objectKey}`,
    ends: Date.now() + HOUR,
  }
  for (const [old, { ends }] of grants) if (ends < Date.now()) grants.delete(old)
  grants.set(id, grant)
  return {
    sessionToken: grant.token,
    tmpSecretId: id,
    tmpSecretKey: grant.secret,
    bucketName: BUCKET,
    objectKey,
  }
}

const linkSign = (path: string, ends: string) =>
  createHmac('sha1', linkSecret).update(`${path}\n${ends}`).digest('base64url')

/** Keeps a document that the platform itself has written, once however often it is written; gives its key. */
export function storeDocument(fileName: string, content: string | Buffer) {
  const mark = createHash('sha256').update(content).digest('hex')
  const objectKey = `${today().replaceAll('-', '/')}/${mark}/${fileName.replace(/[/\\?#%]/g, '')}`
  objects.set(`/${BUCKET}/${objectKey}`, {
    type: fileName.endsWith('.pdf') ? 'application/pdf' : 'application/octet-stream',
    bytes: Uint8Array.from(Buffer.from(content)).buffer,
  })
  return objectKey
}

/** An address that shows an object for one day. */
export function signedLink(objectKey: string) {
  const path = `/${BUCKET}/${objectKey}`
  const ends = String(Date.now() + 24 * HOUR)
  return `/storage${encodeURI(path)}?Expires=${ends}&Signature=${linkSign(path, ends)}`
}

/** The text that an upload signs, as the object storage's own clients form it. */
const uploadText = (headers: Headers, path: string) => {
  const own = [...headers]
    .filter(([name]) => name.startsWith('x-oss-'))
    .sort(([one], [other]) => (one < other ? -1 : 1))
  const date = headers.get('x-oss-date') ?? headers.get('date') ?? ''
  const lines = ['PUT', headers.get('content-md5') ?? '', headers.get('content-type') ?? '', date]
  return [...lines, ...own.map(([name, value]) => `${name}:${value}`), path].join('\n')
}

function mayUpload(headers: Headers, path: string) {
  const [id = '', sign] = (headers.get('authorization') ?? '').replace(/^OSS /, '').split(':')
  const grant = grants.get(id)
  if (!grant || grant.path !== path || grant.ends < Date.now()) return false
  if (headers.get('x-oss-security-token') !== grant.token) return false
  return createHmac('sha1', grant.secret).update(uploadText(headers, path)).digest('base64') === sign
}

/** The letters that lie open in a stored file, by its key or its address: all that can be read of a picture here. */
export function lettersIn(file: string) {
  const path = file.includes('://') ? pathOf(file) : `/${BUCKET}/${file}`
  const object = objects.get(path)
  return object ? Buffer.from(object.bytes).toString('utf8') : ''
}

const pathOf = (address: string) => decodeURIComponent(new URL(address).pathname).replace(/^\/storage/, '')

/** A browser hears of a refusal only when all that it sends is taken: otherwise the line breaks, and it tries again. */
const refuseLarge = async (context: Context) => {
  const { body } = context.req.raw
  const reader = body?.locked ? undefined : body?.getReader()
  while (reader && !(await reader.read()).done);
  return context.text('EntityTooLarge', 413)
}

/** The bucket: signed uploads, signed links. */
export const bucket = new Hono()
  .put('/*', async (context, next) => {
    const isAllowed = mayUpload(context.req.raw.headers, pathOf(context.req.url))
    return isAllowed ? next() : context.text('SignatureDoesNotMatch', 403)
  })
  .put('/*', bodyLimit({ maxSize: LARGEST, onError: refuseLarge }))
  .put('/*', async (context) => {
    const path = pathOf(context.req.url)
    const type = context.req.header('content-type') ?? 'application/octet-stream'
    objects.set(path, { type, bytes: await context.req.arrayBuffer() })
    return context.body(null, 200)
  })
  .get('/*', (context) => {
    const path = pathOf(context.req.url)
    const ends = context.req.query('Expires') ?? ''
    const isValid = Number(ends) > Date.now() && context.req.query('Signature') === linkSign(path, ends)
    if (!isValid) return context.text('AccessDenied', 403)
    const object = objects.get(path)
    if (!object) return context.text('NoSuchKey', 404)
    return context.body(object.bytes, 200, {
      'Content-Type': object.type,
      // An uploaded page must not run here.
      'Content-Security-Policy': 'sandbox',
      'X-Content-Type-Options': 'nosniff',
    })
  })
