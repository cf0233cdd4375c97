import type { ComponentType } from 'react'
import type { RouteEntry, ScreenProps, Twinned } from '@/services/routes'
import { isForeign, recordOf } from '@/services/openTarget'
import { useStore } from '@/services/store'
import { lazyScreen } from '@/components/lazyScreen'
import { OddParams } from './OddParams'

type Screen = ComponentType<ScreenProps>

/** Home screens keep what they show when they are asked for another tab. */
const homes = ['/', '/init-screen']

function createScreen({ component, excavator }: Pick<RouteEntry, 'component' | 'excavator'>): Screen {
  const Standard = lazyScreen(component)
  const Excavator = excavator && lazyScreen(excavator)

  return function RouteScreen(props) {
    const { isExcavatorAccount } = useStore().state
    const { name, params } = props.route
    const wantsStandard = (params as Twinned | undefined)?.screen === 'standard'
    const Content = Excavator && isExcavatorAccount && !wantsStandard ? Excavator : Standard
    const key = homes.includes(name) ? name : recordOf(params)
    const screen = <Content key={key} {...props} />
    if (!isForeign(params)) return screen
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
