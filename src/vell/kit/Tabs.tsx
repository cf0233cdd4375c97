import { createNavigatorFactory, TabActions, TabRouter, useNavigationBuilder } from '@react-navigation/native'
import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native'
import { Fragment, useContext, useEffect, useRef, useState } from 'react'
import type { ComponentType, ReactNode } from 'react'
import { Animated, Keyboard } from 'react-native'
import { listOf } from '@/services/listOf'
import { columnWidth, css, unit } from './css'
import type { StylePart } from './css'
import { Pager } from './Pager'
import { ScrollArea } from './ScrollArea'
import type { ScrollAreaHandle } from './ScrollArea'
import { TabCount } from './shared/tabCount'
import { Text } from './Text'
import { TextGrowth } from './TextSize'
import { Touchable } from './Touchable'
import { View } from './View'
import type { ViewHandle } from './View'

type ScreenProps = { navigation: NavigationProp<ParamListBase>; route: RouteProp<ParamListBase> }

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
  /** In place of a tab's label and the mark under it. The bar then scrolls as far as the tabs need it. */
  renderTab?: (tab: {
    focused: boolean
    index: number
    label?: string
    append?: Item['append']
    item: Item
  }) => ReactNode
  /** A name that no tab has opens the first one. */
  initialRouteName?: string
  screenOptions?: { swipeEnabled?: boolean; animationEnabled?: boolean }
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

/** A bar of tabs over one panel each; a panel is built when it first shows. One screen can hold one. */
export function Tabs<Item extends TabItem>({ data, ...props }: TabsProps<Item>) {
  const items = listOf(data)
  return items.length ? <TabNavigator {...props} data={items} /> : null
}

type NavigatorProps<Item extends TabItem> = TabsProps<Item> & { data: readonly Item[] }

function TabNavigator<Item extends TabItem>(props: NavigatorProps<Item>) {
  const { data, renderPanel, initialRouteName, screenOptions, onChange } = props
  const shown = useRef<string>(undefined)
  const names = namesOf(data)
  const initialName = names.find((name) => name === initialRouteName) ?? names[0]

  const tellChange = (name = '') => {
    if (name === (shown.current ?? initialName)) return
    shown.current = name
    Keyboard.dismiss()
    const index = names.indexOf(name)
    const item = data[index]
    if (item) onChange?.({ ...item, index })
  }

  const panel = (item: Item, index: number, { navigation, route }: ScreenProps) => {
    if (!item.component) return renderPanel?.({ item, index })
    const Panel = item.component as ComponentType<ScreenProps>
    // `item.params` may change while the tab is shown; params that somebody navigated with win over them.
    return <Panel navigation={navigation} route={{ ...route, params: { ...item.params, ...route.params } }} />
  }

  const { state, navigation, descriptors, render } = useNavigationBuilder(TabRouter, {
    initialRouteName: initialName,
    // The back key leaves the screen, as its back button does.
    backBehavior: 'none',
    screenListeners: { state: (event) => tellChange(event.data.state.routes[event.data.state.index]?.name) },
    children: data.map((item, index) => (
      <Screen key={names[index]} name={names[index] ?? ''}>
        {(screen) => <TabCount value={item.append}>{panel(item, index, screen)}</TabCount>}
      </Screen>
    )),
  })
  const show = (index: number) => {
    const route = state.routes[index]
    if (route) navigation.dispatch(TabActions.jumpTo(route.name, route.params))
  }

  return render(
    <Pager
      {...screenOptions}
      index={state.index}
      onTurn={show}
      renderBar={(position) => <TabBar {...props} index={state.index} position={position} onPress={show} />}
    >
      {state.routes.map(({ key }) => (
        <Fragment key={key}>{descriptors[key]?.render()}</Fragment>
      ))}
    </Pager>,
  )
}

const { Screen } = createNavigatorFactory(TabNavigator)() as {
  Screen: ComponentType<{ name: string; children: (props: ScreenProps) => ReactNode }>
}

type BarProps = {
  index: number
  position: Animated.AnimatedInterpolation<number>
  onPress: (index: number) => void
}

function TabBar<Item extends TabItem>(props: NavigatorProps<Item> & BarProps) {
  const { data, renderTab, tabBarStyle, tabStyle, index: chosen, position, onPress } = props
  const area = useRef<ScrollAreaHandle>(null)
  const chosenTab = useRef<ViewHandle>(null)
  /** A browser tells when a tab gets wider, but not when those before it do and it moves. */
  const [widths, setWidths] = useState<Record<number, number>>({})
  const widthOf = (index: number) => widths[index] ?? 0
  const middleOf = (index: number) =>
    data.slice(0, index).reduce((sum, _, before) => sum + widthOf(before), widthOf(index) / 2)
  const middle = middleOf(chosen)

  useEffect(() => {
    // Into the middle, so that the tabs beside it can be seen, too.
    void area.current?.scrollIntoView(chosenTab.current, {
      getScrollPosition: ({ width }, tab, { x }) => ({ x: x + tab.x + (tab.width - width) / 2, y: 0 }),
    })
  }, [chosen, middle])

  const growth = useContext(TextGrowth)
  const isScrolled = Boolean(renderTab) || data.length * growth > fittingTabs
  // Without a greatest width a long label would run into the next tab.
  const room = columnWidth() / (isScrolled ? 1 : data.length) - unit(8)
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

  const stops = [...data.keys(), data.length] // two at least, also for a single tab
  const mark = position.interpolate({
    inputRange: stops,
    outputRange: stops.map((index) => middleOf(index) - unit(10)),
  })
  return (
    <View style={css('bg-white border-bottom-0.5 border-line-1', tabBarStyle)}>
      <ScrollArea
        ref={area}
        horizontal
        scrollEnabled={isScrolled}
        role="tablist"
        contentContainerStyle={isScrolled ? undefined : 'full-width'}
      >
        {data.map((item, index) => (
          <Touchable
            key={index}
            ref={index === chosen ? chosenTab : undefined}
            effectless
            role="tab"
            aria-label={[item.title, item.append].filter((part) => part != null).join(' ')}
            aria-selected={index === chosen}
            onLayout={({ nativeEvent: { layout } }) =>
              setWidths((all) => ({ ...all, [index]: layout.width }))
            }
            style={css('min-height-44 ph-8 items-center justify-center', !isScrolled && 'flex-1', tabStyle)}
            onPress={() => onPress(index)}
          >
            {label(item, index, index === chosen)}
          </Touchable>
        ))}
        {middle && !renderTab ? (
          <Animated.View
            style={[
              css('absolute bottom-0 left-0 width-20 height-3 rounded-2 bg-primary'),
              { transform: [{ translateX: mark }] },
            ]}
          />
        ) : null}
      </ScrollArea>
    </View>
  )
}
