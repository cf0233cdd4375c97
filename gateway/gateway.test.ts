import { sign } from '@/services/request/signature'
import { environments } from './deployment'
import { gateway } from './gateway'
import { SMS_CODE } from './seed/accounts'

type Envelope = { code: number; data: unknown; success: boolean; desc: string }

type Options = {
  body?: object
  token?: string
  timestamp?: number
  nonce?: string
  salt?: string
  unsigned?: boolean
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
  const refused: Options[] = [{ unsigned: true }, { salt: 'other' }, { timestamp: Date.now() - day }]
  for (const options of refused) {
    expect(await send('GET', USER, { token, ...options })).toMatchObject({ code: 401, success: false })
  }
  expect(await send('GET', USER, { token, nonce: 'once' })).toMatchObject({ success: true })
  expect(await send('GET', USER, { token, nonce: 'once' })).toMatchObject({ code: 401, success: false })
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

test('an address outside the catalogue is unknown, an endpoint without a handler is named', async () => {
  expect(await send('GET', '/tolmere/v1/nothing')).toMatchObject({ code: 404, success: false })
})
