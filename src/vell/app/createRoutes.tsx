import type { ComponentType } from 'react'
import type { RouteEntry, ScreenProps, Twinned } from '@/services/routes'
import { isForeign, recordOf } from '@/services/openTarget'
import { useStore } from '@/services/store'
import { lazyScreen } from '@/components/lazyScreen'
import { ScreenTitle } from '@/kit/shared/screenTitle'
import { OddParams } from './OddParams'

type Screen = ComponentType<ScreenProps>

/** Home screens are not built anew for new params, which only name another tab. */
const homes = ['/', '/init-screen']

function createScreen({ title, component, excavator }: Omit<RouteEntry, 'options'>, isTwin = false): Screen {
  const Standard = lazyScreen(component)
  const Excavator = excavator && excavator !== true ? lazyScreen(excavator) : Standard

  return function RouteScreen(props) {
    const { isExcavatorAccount } = useStore().state
    const { name, params } = props.route
    const wantsStandard = (params as Twinned | undefined)?.screen === 'standard'
    const isExcavator = excavator && (isTwin || (isExcavatorAccount && !wantsStandard))
    const Content = isExcavator ? Excavator : Standard
    const known = { ...props, kind: isExcavator ? 'excavator' : 'standard' } as const
    const key = homes.includes(name) ? name : recordOf(params)
    const screen = <Content key={key} {...known} />
    return (
      <ScreenTitle value={title}>
        {isForeign(params) ? (
          <OddParams key={key} screen={screen}>
            <Content {...known} route={{ ...props.route, params: undefined }} />
          </OddParams>
        ) : (
          screen
        )}
      </ScreenTitle>
    )
  }
}

/**
 * The navigator's screens. A plain name shows an excavator account the excavator's screen, unless the caller
 * says `screen: 'standard'`; the name with "@excavator" always shows it.
 */
export const createRoutes = (table: Record<string, RouteEntry>) =>
  Object.entries(table).flatMap(([name, { options, ...entry }]) => {
    const screens = [{ name, options, component: createScreen(entry) }]
    if (entry.excavator) {
      screens.push({ name: `${name}@excavator`, options, component: createScreen(entry, true) })
    }
    return screens
  })
