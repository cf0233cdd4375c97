import { TabActions, type NavigationAction, type NavigationState } from '@react-navigation/native'
import { noteChange } from '@/kit/touch/strayPress'
import { context } from '@/services/context'
import { sleep } from '@/services/sleep'

type OpenState = Pick<NavigationState, 'key' | 'type' | 'index' | 'routeNames' | 'routes'>

/** The bar that holds the tab: looked for in what is in sight, from the outside inwards. */
function barOf(name: string, state: OpenState | undefined): OpenState | undefined {
  if (!state) return undefined
  if (state.type === 'tab' && state.routeNames.includes(name)) return state
  return barOf(name, state.routes[state.index]?.state as OpenState | undefined)
}

/** The innermost screen or tab that the user looks at. */
function nameInSight(state: OpenState | undefined): string | undefined {
  const route = state?.routes[state.index]
  return route && (nameInSight(route.state as OpenState | undefined) ?? route.name)
}

const openState = async () => (await context()).navigation.getState() as OpenState | undefined

type Navigation = { dispatch(action: NavigationAction): void }

/** Shows a tab of the home, or of a tab view inside the tab in sight. A name that none of them has does nothing. */
export async function showTab(name: string, navigation: Navigation) {
  const bar = barOf(name, await openState())
  if (!bar || bar.routes[bar.index]?.name === name) return
  navigation.dispatch({ ...TabActions.jumpTo(name), target: bar.key })
  noteChange()
}

const PAUSE = 250
/** Ten seconds. */
const TRIES = 40

/** Waits for a tab inside `outer`, whose file may come late; stops once the user has turned elsewhere. */
async function waitFor(name: string, outer: string) {
  for (let tries = 0; tries < TRIES; tries++) {
    await sleep(PAUSE)
    const state = await openState()
    if (barOf(name, state) || nameInSight(state) !== outer) return
  }
}

/** Shows a tab, then one inside it, and so on: each has to be there before the next one can be shown. */
export async function showTabs(names: string[], navigation: Navigation) {
  for (const [index, name] of names.entries()) {
    const outer = names[index - 1]
    if (outer) await waitFor(name, outer)
    await showTab(name, navigation)
  }
}
