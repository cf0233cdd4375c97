import { checkPermission, PERMISSION } from './permission'

const mockAlert = { answer: (_pressed: number) => {} }
const mockSettings = jest.fn()

jest.mock('@/phone/platform', () => ({ platform: 'ios', isAndroid: false, isIOS: true, isBrowser: false }))
jest.mock('@/phone/permissions', () => ({
  permissionNames: jest.requireActual('@/phone/permissions/types').permissionNames,
  requestPermission: async () => 'denied',
  openSettings: async () => mockSettings(),
}))
jest.mock('@/phone/systemAlert', () => ({
  systemAlert: () => new Promise((answer) => (mockAlert.answer = answer)),
}))

test.each([
  ['取消', 0, 0],
  ['去设置', 1, 1],
])('whoever has refused the camera answers "%s" before anything else opens', async (_, pressed, settings) => {
  mockSettings.mockClear()
  const asked = jest.fn()
  const check = checkPermission(PERMISSION.CALL_CAMERA).then(asked)
  await new Promise(setImmediate)
  expect(asked).not.toHaveBeenCalled()
  mockAlert.answer(pressed)
  await check
  expect(asked).toHaveBeenCalledWith(false)
  expect(mockSettings).toHaveBeenCalledTimes(settings)
})
