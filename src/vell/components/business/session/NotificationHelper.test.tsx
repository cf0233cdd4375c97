import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { Answer } from '@/phone/permissions'
import { storage } from '@/services/storage'
import { NotificationHelper } from './NotificationHelper'

let mockAnswer: Answer = 'denied'
jest.mock('@/phone/permissions', () => ({
  ...jest.requireActual('@/phone/permissions/types'),
  lookUpPermission: async () => mockAnswer,
}))

const KEY = 'vell_app_notification_helper_expiration'
const WEEK = 604_800_000
const NOW = 1_000_000_000_000

const isShown = async () => {
  render(<NotificationHelper />)
  await act(async () => undefined)
  return screen.queryByText('去开启') !== null
}

beforeEach(() => {
  mockAnswer = 'denied'
  jest.spyOn(Date, 'now').mockReturnValue(NOW)
})
afterEach(() => {
  jest.restoreAllMocks()
  return storage.removeItem(KEY)
})

test('nothing is asked of a user who allows notifications', async () => {
  mockAnswer = 'granted'
  expect(await isShown()).toBe(false)
})

test('closed, it stays away for seven days to the millisecond', async () => {
  expect(await isShown()).toBe(true)
  fireEvent.press(screen.getByLabelText('关闭'))
  expect(screen.queryByText('去开启')).toBeNull()
  jest.mocked(Date.now).mockReturnValue(NOW + WEEK - 1)
  expect(await isShown()).toBe(false)
  jest.mocked(Date.now).mockReturnValue(NOW + WEEK)
  expect(await isShown()).toBe(true)
  expect(await storage.getItem(KEY)).toBeUndefined()
})

test('a stored time that is none counts as none', async () => {
  storage.setItem(KEY, 'soon')
  expect(await isShown()).toBe(true)
})
