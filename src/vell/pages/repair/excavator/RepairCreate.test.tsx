import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { provideNavigation } from '@/services/context'
import type { AppNavigation } from '@/services/context'
import { eventEmitter } from '@/services/events'
import RepairCreate from './RepairCreate'

const { Navigator, Screen } = createNativeStackNavigator()

test('the contract of a plan that was sent back brings its working conditions once it is picked again', async () => {
  provideNavigation({ push: jest.fn(), getState: () => undefined } as Partial<AppNavigation> as AppNavigation)
  const contract = { serviceOrderId: '21', projectName: '江滩医院', contractId: '22' }
  const plan = { id: '1', device: { id: '9', factoryNo: 'SY365H' }, contract }
  render(
    <NavigationContainer>
      <Navigator>
        <Screen name="/repair/form" component={RepairCreate as ComponentType<object>} initialParams={plan} />
      </Navigator>
    </NavigationContainer>,
  )
  const field = await screen.findByText('江滩医院')
  await act(async () => void fireEvent.press(field))
  expect(screen.queryByRole('checkbox', { checked: true })).toBeNull()
  const { serviceOrderId, ...contractInfo } = contract
  const row = { serviceOrderId, contractInfo: { ...contractInfo, workConditions: [2] } }
  await act(async () => eventEmitter.emit('pick:relate-contract', row))
  expect(screen.getByRole('checkbox', { checked: true })).toHaveTextContent('破碎')
})
