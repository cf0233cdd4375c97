import DeviceInfo from 'react-native-device-info'
import * as platform from '@/phone/platform'
import { Apis } from '../apis'
import { provideNavigation, type AppNavigation } from '../context'
import { eventEmitter } from '../events'
import { Farm } from '../farm'
import { overlayEvents } from '../overlays'
import { store } from '../store'
import { userStore } from '../stores/userStore'
import './index'
import { getAuthorization, saveToken } from './authorization'
import { RequestFailure } from './failure'

type Answer = { status?: number; body?: string }

let calls: RequestInit[] = []
let answer: (signal?: AbortSignal | null) => Answer | Promise<Answer>
const envelope = (members: object) => ({ body: JSON.stringify({ success: false, ...members }) })

// Everything but the wire itself.
jest.spyOn(globalThis, 'fetch').mockImplementation(async (_url, init = {}) => {
  calls.push(init)
  const { body = '', ...reply } = await answer(init.signal)
  return new Response(body, reply)
})

const toasts: string[] = []
eventEmitter.addListener(overlayEvents.toast, ({ text }) => toasts.push(text))
const reset = jest.fn()
const settle = () => new Promise((resolve) => setTimeout(resolve, 20))

beforeEach(async () => {
  calls = []
  toasts.splice(0)
  reset.mockClear()
  provideNavigation({ getState: () => undefined, reset } as unknown as AppNavigation)
  await saveToken('first', 'Bearer')
  store.setState({ token: 'first' })
})

test.each<[string, Answer, string]>([
  ['the login page of a public network', { body: '<html>WLAN</html>' }, '网络拥堵，请检查网络连接'],
  ['a server that is down', { status: 502 }, '服务器开小差，请稍后再试'],
  ['a refusal', envelope({ code: 4301, desc: '太远了', data: [1] }), '太远了'],
])('%s fails with words for the user', async (_name, reply, message) => {
  answer = () => reply
  await expect(Apis.customer.get({ id: 1 })).rejects.toThrow(message)
  expect(await getAuthorization()).toBe('Bearer first')
})

test('a lost connection and a silent server fail with words for the user', async () => {
  answer = () => Promise.reject(new TypeError('Failed to fetch'))
  await expect(Apis.customer.get()).rejects.toThrow('网络拥堵，请检查网络连接')

  jest.useFakeTimers()
  // Android may leave even a reply that was given up without an end.
  answer = () => new Promise(() => {})
  const silent = expect(Apis.customer.get()).rejects.toThrow('请求超时')
  await jest.advanceTimersByTimeAsync(20_000)
  jest.useRealTimers()
  await silent
  expect(calls.at(-1)?.signal?.aborted).toBe(true)
})

test('a refusal brings its code and data, and is reported without secrets', async () => {
  const plant = jest.spyOn(Farm, 'plant')
  answer = () => envelope({ code: 4301, desc: '太远了', data: { distance: 3 } })
  const failure = await Apis.user
    .loginByCode({ phone: '13800000001', captcha: '246810' })
    .catch((error) => error)
  expect(failure).toBeInstanceOf(RequestFailure)
  expect(failure).toMatchObject({ code: 4301, data: { distance: 3 } })
  expect(calls[0]?.headers).not.toHaveProperty('Authorization')
  const reported = JSON.stringify(plant.mock.calls)
  expect(reported).toContain('"code":4301')
  expect(reported).not.toMatch(/13800000001|246810/)
})

test('the server reads the name of the phone, once the user has agreed', async () => {
  jest.spyOn(DeviceInfo, 'getModel').mockReturnValue('iPhone 15 Pro 红')
  answer = () => ({ body: '{"success":true}' })
  await Apis.customer.get()
  store.setState({ hasReadAndAuthorize: true })
  await Apis.customer.get()
  const models = calls.map(({ headers }) => new Headers(headers).get('model'))
  expect(models).toEqual(['unknown', 'iPhone 15 Pro %E7%BA%A2'])
})

test('Android is told what it must not send again by itself', async () => {
  jest.replaceProperty(platform, 'isAndroid', true)
  answer = () => ({ body: '{"success":true}' })
  await Promise.all([Apis.customer.get(), Apis.customer.page(), Apis.customer.add(), Apis.customer.edit()])
  const marks = calls.map(({ headers }) => new Headers(headers).get('x-once'))
  expect(marks).toEqual([null, null, 'yes', 'yes'])
})

test('ids that are too long for a number keep their digits', async () => {
  const text = '说明 "1234567890123456789"'
  const data = `{"id":1234567890123456789,"count":12,"price":0.12345678901234567,"text":${JSON.stringify(text)}}`
  answer = () => ({ body: `{"success":true,"data":${data}}` })
  expect(await Apis.customer.get({ id: 1 })).toEqual({
    id: '1234567890123456789',
    count: 12,
    price: 0.12345678901234567,
    text,
  })
})

test('phone numbers are texts, also where the server sends numbers', async () => {
  const text = '"phone": 13800000001, "mobile": 1'
  const data = `{"phone":13800000001,"salesBdPhone" : 2787654321 ,"phoneNo":"138","phoneType":1,"text":${JSON.stringify(text)}}`
  answer = () => ({ body: `{"success":true,"data":${data}}` })
  expect(await Apis.customer.get({ id: 1 })).toEqual({
    phone: '13800000001',
    salesBdPhone: '2787654321',
    phoneNo: '138',
    phoneType: 1,
    text,
  })
})

test('a login that the server has ended is over once, whoever hears of it', async () => {
  answer = () => envelope({ code: 4001, desc: '' })
  await Promise.allSettled([Apis.customer.get(), Apis.project.getProject(), userStore.logout(true)])
  await settle()
  expect(await getAuthorization()).toBe('')
  expect(store.state.token).toBe('')
  expect(reset).toHaveBeenCalledTimes(1)
  expect(toasts).toContain('登陆失效，请重新登录！')
})

test('a late answer to an older login does not end the new one', async () => {
  let release = () => {}
  answer = async () => {
    await new Promise<void>((resolve) => (release = resolve))
    return envelope({ code: 4002, desc: '已在其他地方登录' })
  }
  const late = Apis.customer.get().catch(() => undefined)
  await settle()
  await saveToken('second', 'Bearer')
  release()
  await late
  await settle()
  expect(await getAuthorization()).toBe('Bearer second')
  expect(reset).not.toHaveBeenCalled()
})
