/*
 * Mounts the repair form in a real stack with a plan that was sent back, and checks when picking a
 * contract may overwrite the ticked working conditions. The pick is played by emitting its event
 * directly, so the picker's screen is not part of the test. Conditions that are still empty are
 * filled from the contract, while a choice made by hand outlives a second pick.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, render, screen, within } from '@testing-library/react-native'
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
  const { serviceOrderId, ...contractInfo } = contract
  // The 2 in workConditions stands for 破碎, the second label of the form's coded list, because
  // codes count from 1.
  const row = { serviceOrderId, contractInfo: { ...contractInfo, workConditions: [2] } }
  const pickAgain = async () => {
    await act(async () => void fireEvent.press(screen.getByText('江滩医院')))
    await act(async () => eventEmitter.emit('pick:relate-contract', row))
  }
  const conditions = () =>
    screen
      .queryAllByRole('checkbox', { checked: true })
      .map((box) => within(box).getByText(/./).props.children)

  await screen.findByText('江滩医院')
  expect(conditions()).toEqual([])
  await pickAgain()
  expect(conditions()).toEqual(['破碎'])
  // The form now holds 2 and 3. Were the contract's own [2] copied in again, 基坑 would be gone
  // after the next pick.
  await act(async () => fireEvent.press(screen.getByText('基坑')))
  await pickAgain()
  expect(conditions()).toEqual(['破碎', '基坑'])
})
