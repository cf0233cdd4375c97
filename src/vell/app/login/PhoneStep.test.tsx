import { NavigationContainer } from '@react-navigation/native'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { PhoneStep } from './PhoneStep'
import type { LoginProps } from './useLoginScreen'

// Test renderers have boxes without a caret.
jest.mock('@/kit/typing/caret', () => ({
  ...jest.requireActual<object>('@/kit/typing/caret'),
  placeCaret() {},
}))

test.each([
  ['with digits too many', '1380000000199'],
  ['from the contacts', '\u202d+86 138-0000-0001\u202c'],
])('a number pasted %s is sent as it shows', async (_, pasted) => {
  const navigation = { navigate: jest.fn() } as unknown as LoginProps['navigation']
  await render(
    <NavigationContainer>
      <PhoneStep navigation={navigation} route={{ key: 'login', name: '/login' }} />
    </NavigationContainer>,
  )
  const end = pasted.length
  const nativeEvent = { text: pasted, selection: { start: end, end } }
  await fireEvent(screen.getByLabelText('手机号'), 'change', { nativeEvent })
  expect(screen.getByLabelText('手机号').props.value).toBe('138 0000 0001')
  expect(screen.getByRole('button', { name: '下一步' })).toBeEnabled()
})
