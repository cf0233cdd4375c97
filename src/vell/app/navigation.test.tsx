import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer, StackActions } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render } from '@testing-library/react-native'
import { useEffect } from 'react'
import { navigationHandlers } from '@/services/bridge/handlers/navigation'
import { routeMap } from '@/services/bridge/routeMap'
import { provideNavigation } from '@/services/context'
import { openTarget } from '@/services/openTarget'
import type { ScreenNavigation } from '@/services/routes'
import { container, stackRouter, topNavigation } from './navigation'

const Stack = createNativeStackNavigator()
const Tabs = createBottomTabNavigator()
const handles: Record<string, ScreenNavigation | undefined> = {}

function Screen({ navigation, route }: { navigation: unknown; route: { name: string } }) {
  useEffect(() => void (handles[route.name] = navigation as ScreenNavigation), [navigation, route.name])
  return null
}

const WithTabs = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="tab" component={Screen} />
  </Tabs.Navigator>
)

beforeEach(() => Object.keys(handles).forEach((name) => delete handles[name]))

const shown = () => container.getRootState()?.routes.map(({ name }) => name)

const renderStack = (home = '/') =>
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator UNSTABLE_router={stackRouter}>
        {[home, '/clue', '/clue/form', '/repair/detail', '/repair/phone-summary', '/customer/picker'].map(
          (name) => (
            <Stack.Screen key={name} name={name} component={Screen} />
          ),
        )}
        <Stack.Screen name="/guide" component={WithTabs} />
      </Stack.Navigator>
    </NavigationContainer>,
  )

test('navigating to an open screen goes back to it, whoever asks', () => {
  renderStack()
  for (const caller of ['the top of the stack', 'a screen']) {
    for (const name of ['/clue', '/customer/picker'] as const) act(() => topNavigation.push(name))
    const from = caller === 'a screen' ? handles['/customer/picker'] : topNavigation
    act(() => from?.navigate('/clue'))
    expect(shown()).toEqual(['/', '/clue'])
    act(() => topNavigation.goBack())
  }
})

test('a screen takes away itself and no other, and leads nowhere when it has long been closed', () => {
  renderStack()
  for (const name of ['/clue', '/clue/form', '/customer/picker'] as const) act(() => topNavigation.push(name))
  act(() => handles['/clue/form']?.goBack())
  expect(shown()).toEqual(['/', '/clue', '/customer/picker'])
  act(() => handles['/clue/form']?.goBack())
  act(() => handles['/clue/form']?.pop())
  act(() => handles['/clue/form']?.replace('/clue/form'))
  act(() => handles['/clue/form']?.push('/clue/form'))
  act(() => handles['/clue/form']?.navigate('/clue'))
  expect(shown()).toEqual(['/', '/clue', '/customer/picker'])

  act(() => topNavigation.push('/guide'))
  act(() => handles.tab?.goBack())
  expect(shown()).toEqual(['/', '/clue', '/customer/picker'])
  act(() => topNavigation.goBack())
  expect(shown()).toEqual(['/', '/clue'])
})

test('a screen that is covered or closed is not in front, nor are its tabs', () => {
  renderStack()
  const inFront = () => ['/', '/clue', 'tab'].filter((name) => handles[name]?.isFocused())
  act(() => topNavigation.push('/guide'))
  expect(inFront()).toEqual(['tab'])
  act(() => topNavigation.push('/clue'))
  expect(inFront()).toEqual(['/clue'])
  act(() => topNavigation.pop(2))
  expect(inFront()).toEqual(['/'])
})

test('another record opens anew, a list comes back whatever it is asked to show', () => {
  renderStack()
  act(() => topNavigation.push('/clue'))
  for (const id of [1, 2] as const) act(() => topNavigation.navigate('/repair/detail', { id }))
  expect(shown()).toEqual(['/', '/clue', '/repair/detail', '/repair/detail'])
  act(() => topNavigation.navigate('/repair/detail', { id: '1', autoShow: 'dispatch_change' }))
  expect(shown()).toEqual(['/', '/clue', '/repair/detail'])
  act(() => topNavigation.navigate('/clue', { readOnly: true }))
  expect(shown()).toEqual(['/', '/clue'])
})

