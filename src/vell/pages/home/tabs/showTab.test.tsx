import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import {
  createNavigationContainerRef,
  NavigationContainer,
  useNavigation,
  type ParamListBase,
} from '@react-navigation/native'
import { act, render, screen } from '@testing-library/react-native'
import { useEffect, useState, type ReactElement } from 'react'
import { Text } from 'react-native'
import { provideNavigation, type AppNavigation } from '@/services/context'
import { showTab, showTabs } from './showTab'

const Home = createBottomTabNavigator()
const Orders = createBottomTabNavigator()
const Carriage = createBottomTabNavigator()

type Handle = Parameters<typeof showTab>[1]
let home: Handle | undefined

function HomeTab() {
  const navigation = useNavigation()
  useEffect(() => void (home = navigation), [navigation])
  return <Text>home</Text>
}

/** A tab view whose second tab holds the content. */
const within = (Tabs: typeof Home, first: string, name: string, content: ReactElement) => (
  <Tabs.Navigator screenOptions={{ headerShown: false }}>
    <Tabs.Screen name={first} component={first === 'tab-home' ? HomeTab : () => <Text>{first}</Text>} />
    <Tabs.Screen name={name}>{() => content}</Tabs.Screen>
  </Tabs.Navigator>
)

test('a tab deep inside others is reached step by step, and an unknown name changes nothing', async () => {
  const container = createNavigationContainerRef<ParamListBase>()
  provideNavigation({ getState: () => container.getRootState() } as unknown as AppNavigation)
  const carriage = within(Carriage, 'pending', 'logistics-processing', <Text>the orders on their way</Text>)
  render(
    <NavigationContainer ref={container}>
      {within(Home, 'tab-home', 'tab-order', within(Orders, 'serving', 'logistics', carriage))}
    </NavigationContainer>,
  )
  for (const name of ['logistics', 'tab-order', 'nowhere', 'logistics', 'logistics-processing']) {
    await act(() => showTab(name, home as Handle))
  }
  expect(screen.getByText('the orders on their way')).toBeVisible()
  expect(container.getCurrentRoute()?.name).toBe('logistics-processing')
  await act(() => showTab('tab-home', home as Handle))
  expect(container.getCurrentRoute()?.name).toBe('tab-home')
})

/** Lets time pass in small steps, since React draws only at the end of each. */
async function pass(ms: number) {
  for (let gone = 0; gone < ms; gone += 50) await act(() => jest.advanceTimersByTimeAsync(50))
}

test('a tab whose file comes late still leads on to the one inside it, unless the user has turned elsewhere', async () => {
  jest.useFakeTimers()
  const container = createNavigationContainerRef<ParamListBase>()
  provideNavigation({ getState: () => container.getRootState() } as unknown as AppNavigation)
  function Late() {
    const [isThere, setIsThere] = useState(false)
    useEffect(() => void setTimeout(() => setIsThere(true), 1600), [])
    return isThere ? within(Orders, 'order', 'serving', <Text>the machines on the sites</Text>) : null
  }
  const open = () =>
    render(
      <NavigationContainer ref={container}>
        {within(Home, 'tab-home', 'tab-order', <Late />)}
      </NavigationContainer>,
    )

  const { unmount } = open()
  void showTabs(['tab-order', 'serving'], home as Handle)
  await pass(3000)
  expect(container.getCurrentRoute()?.name).toBe('serving')

  unmount()
  open()
  void showTabs(['tab-order', 'serving'], home as Handle)
  await pass(500)
  await act(() => showTab('tab-home', home as Handle))
  await pass(1500)
  await act(() => showTab('tab-order', home as Handle))
  await pass(1500)
  expect(container.getCurrentRoute()?.name).toBe('order')
  jest.useRealTimers()
})
