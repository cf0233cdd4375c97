import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native'
import { DeviceEventEmitter } from 'react-native'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import type { ServerDialog } from '@/services/apis/types'
import { provideNavigation } from '@/services/context'
import { showServerDialog, useCheckHandler } from './useCheckHandler'

jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual<object>('react-native/Libraries/Utilities/BackHandler.android'),
)

const navigation = { navigate: jest.fn(), push: jest.fn(), replace: jest.fn() }

beforeEach(() => {
  jest.clearAllMocks()
  provideNavigation({ ...navigation, getState: () => undefined } as never)
})

const answer = (dialog: ServerDialog, isSaved = false) => {
  render(<OverlayHost />)
  const outcome = jest.fn()
  act(() => {
    showServerDialog(dialog, navigation, { isSaved }).then(
      () => outcome('goes on'),
      (error: Error) => outcome('stops', error.message),
    )
  })
  return outcome
}

const yes = { text: '继续' }
const no = { text: '返回修改', intercepted: true }

it.each<[string, ServerDialog, string, unknown[]]>([
  ['one plain button', { title: '提示', content: 'a', buttons: [yes] }, '继续', ['goes on']],
  ['one that stops', { title: '提示', content: 'a', buttons: [no] }, '返回修改', ['stops', '']],
  ['the first of two', { title: '提示', content: 'a', buttons: [yes, no] }, '继续', ['goes on']],
  ['the second of two', { title: '提示', content: 'a', buttons: [yes, no] }, '返回修改', ['stops', '']],
])('answers %s', async (_, dialog, pressed, expected) => {
  const outcome = answer(dialog)
  fireEvent.press(await screen.findByText(pressed))
  await waitFor(() => expect(outcome).toHaveBeenCalledWith(...expected))
})

const elsewhere = { ...no, text: '去完善', pageName: '/customer/form', params: '{"id":7}' }

it.each<[string, ServerDialog['buttons'], boolean, unknown[]]>([
  ['a message after a saving', [yes], true, ['goes on']],
  ['a message before one', [yes], false, ['stops', '']],
  ['a message that stops and leads elsewhere', [elsewhere], true, ['stops', '']],
  ['a question', [yes, no], true, ['stops', '']],
  ['a question that goes on either way', [yes, { text: '稍后' }], true, ['goes on']],
])('settles %s by the back key, which leads nowhere', async (_, buttons, isSaved, expected) => {
  const outcome = answer({ title: '提示', content: 'a', buttons }, isSaved)
  act(() => DeviceEventEmitter.emit('hardwareBackPress'))
  await waitFor(() => expect(outcome).toHaveBeenCalledWith(...expected))
  expect(navigation.push).not.toHaveBeenCalled()
})

it('leads to the screen that a stopping button names, and shows no braces', async () => {
  const outcome = answer({ title: '提示', content: '客户{证件}缺失', buttons: [elsewhere] })
  expect(await screen.findByText('证件')).toBeTruthy()
  fireEvent.press(screen.getByText('去完善'))
  await waitFor(() => expect(outcome).toHaveBeenCalledWith('stops', ''))
  expect(navigation.push).toHaveBeenCalledWith('/customer/form', { id: 7 })
})

it('asks nothing over a screen to which the user has gone on, and stops only what a button could stop', async () => {
  render(<OverlayHost />)
  const covered = { ...navigation, isFocused: () => false }
  const { result } = renderHook(useCheckHandler, {
    wrapper: ({ children }) => <NavigationContext value={covered as never}>{children}</NavigationContext>,
  })
  const { checkHandler } = result.current
  await expect(checkHandler({ title: '提示', content: 'a', buttons: [yes, no] })).rejects.toThrow('')
  await expect(checkHandler({ title: '提示', content: 'a', buttons: [yes] }, true)).resolves.toBeUndefined()
  expect(screen.queryByText('继续')).toBeNull()
})
