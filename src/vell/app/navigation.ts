import {
  createNavigationContainerRef,
  StackActions,
  type NavigationAction,
  type ParamListBase,
  type Router,
  type StackNavigationState,
} from '@react-navigation/native'
import type { AppNavigation } from '@/services/context'

export const container = createNavigationContainerRef<ParamListBase>()

type StackState = StackNavigationState<ParamListBase>

type Routes = readonly { key?: string; state?: { routes: Routes } }[]

/** Also looks among the tabs inside a screen. */
const isOpen = (key: string, routes: Routes = container.getRootState()?.routes ?? []): boolean =>
  routes.some((route) => route.key === key || isOpen(key, route.state?.routes ?? []))

const leaving = ['GO_BACK', 'POP', 'REPLACE']
const isOfScreen = new Set([...leaving, 'PUSH', 'NAVIGATE'])

/** `navigate` goes back to an open screen of that name; a screen's `goBack` takes away that very screen. */
export const stackRouter = <Action extends NavigationAction>(router: Router<StackState, Action>) => ({
  getStateForAction: ((state, action, options) => {
    // What a screen was waiting for may come when the user has left it: nothing opens or goes in another one's place.
    if (isOfScreen.has(action.type) && action.source && !isOpen(action.source)) return state
    if (action.type === 'NAVIGATE') {
      return router.getStateForAction(
        state,
        { ...action, payload: { ...action.payload, pop: true } },
        options,
      )
    }
    const isOwn = state.routes.some(({ key }) => key === action.source)
    const takesAway = leaving.includes(action.type)
    return router.getStateForAction(
      state,
      takesAway && isOwn ? { ...action, target: state.key } : action,
      options,
    )
  }) as Router<StackState, Action>['getStateForAction'],
})

const dispatch = (action: NavigationAction) => {
  if (container.isReady()) container.dispatch(action)
}

/** Acts on the top of the stack, whoever calls it. */
export const topNavigation: AppNavigation = {
  navigate: (name, ...[params]) => dispatch({ type: 'NAVIGATE', payload: { name, params } }),
  push: (name, ...[params]) => dispatch(StackActions.push(name, params)),
  replace: (name, ...[params]) => dispatch(StackActions.replace(name, params)),
  reset: ({ index, routes }) =>
    dispatch({ type: 'RESET', payload: { index: index ?? routes.length - 1, routes } }),
  goBack: () => dispatch({ type: 'GO_BACK' }),
  pop: (count = 1) => dispatch(StackActions.pop(count)),
  canGoBack: () => container.isReady() && container.canGoBack(),
  getState: () =>
    container.isReady() ? (container.getRootState() as ReturnType<AppNavigation['getState']>) : undefined,
}
