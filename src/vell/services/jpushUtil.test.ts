import type { AliasResult, PushNotification } from '@/phone/push'
import { setProgram } from '@/phone/program'
import { provideNavigation, type AppNavigation } from './context'
import { openWaiting } from './fromOutside'
import { jpushUtil } from './jpushUtil'
import { sendThrough } from './request/endpoint'
import { store } from './store'

const listeners: { notification?: (event: PushNotification) => void; alias?: (event: AliasResult) => void } =
  {}
const program = {
  getRegistrationId: async () => 'device-1',
  onNotification: jest.fn((listener) => (listeners.notification = listener)),
  onAlias: jest.fn((listener) => (listeners.alias = listener)),
}
setProgram('push', program)

const settle = () => new Promise((resolve) => setTimeout(resolve))

const user = { token: 't', userInfo: { id: 7 } }
const nobody = { token: '', userInfo: {} }
afterEach(() => store.setState(nobody))

test('a tap on a notification opens what the server names, once in two seconds, whatever the clock does', async () => {
  store.setState(user)
  const push = jest.fn()
  provideNavigation({ push, getState: () => undefined } as unknown as AppNavigation)
  const now = jest.spyOn(Date, 'now').mockReturnValue(10_000)
  jpushUtil.initSDK()
  jpushUtil.initSDK()
  expect(program.onNotification).toHaveBeenCalledTimes(1)

  // The server writes ids as numbers, which may have more digits than a number holds.
  const id = '9007199254740993123'
  const target = `{"pageName":"/business/detail","params":{"id":${id}}}`
  const tap = (text?: string, notificationEventType = 'notificationOpened') =>
    listeners.notification?.({
      notificationEventType,
      extras: text === undefined ? undefined : { navigate: text },
    })
  for (const text of [undefined, 'null', '{}', '{"pageName"', '']) tap(text)
  tap(target, 'notificationArrived')
  tap(target)
  now.mockReturnValue(11_500)
  tap(target)
  now.mockReturnValue(12_500)
  tap(target)
  await settle()
  now.mockReturnValue(5_000)
  tap(target)
  await settle()
  const params = { pushSource: true, pageName: '/business/detail', params: { id }, id }
  expect(push.mock.calls).toEqual([
    ['/business/detail', params],
    ['/business/detail', params],
    ['/business/detail', params],
  ])

  // At the login it waits for the user.
  push.mockClear()
  store.setState(nobody)
  now.mockReturnValue(20_000)
  tap(target)
  await settle()
  expect(push).not.toHaveBeenCalled()
  store.setState(user)
  await openWaiting()
  await openWaiting()
  expect(push.mock.calls).toEqual([['/business/detail', params]])
  now.mockRestore()
})

test('the server hears of the device only while somebody is logged in', async () => {
  const sent: unknown[] = []
  sendThrough(async (_url, _method, _options, data) => sent.push(data))
  listeners.alias?.({ sequence: 1, alias: '7' })
  await settle()
  store.setState({ token: 't' })
  listeners.alias?.({ sequence: 1 })
  listeners.alias?.({ sequence: 1, alias: '7' })
  await settle()
  expect(sent).toEqual([{ channel: 'STORE_FRONT_DESK_APP', deviceId: 'device-1' }])
})
