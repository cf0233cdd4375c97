import { act, render, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { Text } from 'react-native'
import type { ScreenProps } from '@/services/routes'
import { store } from '@/services/store'
import { createRoutes } from './createRoutes'
import { routeTable } from './routeTable'

test('every screen has a name of its own', () => {
  const names = createRoutes(routeTable).map(({ name }) => name)
  expect(new Set(names).size).toBe(264)
  expect(names).toHaveLength(264)
})

const showing = (text: string) => async () => ({ default: () => <Text>{text}</Text> })

test('the plain name shows an excavator account its own screen, unless the standard one is asked for', async () => {
  const [plain, twin] = createRoutes({
    '/order/list': { component: showing('standard'), excavator: showing('excavator') },
  })
  const shown = async (Screen: ComponentType<ScreenProps>, params?: object) => {
    const navigation = {} as ScreenProps['navigation']
    render(<Screen route={{ key: 'a', name: 'a', params }} navigation={navigation} />)
    const text = await screen.findByText(/standard|excavator/)
    return text.props.children
  }
  expect(twin?.name).toBe('/order/list@excavator')
  expect(await shown(plain!.component)).toBe('standard')
  expect(await shown(twin!.component)).toBe('excavator')
  act(() => store.setState({ isExcavatorAccount: true }))
  expect(await shown(plain!.component)).toBe('excavator')
  expect(await shown(plain!.component, { screen: 'standard' })).toBe('standard')
})
