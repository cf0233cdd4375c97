/*
 * Renders what createRoutes builds from small tables with made-up components, and checks the
 * names, the choice between standard and excavator content, the way params from a link are
 * handled, and when a screen keeps its state. The store and the navigation are the app's own
 * modules: one test changes the account kind in the store, another provides a fake navigator and
 * reads back the params that were handed to it.
 */
import { act, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import type { ComponentType } from 'react'
import { Text } from 'react-native'
import { provideNavigation, type AppNavigation } from '@/services/context'
import { openTarget } from '@/services/openTarget'
import type { ScreenProps } from '@/services/routes'
import { store } from '@/services/store'
import { createRoutes } from './createRoutes'
import { routeTable } from './routeTable'

test('every screen has a name of its own', () => {
  const names = createRoutes(routeTable).map(({ name }) => name)
  // Keeps only names that stand earlier in the list too: ['a', 'b', 'a'] leaves ['a'], so a
  // failure tells which names are doubled.
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([])
})

/**
 * A loader in the form that a route entry holds: a promise of a module with a default export. The
 * content thus comes late, and the tests wait with findByText.
 */
const showing = (text: string) => async () => ({ default: () => <Text>{text}</Text> })

test('the plain name shows an excavator account its own screen, unless the standard one is asked for', async () => {
  // An entry with an excavator screen yields two routes, the plain one first, and this
  // destructuring relies on that order.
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

test('a screen that cannot read what a link gave it shows without that', async () => {
  jest.spyOn(console, 'error').mockReturnValue()
  const Titled = ({ route }: ScreenProps<'/webview'>) => (
    <Text>{route.params?.nativeTitle?.trim() ?? 'bare'}</Text>
  )
  const [entry] = createRoutes({ '/webview': { component: async () => ({ default: Titled }) } })
  const Screen = entry!.component
  const navigate = jest.fn()
  provideNavigation({ navigate, getState: () => undefined } as unknown as AppNavigation)
  // An object has no trim(), so the second case throws while drawing, and the screen is then drawn
  // again without params.
  for (const [nativeTitle, text] of [
    [' 订单 ', '订单'],
    [{ odd: 1 }, 'bare'],
  ]) {
    await openTarget({ pageName: '/webview', params: { nativeTitle } })
    // Uses the very object that openTarget gave to navigate, because the route asks isForeign
    // about its params.
    const params = navigate.mock.lastCall?.[1]
    render(<Screen route={{ key: 'a', name: 'a', params }} navigation={{} as ScreenProps['navigation']} />)
    expect(await screen.findByText(text as string)).toBeVisible()
  }
})

test('a screen stays as it was left when a form leads back to its record, and begins anew for another one', async () => {
  let begun = 0
  // The initial value is worked out once for each mount, so the number on the screen tells how
  // often it has begun anew.
  const Counted = () => <Text>{useState(() => ++begun)[0]}</Text>
  const [entry] = createRoutes({ '/order/detail': { component: async () => ({ default: Counted }) } })
  const Screen = entry!.component
  const at = (params: object) => (
    <Screen route={{ key: 'a', name: 'a', params }} navigation={{} as ScreenProps['navigation']} />
  )
  render(at({ id: 7 }))
  await screen.findByText('1')
  // The number 7 and the text '7' must give the same key, so the count stays at 1; '8' gives
  // another key, and the content is mounted a second time.
  for (const [id, text] of [
    ['7', '1'],
    ['8', '2'],
  ] as const) {
    screen.rerender(at({ id }))
    expect(await screen.findByText(text)).toBeVisible()
  }
})
