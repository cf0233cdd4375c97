import { Hono, type Context } from 'hono'
import { cors } from 'hono/cors'
import './areas'
import { orderExports } from './business/orders/orderExports'
import { environments, isEnvironment } from './deployment'
import { Call, endpointAt } from './endpoints'
import { map } from './platform/map'
import { papers } from './platform/papers'
import { pictures } from './platform/pictures'
import { bucket } from './platform/storage'
import { wechat } from './platform/wechat'
import { Refusal } from './refusal'
import { remoteConfig } from './remoteConfig'
import { accountOfToken } from './sessions'
import { checkSignature } from './signatures'
import { sizeLimit } from './sizeLimit'
import { collections, written } from './store'

const isLoopback = (origin: string) => /^https?:\/\/(127\.0\.0\.1|localhost|\[::1\])(:\d+)?$/.test(origin)

/** Browsers may call from pages of this machine only: the app's dev server and the platform's own pages. */
const fromThisMachine = cors({
  origin: (origin) => (isLoopback(origin) ? origin : null),
  exposeHeaders: ['ETag'],
  maxAge: 600,
})

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

const isForm = (request: Request) =>
  /^multipart\/|^application\/x-www-form/.test(request.headers.get('content-type') ?? '')

function parse(body: string): unknown {
  if (!body) return {}
  try {
    return JSON.parse(body)
  } catch {
    throw new Refusal(400, '请求内容不是 JSON')
  }
}

const repeated = (query: Record<string, string[]>) =>
  Object.fromEntries(
    Object.entries(query).map(([name, values]) => [name, values.length > 1 ? values : values[0]]),
  )

/** What a call sends: the query of GET and DELETE, the body of the others. A form's files stay in the request. */
async function read(context: Context, salt: string) {
  const request = context.req.raw
  const form = isForm(request)
  const text = form || request.method === 'GET' ? '' : await context.req.text()
  checkSignature(request, text, salt)
  const body =
    request.method === 'GET' || request.method === 'DELETE' ? repeated(context.req.queries()) : parse(text)
  return { data: isRecord(body) ? body : {}, items: Array.isArray(body) ? body : [] }
}

/** Answers one signed call. `path` is what the catalogue knows, without the environment's base. */
async function answer(context: Context, path: string) {
  const environment = context.req.param('environment') ?? ''
  if (!isEnvironment(environment)) return context.notFound()
  const { data, items } = await read(context, environments[environment].SALT)
  const { keys, free, writes, handler } = endpointAt(context.req.method, path)
  const account = free ? undefined : accountOfToken(context.req.header('authorization') ?? null)
  if (!handler) throw new Refusal(501, `本地网关还没有这个接口：${keys[0]}`)
  const wish = writes && context.req.header('x-tell-changes')
  const before = wish && written()
  // With "undone" the records are put back after the reply, as if a call that writes had never arrived.
  const kept = wish === 'undone' ? collections.map((records) => records.keep()) : []
  const reply = await handler(new Call(environment, context.req.raw, data, items, account))
  if (before && before !== written()) context.header('x-changed', 'yes')
  for (const putBack of kept) putBack()
  return context.json({ code: 200, data: reply ?? null, success: true, desc: '' })
}

/**
 * The platform's servers. Every refusal travels as a failure envelope under HTTP status 200, since the app
 * shows its text only then; 404 and 500 mean that the address or the gateway itself is at fault.
 */
export const gateway = new Hono()

gateway.use(fromThisMachine)

gateway.route('/pictures', pictures)
gateway.route('/papers', papers)
gateway.route('/storage', bucket)
gateway.route('/map', map)
gateway.route('/config', remoteConfig)
gateway.route('/wechat', wechat)

// Viewers and downloads fetch these without the app's headers.
gateway.route('/:environment/api/tolmere/v1/merchantapp/order', orderExports)

gateway.all('/:environment/:base{api|tracking}/*', sizeLimit(2), (context) => {
  const { environment, base } = context.req.param()
  return answer(context, new URL(context.req.url).pathname.slice(`/${environment}/${base}`.length))
})

gateway.onError((error, context) => {
  if (error instanceof Refusal) {
    return context.json({ code: error.code, data: error.data, success: false, desc: error.message })
  }
  // An address with a broken escape.
  if (error instanceof URIError) return context.text('Bad Request', 400)
  console.error(`${context.req.method} ${context.req.path}`, error)
  return context.json({ code: 500, data: null, success: false, desc: `本地网关出错：${error.message}` }, 500)
})
