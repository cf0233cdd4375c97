import { createMaterialTopTabNavigator, MaterialTopTabBar } from '@react-navigation/material-top-tabs'
import type {
  MaterialTopTabBarProps,
  MaterialTopTabNavigationOptions,
  MaterialTopTabScreenProps,
} from '@react-navigation/material-top-tabs'
import { NavigationRouteContext, TabActions } from '@react-navigation/native'
import type { ParamListBase } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import type { ComponentType, ReactElement, ReactNode, RefObject } from 'react'
import { Keyboard } from 'react-native'
import { TabBarIndicator } from 'react-native-tab-view'
import { instant } from '@/services/instant'
import { listOf } from '@/services/listOf'
import { columnWidth, css, styleVariables, unit } from './css'
import type { StylePart } from './css'
import { wantsLessMotion } from './motion/lessMotion'
import { stripTouches, tabTouches } from './touch/strips'
import { TabCount } from './shared/tabCount'
import { dragsSideways } from './touch/touchStyles'
import { Text } from './Text'
import { TextGrowth } from './TextSize'
import { View } from './View'

const Navigator = createMaterialTopTabNavigator()

type ScreenProps = MaterialTopTabScreenProps<ParamListBase>

export type TabItem = {
  title?: string
  /** Names the tab for `initialRouteName` and for jumps; the title when left out. */
  name?: string
  // Each component asks for the params that its own tab hands it.
  component?: ComponentType<never>
  params?: object
  /** A count or text after the title. A list in the panel loads anew when it has changed. */
  append?: string | number | null
}

export type TabsProps<Item extends TabItem> = {
  data: readonly Item[] | null | undefined
  /** Builds the panels of tabs without a `component`. */
  renderPanel?: (tab: { item: Item; index: number }) => ReactNode
  /** In place of a tab's label. */
  renderTab?: (tab: {
    focused: boolean
    index: number
    label?: string
    append?: Item['append']
    item: Item
  }) => ReactNode
  /** A name that no tab has opens the first one. */
  initialRouteName?: string
  screenOptions?: MaterialTopTabNavigationOptions
  onChange?: (tab: Item & { index: number }) => void
  tabBarStyle?: StylePart
  tabStyle?: StylePart
}

/** The navigator wants every name once; titles from a server may come twice. */
const namesOf = (items: readonly TabItem[]) => {
  const names = items.map((item, index) => item.name || item.title || String(index))
  return names.map((name, index) => (names.indexOf(name) === index ? name : `${name} ${index}`))
}

/** More tabs than these don't fit side by side, and fewer with large texts: the bar scrolls. */
const fittingTabs = 5

/**
 * The pager selects a swiped tab only when its spring animation ends, long after it seems to stand still. What was pressed
 * there meanwhile would open nothing, or be closed again: so the bar selects the tab as soon as it is in its place.
 */
function Bar({ letGoRef, ...bar }: MaterialTopTabBarProps & { letGoRef: RefObject<number> }) {
  const { position, state, navigation } = bar
  const follow = useEffectEvent((place: number) => {
    const index = Math.round(place)
    // After two quick swipes the panels first pass the tab between, which must not be selected.
    if (instant() - letGoRef.current < 200 || Math.abs(place - index) > 0.01) return
    letGoRef.current = Infinity
    const route = state.routes[index]
    if (route && index !== state.index) navigation.dispatch(TabActions.jumpTo(route.name, route.params))
  })
  useEffect(() => {
    const id = position.addListener(({ value }) => follow(value))
    return () => position.removeListener(id)
  }, [position])
  return (
    <View {...stripTouches}>
      <MaterialTopTabBar {...bar} />
    </View>
  )
}

