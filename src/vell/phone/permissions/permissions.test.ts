import { isHeard, turnApp } from '../../../../scripts/tools/turnApp'
import { PermissionsAndroid } from 'react-native'
import * as platform from '../platform'
import { requestPermission, requestPermissions } from './'
import { permissionNames as names } from './types'

const mockSystem = { isGranted: false, isRefused: false, asked: 0, answer: (_isGranted: boolean) => {} }
const mockReply = () => ({ granted: mockSystem.isGranted, canAskAgain: !mockSystem.isRefused })
const mockAsk = () => {
  mockSystem.asked += 1
  return new Promise((resolve) => {
    mockSystem.answer = (isGranted) => {
      Object.assign(mockSystem, { isGranted, isRefused: !isGranted })
      resolve(mockReply())
    }
  })
}
jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: async () => mockReply(),
  requestForegroundPermissionsAsync: () => mockAsk(),
}))
jest.mock('expo-notifications', () => ({
  getPermissionsAsync: async () => mockReply(),
  requestPermissionsAsync: () => mockAsk(),
}))

const wait = (time: number) => jest.advanceTimersByTimeAsync(time)
const ask = (name: 'ACCESS_FINE_LOCATION' | 'NOTIFICATION') => {
  const heard: { answer?: string } = {}
  void requestPermission(names[name]).then((answer) => (heard.answer = answer))
  return heard
}

beforeEach(() => {
  jest.useFakeTimers()
  Object.assign(mockSystem, { isGranted: false, isRefused: false, asked: 0 })
  turnApp('active')
})
afterEach(() => jest.useRealTimers())

test('the system gets one question after the other, and as long as the user needs for each', async () => {
  const [place, notices] = [ask('ACCESS_FINE_LOCATION'), ask('NOTIFICATION')]
  await wait(500)
  turnApp('inactive')
  await wait(60_000)
  expect([mockSystem.asked, place.answer]).toEqual([1, undefined])

  turnApp('active') // comes before the answer
  await wait(300)
  mockSystem.answer(true)
  await wait(0)
  expect([mockSystem.asked, place.answer, notices.answer]).toEqual([2, 'granted', undefined])
  mockSystem.answer(false)
  await wait(0)
  expect(notices.answer).toBe('never_ask_again')
  expect(isHeard()).toBe(false)
})

test.each([
  ['allowed in the meantime', true],
  ['still open, and asked once more', false],
])('what an iPhone asked when it was locked is %s', async (_, isGranted) => {
  const lost = ask('ACCESS_FINE_LOCATION')
  await wait(500)
  turnApp('inactive')
  turnApp('background')
  await wait(60_000)
  turnApp('active')
  await wait(1000)
  turnApp('inactive') // it stands there again
  await wait(60_000)
  expect(lost.answer).toBeUndefined()

  turnApp('active')
  mockSystem.isGranted = isGranted
  await wait(5000)
  expect([mockSystem.asked, lost.answer]).toEqual(isGranted ? [1, 'granted'] : [2, undefined])
  mockSystem.answer(true)
  await wait(0)
  expect(lost.answer).toBe('granted')
})

test('a question that never gets an answer holds up no other', async () => {
  const [lost, next] = [ask('ACCESS_FINE_LOCATION'), ask('NOTIFICATION')]
  await wait(20_000)
  expect([lost.answer, next.answer]).toEqual(['denied', 'denied'])
})

test('Android, which loses the answer to a dialog of several, is asked what holds', async () => {
  const { ACCESS_FINE_LOCATION: fine, ACCESS_COARSE_LOCATION: coarse } = names
  const os = jest.replaceProperty(platform, 'isIOS', false)
  jest.spyOn(PermissionsAndroid, 'requestMultiple').mockReturnValue(new Promise(() => undefined))
  jest.spyOn(PermissionsAndroid, 'check').mockImplementation(async (name) => name === coarse)
  const answers = requestPermissions([fine, coarse])
  await wait(5000)
  expect(await answers).toEqual({ [fine]: 'denied', [coarse]: 'granted' })
  os.restore()
})
