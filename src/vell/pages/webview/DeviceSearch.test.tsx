import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { leaveSearch } from '@/services/deviceSearch'
import { provideNavigation, type AppNavigation } from '@/services/context'
import { sendThrough } from '@/services/request/endpoint'
import type { ScreenNavigation } from '@/services/routes'
import DeviceSearch from './DeviceSearch'

jest.mock('@/kit/Header', () => ({ Header: () => null })) // needs a navigator

const device = { qrcode: null, boundData: { id: '9' } }
const calls: { url: string; data?: unknown }[] = []
sendThrough(async (url, _method, _options, data) => {
  calls.push({ url: url.split('/').pop() ?? '', data })
  return url.endsWith('page-component') ? { records: [{ id: '9', selfNo: 'JC0012' }], last: true } : device
})

beforeEach(() => {
  jest.useFakeTimers()
  calls.splice(0)
  isFocused = true
})
afterEach(() => jest.useRealTimers())

let isFocused = true
const navigation = { isFocused: () => isFocused } as ScreenNavigation

const typing = async (text: string) => {
  fireEvent.changeText(screen.getByLabelText('自编号或出厂编号'), text)
  await act(async () => jest.advanceTimersByTimeAsync(200))
}

test('asks once for what was typed, in the scene of the search, and hands a machine over once', async () => {
  const onSuccess = jest.fn()
  const params = { onSuccess, searchScene: 'REORGANIZE', reorganizeConditionObj: { reorganizeTicketId: 5 } }
  const route = { key: 'a', name: '/device-search', params }
  render(<DeviceSearch navigation={navigation} route={route} />)
  await typing('0')
  await act(async () => jest.advanceTimersByTimeAsync(600))
  expect(calls).toEqual([])

  for (const text of ['00', '001', '0012']) await typing(text)
  await act(async () => jest.advanceTimersByTimeAsync(600))
  const sceneObj = { sceneCode: 'REORGANIZE', reorganizeConditionObj: { reorganizeTicketId: 5 } }
  expect(calls).toEqual([
    { url: 'device-page-component', data: { searchKey: '0012', page: 1, size: 10, sceneObj } },
  ])

  fireEvent.press(screen.getByText(/JC/))
  fireEvent.press(screen.getByText(/JC/))
  await act(async () => jest.advanceTimersByTimeAsync(0))
  expect(onSuccess.mock.calls).toEqual([[{ ...device, sourceComponent: 'SEARCH' }]])
})

test('a machine that comes when the user has left the search is handed to nobody', async () => {
  const onSuccess = jest.fn()
  const route = { key: 'a', name: '/device-search', params: { onSuccess } }
  render(<DeviceSearch navigation={navigation} route={route} />)
  await typing('0012')
  await act(async () => jest.advanceTimersByTimeAsync(600))
  fireEvent.press(screen.getByText(/JC/))
  isFocused = false
  screen.unmount()
  await act(async () => jest.advanceTimersByTimeAsync(0))
  expect(calls.at(-1)?.url).toBe('get-device-info-by-id')
  expect(onSuccess).not.toHaveBeenCalled()
})

const stack = (...names: string[]) => {
  const [reset, pop] = [jest.fn(), jest.fn()]
  const routes = names.map((name) => ({ name }))
  provideNavigation({ reset, pop, getState: () => ({ index: 3, routes }) } as unknown as AppNavigation)
  return { reset, pop }
}

test('the next screen stands on the one that has asked', async () => {
  const { reset } = stack('/', '/order/stock-list', '/device-search', '/qr-code-scanner')
  await leaveSearch.next('/single-webview', { uri: '/check' })
  expect(reset).toHaveBeenCalledWith({
    routes: [
      { name: '/' },
      { name: '/order/stock-list' },
      { name: '/single-webview', params: { uri: '/check' } },
    ],
  })
})

test.each([
  ['has opened a message over the search', ['/', '/device-search', '/order/detail']],
  ['is back at the screen that has asked', ['/', '/order/stock-list']],
])('a machine that comes late closes and opens nothing for a user who %s', async (_, names) => {
  const { reset, pop } = stack(...names)
  await leaveSearch.back('SCANNER')
  await leaveSearch.next('/single-webview', { uri: '/check' })
  expect([reset, pop].flatMap(({ mock }) => mock.calls)).toEqual([])
})
