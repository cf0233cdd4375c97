import { NavigationContainer } from '@react-navigation/native'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { PhoneStep } from './PhoneStep'
import type { LoginProps } from './useLoginScreen'

test('a number pasted with digits too many is sent as it shows', async () => {
  const navigation = { navigate: jest.fn() } as unknown as LoginProps['navigation']
  await render(
    <NavigationContainer>
      <PhoneStep navigation={navigation} route={{ key: 'login', name: '/login' }} />
    </NavigationContainer>,
  )
  await fireEvent.changeText(screen.getByLabelText('手机号'), '1380000000199')
  expect(screen.getByLabelText('手机号').props.value).toBe('138 0000 0001')
  expect(screen.getByRole('button', { name: '下一步' })).toBeEnabled()
})