test('what a link has opened leaves alone what lies beneath, and is left alone by it', async () => {
  provideNavigation(topNavigation)
  renderStack()
  const repair = ['/repair/detail', '/repair/phone-summary'] as const
  for (const name of repair) act(() => topNavigation.push(name, { id: 1 }))
  const form = handles['/repair/phone-summary']!
  const follow = () => openTarget({ pageName: '/repair/detail', params: { id: 1 } }, { way: 'cover' })
  await act(follow)

  act(() => topNavigation.navigate('/repair/phone-summary', { id: 1 }))
  expect(shown()).toEqual(['/', ...repair, ...repair])
  act(() => topNavigation.navigate('/repair/detail', { id: 1 }))
  expect(shown()).toEqual(['/', ...repair, '/repair/detail'])
  act(() => topNavigation.navigate('/clue'))
  expect(shown()).toEqual(['/', ...repair, '/repair/detail', '/clue'])

  // What comes in its place covers the form as well.
  act(() => topNavigation.goBack())
  act(() => topNavigation.replace('/clue'))
  act(() => topNavigation.navigate('/repair/phone-summary', { id: 1 }))
  expect(shown()).toEqual(['/', ...repair, '/clue', '/repair/phone-summary'])

  // The answer to what was sent beneath comes now.
  act(() => form.navigate('/repair/detail', { id: 1 }))
  expect(shown()).toEqual(['/', '/repair/detail', '/clue', '/repair/phone-summary'])
})

test('a link to the home takes no form away, and the home is there when the user comes back', async () => {
  provideNavigation(topNavigation)
  renderStack('/init-screen')
  act(() => topNavigation.push('/clue/form'))
  await act(() => openTarget({ pageName: '/', params: { tab: 'Me' } }, { way: 'cover' }))
  expect(shown()).toEqual(['/init-screen', '/clue/form'])
  expect(container.getRootState()?.routes[0]?.params).toEqual({ tab: 'Me' })
  await act(() => openTarget({ pageName: '/' }))
  expect(shown()).toEqual(['/init-screen'])
})

describe('a web page', () => {
  const { back, push, replace } = navigationHandlers
  /** The `host` that a web page's handlers get, as if this screen showed the page. */
  const host = (screen = '/clue') => ({
    navigation: handles[screen],
    routeParams: {},
    upload: async () => [],
    answer: () => undefined,
    post: () => undefined,
  })
  const to = (uri: string, params?: object) => ({ routeType: 'NATIVE', uri, ...params })
  const open = [['/repair/detail', { id: 1 }] as const, ['/clue'] as const]
  beforeEach(() => {
    provideNavigation(topNavigation)
    renderStack()
    for (const [name, params] of open) act(() => void container.dispatch(StackActions.push(name, params)))
  })

  test('goes back and opens another screen at once', async () => {
    const page = host()
    await act(() => Promise.all([back(undefined, page), push(to('/customer/picker'), page)]))
    expect(shown()).toEqual(['/', '/repair/detail', '/customer/picker'])
  })

  test('asks in vain to go back to what is not open, and gives way to another screen once', async () => {
    const page = host()
    await act(async () => back({ delta: '/gone' }, page))
    const picker = to('/customer/picker')
    await act(() => Promise.all([replace(picker, page), replace(picker, page)]))
    expect(shown()).toEqual(['/', '/repair/detail', '/customer/picker'])
  })

  test('opens one screen for a double tap', async () => {
    const page = host()
    for (const id of [1, 1, 2]) await act(async () => push(to('/repair/phone-summary', { id }), page))
    const summary = '/repair/phone-summary'
    expect(shown()).toEqual(['/', '/repair/detail', '/clue', summary, summary])
  })

  test('goes back to a screen by its name, which keeps its record', async () => {
    await act(async () => back({ delta: '/repair/detail', routeType: 'NATIVE' }, host()))
    expect(container.getRootState()?.routes.slice(1)).toMatchObject([{ params: { id: 1 } }])
  })

  test('goes back to another page and leaves alone what a message has opened over both', async () => {
    const keyOfPage = container.getRootState()?.routes[1]?.key ?? ''
    routeMap.addRoute('/repair', keyOfPage)
    const page = host()
    await act(() => openTarget({ pageName: '/clue/form' }, { way: 'cover' }))
    await act(async () => back({ delta: '/repair' }, page))
    expect(shown()).toEqual(['/', '/clue/form'])
  })

  test('that a message has opened closes itself, and nothing beneath', async () => {
    routeMap.addRoute('/repair', container.getRootState()?.routes[1]?.key ?? '')
    await act(() => openTarget({ pageName: '/clue/form' }, { way: 'cover' }))
    await act(async () => back({ delta: '/repair' }, host('/clue/form')))
    expect(shown()).toEqual(['/', '/repair/detail', '/clue'])
  })
})
