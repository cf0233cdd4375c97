import { TabActions, type NavigationAction, type NavigationState } from '@react-navigation/native'
import { context } from '@/services/context'

type OpenState = Pick<NavigationState, 'key' | 'type' | 'index' | 'routeNames' | 'routes'>

/** The bar that holds the tab: looked for in what is in sight, from the outside inwards. */
function barOf(name: string, state: OpenState | undefined): string | undefined {
  if (!state) return undefined
  if (state.type === 'tab' && state.routeNames.includes(name)) return state.key
  return barOf(name, state.routes[state.index]?.state as OpenState | undefined)
}

/** Shows a tab of the home, or of a tab view inside the tab in sight. A name that none of them has does nothing. */
export async function showTab(name: string, navigation: { dispatch(action: NavigationAction): void }) {
  const { navigation: stack } = await context()
  const target = barOf(name, stack.getState() as OpenState | undefined)
  if (target) navigation.dispatch({ ...TabActions.jumpTo(name), target })
}
