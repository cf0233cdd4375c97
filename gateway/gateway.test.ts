import { Apis } from '@/services/apis'
import type { Endpoint } from '@/services/request/endpoint'
import { sign } from '@/services/request/signature'
import { environments } from './deployment'
import { unanswered } from './endpoints'
import { gateway } from './gateway'
import { SMS_CODE } from './records/accounts'
import { switches } from './records/switches'

// As Finder and vim leave them beside the areas.
const strangeFiles = ['.DS_Store', '._user.ts', '.user.ts.swp', 'user.ts~']
jest.mock('node:fs', () => {
  const fs = jest.requireActual<typeof import('node:fs')>('node:fs')
  return { ...fs, readdirSync: (folder: string) => [...fs.readdirSync(folder), ...strangeFiles] }
})

type Envelope = { code: number; data: unknown; success: boolean; desc: string }

type Options = {
  body?: object
  token?: string
  timestamp?: number
  nonce?: string
  salt?: string
  unsigned?: boolean
  headers?: Record<string, string>
}

let count = 0

async function send(method: string, path: string, options: Options = {}) {
  const {
    body,
    token,
    timestamp = Date.now(),
    nonce = `nonce-${++count}`,
    salt = environments.dev.SALT,
  } = options
  const url = new URL(`http://127.0.0.1/dev/api${path}`)
  const text = body ? JSON.stringify(body) : ''
  const call = { salt, method, path: url.pathname, query: url.search.slice(1), body: text, nonce }
  const signature = {
    'x-sign': sign({ ...call, timestamp: String(timestamp) }),
    'x-timestamp': String(timestamp),
    'x-nonce': nonce,
  }
  const reply = await gateway.request(url, {
    method,
    body: text || undefined,
    headers: {
      'Content-Type': 'application/json',
      ...(token ? { Authorization: `Bearer ${token}` } : {}),
      ...(options.unsigned ? {} : signature),
      ...options.headers,
    },
  })
  return (await reply.json()) as Envelope
}

const LOGIN = '/h-velkor/v1/common/login-by-sms'
const USER = '/h-passport/v1/user/get-user-info'

async function login(phone: string) {
  const { data } = await send('POST', LOGIN, { body: { phone, captcha: SMS_CODE } })
  return (data as { access_token: string }).access_token
}

test('only fresh calls with the right signature pass, and each once', async () => {
  const token = await login('13800000001')
  const day = 24 * 60 * 60 * 1000
  const refused: Options[] = [
    { unsigned: true },
    { salt: 'other' },
    { timestamp: Date.now() - day },
    { headers: { 'x-sign': 'é'.repeat(64) } },
  ]
  for (const options of refused) {
    expect(await send('GET', USER, { token, ...options })).toMatchObject({ code: 401, success: false })
  }
  expect(await send('GET', USER, { token, nonce: 'once' })).toMatchObject({ success: true })
  expect(await send('GET', USER, { token, nonce: 'once' })).toMatchObject({ code: 401, success: false })
})

test('a body is refused by its size, before anybody reads it', async () => {
  const body = { remark: 'x'.repeat(3 * 1024 * 1024) }
  expect(await send('POST', LOGIN, { body, unsigned: true })).toMatchObject({ code: 413, success: false })
})

test('a login gives a token that works until the logout', async () => {
  expect(await send('POST', LOGIN, { body: { phone: '13800000002', captcha: '000000' } })).toMatchObject({
    success: false,
    desc: '验证码错误，请重新输入',
  })
  expect(await send('GET', USER)).toMatchObject({ code: 4001, success: false })

  const token = await login('13800000002')
  expect(await send('GET', USER, { token })).toMatchObject({
    data: { phone: '13800000002', identity: 'MERCHANT' },
  })
  await send('GET', '/h-velkor/v1/common/logout', { token })
  expect(await send('GET', USER, { token })).toMatchObject({ code: 4001, success: false })
})

test('a newer login ends the older one where the platform wants that', async () => {
  const older = await login('13800000002')
  switches.singleLogin = true
  const newer = await login('13800000002')
  switches.singleLogin = false
  expect(await send('GET', USER, { token: older })).toMatchObject({ code: 4002, success: false })
  expect(await send('GET', USER, { token: newer })).toMatchObject({ success: true })
})

test('an address outside the catalogue is unknown, an endpoint that nobody answers is named', async () => {
  const token = await login('13800000001')
  expect(await send('GET', '/tolmere/v1/nothing', { token })).toMatchObject({ code: 404, success: false })
  const [key] = unanswered()
  if (key) {
    const endpoint = key.split('.').reduce<unknown>((branch, name) => Reflect.get(Object(branch), name), Apis)
    const { method, url } = endpoint as Endpoint
    expect(await send(method, url, { token })).toMatchObject({
      success: false,
      desc: expect.stringContaining(key),
    })
  }
})

test('lists come in pages', async () => {
  const token = await login('13800000001')
  const pageOf = async (page: number) => {
    const { data } = await send(
      'GET',
      `/h-tolmere/v1/merchantapp/message/store/notice-page?page=${page}&size=10`,
      { token },
    )
    return data as { records: { id: string }[]; last: boolean; totalElements: number }
  }
  const first = await pageOf(1)
  const pages = [first]
  while (pages.length < first.totalElements / 10) pages.push(await pageOf(pages.length + 1))
  const ids = pages.flatMap(({ records }) => records.map(({ id }) => id))
  expect(new Set(ids).size).toBe(first.totalElements)
  expect(pages.map(({ last }) => last)).toEqual(pages.map((_, index) => index === pages.length - 1))
  expect(pages.length).toBeGreaterThan(2)
})

const start: [Endpoint, object?][] = [
  [Apis.user.getUserInfo],
  [Apis.user.getUserExtra],
  [Apis.user.getAuthorityList],
  [Apis.user.getUsePermissions],
  [Apis.user.getColoring],
  [Apis.common.getAmapKey],
  [Apis.common.getVersion],
]
const staffTabs: typeof start = [
  [Apis.user.getHomeCard],
  [Apis.message.list],
  [Apis.message.unreadCount],
  [Apis.me.approval.waitingCount],
  [Apis.reorganizedOrder.count],
]
const storefront: typeof start = [
  [Apis.merchant.merchantMetricsDetails, { methodVersion: 2 }],
  [Apis.merchant.homeCardsV2, { type: 2 }],
  [Apis.merchant.ad.load, { placementId: 'A6A999' }],
  [Apis.merchant.coupon.homeList],
]
const guide: typeof start = [
  [Apis.merchant.allMerchantCounts],
  [Apis.coupon.banner, { bannerType: 3 }],
  [Apis.merchant.ad.load, { placementId: '0003' }],
]

test.each([
  ['manager', '13800000001', [...staffTabs, ...storefront]],
  ['driver', '13800000005', staffTabs],
  ['excavator staff', '13800000007', [...staffTabs, ...storefront]],
  ['settled merchant', '13800000008', storefront],
  ['new merchant', '13800000009', [...guide, [Apis.merchant.footPoint]]],
  ['phone without an account', '13700000000', guide],
] satisfies [string, string, typeof start][])(
  'the first screens of a %s load',
  async (_kind, phone, calls) => {
    const token = await login(phone)
    for (const [{ method, url }, data] of [...start, ...calls]) {
      const inQuery = method.toLowerCase() === 'get'
      const query = inQuery && data ? `?${new URLSearchParams(Object.entries(data))}` : ''
      const reply = await send(method, url + query, { token, body: inQuery ? undefined : (data ?? {}) })
      expect({ url, ...reply }).toMatchObject({ success: true })
    }
  },
)
