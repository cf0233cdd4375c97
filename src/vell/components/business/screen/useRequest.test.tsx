import { act, renderHook } from '@testing-library/react-native'
import { eventEmitter } from '@/services/events'
import { overlayEvents, type LoadingEvent } from '@/services/overlays'
import { useRequest } from './useRequest'

jest.mock('./useFocus', () => ({ useFocus: () => undefined })) // needs a navigator

const toast = jest.fn()
eventEmitter.addListener(overlayEvents.toast, toast)
let isLoading = false
eventEmitter.addListener(overlayEvents.loading, ({ visible }: LoadingEvent) => (isLoading = visible))

function open() {
  let fail = (_: Error) => {}
  const screen = renderHook(() => useRequest(() => new Promise<string>((_, reject) => (fail = reject))))
  expect(isLoading).toBe(true)
  return { screen, fail: () => act(async () => fail(new Error('服务器开小差'))) }
}

test('a failure is told once, to the user who still waits for the record', async () => {
  const { fail } = open()
  await fail()
  expect(isLoading).toBe(false)
  expect(toast.mock.calls).toEqual([[{ text: '服务器开小差' }]])
})

test('who goes back while it loads hears no more of it', async () => {
  toast.mockClear()
  const { screen, fail } = open()
  screen.unmount()
  expect(isLoading).toBe(false)
  await fail()
  expect(toast).not.toHaveBeenCalled()
})