/** A bar of tabs over one panel each; a panel is built when it first shows. One screen can hold one. */
export function Tabs<Item extends TabItem>({
  data: given,
  renderPanel,
  renderTab,
  initialRouteName,
  screenOptions,
  onChange,
  tabBarStyle,
  tabStyle,
}: TabsProps<Item>) {
  const shown = useRef<string>(undefined)
  /** When the finger let go of a swiped tab that is not selected yet; `Infinity` when there is none. */
  const letGo = useRef(Infinity)
  const [swiped, setSwiped] = useState<ReactElement>()
  const growth = useContext(TextGrowth)
  const data = listOf(given)
  if (!data.length) return null

  const names = namesOf(data)
  const initialName = names.find((name) => name === initialRouteName) ?? names[0]
  const isScrolled = data.length * growth > fittingTabs
  // The tab bar doesn't shorten labels: without a greatest width a long one would run into the next tab.
  const room = columnWidth() / (isScrolled ? 1 : data.length) - unit(8)

  const tellChange = (name: string) => {
    if (name === (shown.current ?? initialName)) return
    shown.current = name
    Keyboard.dismiss()
    const index = names.indexOf(name)
    const item = data[index]
    if (item) onChange?.({ ...item, index })
  }

  const label = (item: Item, index: number, focused: boolean) =>
    renderTab ? (
      renderTab({ focused, index, label: item.title, append: item.append, item })
    ) : (
      <View style={css('row items-center', { maxWidth: room })}>
        <Text numberOfLines={1} style={focused ? 'text-15 text-500 text-primary' : 'text-15 text-2'}>
          {item.title}
        </Text>
        {item.append || item.append === 0 ? (
          <Text style={css('text-12 ml-4', focused ? 'text-primary' : 'text-3')}>{item.append}</Text>
        ) : null}
      </View>
    )

  const panel = (item: Item, index: number, { navigation, route }: ScreenProps) => {
    if (!item.component) return renderPanel?.({ item, index })
    // `item.params` may change while the tab is shown; params that somebody navigated with win over them.
    const current = { ...route, params: { ...item.params, ...route.params } }
    const Panel = item.component as ComponentType<Pick<ScreenProps, 'navigation' | 'route'>>
    return (
      <NavigationRouteContext value={current}>
        <Panel navigation={navigation} route={current} />
      </NavigationRouteContext>
    )
  }

  const tabs = (
    <View {...tabTouches} style="flex-1">
      <Navigator.Navigator
        initialRouteName={initialName}
        tabBar={(bar) => <Bar {...bar} letGoRef={letGo} />}
        // Else the tabs lie over each other until the bar has been measured.
        initialLayout={{ width: columnWidth() }}
        // The back key leaves the screen, as its back button does.
        backBehavior="none"
        // By default the pager closes the keyboard as tabs come in late, also when the user types in a newer screen by then.
        keyboardDismissMode="none"
        screenListeners={{
          swipeStart() {
            letGo.current = Infinity
            setSwiped(tabs)
          },
          swipeEnd() {
            letGo.current = instant()
            setSwiped(undefined)
          },
          tabPress: () => void (letGo.current = Infinity),
          state: ({ data: { state } }) => tellChange(state.routes[state.index]?.name ?? ''),
        }}
        screenOptions={{
          lazy: true,
          animationEnabled: !wantsLessMotion(),
          tabBarScrollEnabled: isScrolled,
          tabBarPressColor: styleVariables.colorTransparent,
          // Without a given width the mark fades in by native code, while these tabs move it by JavaScript: React Native
          // throws at both in one view. With a width it shows at once: so it waits until its tab has been measured.
          tabBarIndicator: ({ state, ...bar }) =>
            bar.getTabWidth(state.index) > 0 && (
              <TabBarIndicator {...bar} navigationState={state} width={20} />
            ),
          tabBarIndicatorStyle: css(
            'bg-primary height-3 width-20 rounded-2',
            // A single tab's mark is not centred by the bar, and phones take no `left` beside the bar's own `start`.
            data.length > 1
              ? { marginHorizontal: 'auto' }
              : { marginLeft: '50%', transform: [{ translateX: -unit(10) }] },
          ),
          sceneStyle: css('bg-transparent', dragsSideways),
          ...screenOptions,
          tabBarItemStyle: css('min-height-44 pv-0 ph-8', isScrolled && { width: 'auto' }, tabStyle),
          tabBarStyle: [
            css('bg-white border-bottom-0.5 border-line-1', { elevation: 0, shadowOpacity: 0 }, tabBarStyle),
            screenOptions?.tabBarStyle,
          ],
        }}
      >
        {data.map((item, index) => (
          <Navigator.Screen
            key={names[index]}
            name={names[index] ?? ''}
            options={{
              title: item.title,
              // The bar draws each label twice, one over the other: a screen reader would read both.
              tabBarAccessibilityLabel: [item.title, item.append].filter((part) => part != null).join(' '),
              tabBarLabel: ({ focused }) => label(item, index, focused),
            }}
          >
            {(props: ScreenProps) => <TabCount value={item.append}>{panel(item, index, props)}</TabCount>}
          </Navigator.Screen>
        ))}
      </Navigator.Navigator>
    </View>
  )
  // While a finger swipes, nothing is redrawn, not even for a panel's new count: the pager would forget how far it has gone.
  return swiped ?? tabs
}
