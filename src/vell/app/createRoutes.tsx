import type { ComponentType } from 'react'
import type { RouteEntry, ScreenProps, Twinned } from '@/services/routes'
import { isForeign } from '@/services/openTarget'
import { useStore } from '@/services/store'
import { lazyScreen } from '@/components/lazyScreen'
import { OddParams } from './OddParams'

type Screen = ComponentType<ScreenProps>

/** Home screens keep what they show when they are asked for another tab. */
const homes = ['/', '/init-screen']

/** Tells one record's screen from another's by the texts and numbers in its params. */
const recordOf = ({ name, params }: ScreenProps['route']) =>
  homes.includes(name)
    ? name
    : JSON.stringify(Object.entries(params ?? {}).filter(([, value]) => /string|number/.test(typeof value)))

function createScreen({ component, excavator }: Pick<RouteEntry, 'component' | 'excavator'>): Screen {
  const Standard = lazyScreen(component)
  const Excavator = excavator && lazyScreen(excavator)

  return function RouteScreen(props) {
    const { isExcavatorAccount } = useStore().state
    const wantsStandard = (props.route.params as Twinned | undefined)?.screen === 'standard'
    const Content = Excavator && isExcavatorAccount && !wantsStandard ? Excavator : Standard
    const key = recordOf(props.route)
    const screen = <Content key={key} {...props} />
    if (!isForeign(props.route.params)) return screen
    return (
      <OddParams key={key} screen={screen}>
        <Content {...props} route={{ ...props.route, params: undefined }} />
      </OddParams>
    )
  }
}

/**
 * The navigator's screens. A plain name shows an excavator account the excavator's screen, unless the caller
 * says `screen: 'standard'`; the name with "@excavator" always shows it.
 */
export const createRoutes = (table: Record<string, RouteEntry>) =>
  Object.entries(table).flatMap(([name, { component, excavator, options }]) => {
    const screens = [{ name, options, component: createScreen({ component, excavator }) }]
    if (excavator) {
      screens.push({ name: `${name}@excavator`, options, component: createScreen({ component: excavator }) })
    }
    return screens
  })
