import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import type { NavigationAction, NavigationState } from '@react-navigation/native'
import { useContext, type ComponentType, type ReactElement } from 'react'
import { css, styleVariables, textUnit, unit } from '@/kit/css'
import { ScreenTitle } from '@/kit/shared/screenTitle'
import { outOfReach } from '@/kit/touch/touchStyles'
import { useInsets } from '@/kit/hooks/useInsets'
import { TextGrowth } from '@/kit/TextSize'
import type { IconComponent } from '@/services/overlays'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'

const Navigator = createBottomTabNavigator()

/** A tab's own handle. */
export type TabNavigation = ScreenNavigation & {
  dispatch(action: NavigationAction): void
  /** Shows another tab of the same bar. */
  jumpTo(tab: string, params?: object): void
}

export type TabScreenProps = ScreenProps & {
  navigation: TabNavigation
  /** Stands at the top of the home in place of its own header. */
  homeHeader?: ReactElement
}

export type Tab = {
  name: string
  label: string
  Icon: IconComponent
  FocusedIcon: IconComponent
  Screen: ComponentType<TabScreenProps>
  /** What the screen's bar says; an empty text where something else stands there. */
  title?: string
}

type Props = {
  tabs: Tab[]
  /** The tab shown first; a name that no tab has shows the first one. */
  first?: string
  /** Counts by tab name; zero shows none. */
  badges?: Record<string, number>
  /** Stands over the first tab. */
  homeHeader?: ReactElement
  onChange?: (name: string) => void
}

const look = {
  headerShown: false,
  tabBarLabelPosition: 'below-icon',
  tabBarAllowFontScaling: false,
  tabBarActiveTintColor: styleVariables.colorPrimary,
  tabBarInactiveTintColor: styleVariables.color3,
  tabBarBadgeStyle: css('bg-danger text-white', {
    fontSize: 10,
    lineHeight: 15,
    height: 16,
    minWidth: 16,
    transform: [{ translateX: 6 }],
  }),
} as const

const shownTab = css('bg-transparent')
const hiddenTab = css(shownTab, outOfReach)

const isChosen = (tab: { key: string }, { routes, index }: NavigationState) => routes[index]?.key === tab.key

/** The navigator's own height cuts Chinese labels off. */
export const useBarHeight = () => 56 + useInsets().bottom

/** The bar at the bottom of a home; a tab's screen is built when it first shows. */
export function BottomTabs({ tabs, first, badges = {}, homeHeader, onChange }: Props) {
  const tabBarLabelStyle = { fontSize: textUnit(11) * useContext(TextGrowth) }
  const tabBarStyle = css('bg-white border-line-1', { height: useBarHeight(), elevation: 0 })
  return (
    <Navigator.Navigator
      initialRouteName={tabs.find(({ name }) => name === first)?.name}
      screenListeners={{
        state: ({ data: { state } }) => onChange?.(state.routes[state.index]?.name ?? ''),
      }}
      screenOptions={({ navigation, route }) => ({
        ...look,
        tabBarLabelStyle,
        tabBarStyle,
        // The chosen tab also stays shown under a screen that covers the home: nothing redraws it when that screen
        // closes.
        sceneStyle: isChosen(route, navigation.getState()) ? shownTab : hiddenTab,
      })}
    >
      {tabs.map(({ name, label, Icon, FocusedIcon, Screen, title }, index) => (
        <Navigator.Screen
          key={name}
          name={name}
          options={{
            title: label,
            tabBarBadge: badges[name] || undefined,
            // Without a label of its own, iPhones would read "tab, 3 of 5" after the title.
            tabBarAccessibilityLabel: badges[name] ? `${label} ${badges[name]}` : label,
            tabBarIcon: ({ focused, color }) => {
              const Mark = focused ? FocusedIcon : Icon
              return <Mark width={unit(24)} height={unit(24)} style={{ color }} />
            },
          }}
        >
          {(props) => (
            <ScreenTitle value={title}>
              <Screen {...(props as unknown as TabScreenProps)} homeHeader={index ? undefined : homeHeader} />
            </ScreenTitle>
          )}
        </Navigator.Screen>
      ))}
    </Navigator.Navigator>
  )
}
