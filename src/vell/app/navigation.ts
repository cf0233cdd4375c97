import {
  createNavigationContainerRef,
  StackActions,
  type NavigationAction,
  type ParamListBase,
  type Router,
  type StackNavigationState,
} from '@react-navigation/native'
import type { AppNavigation, OpenRoute } from '@/services/context'
import { isSameId } from '@/services/isSameId'
import { isCover } from '@/services/openTarget'

export const container = createNavigationContainerRef<ParamListBase>()

type StackState = StackNavigationState<ParamListBase>

type Routes = readonly { key?: string; state?: { routes: Routes } }[]

/** Whether a route is open, be it a screen or a tab inside one. */
const isOpen = (key: string, routes: Routes = container.getRootState()?.routes ?? []): boolean =>
  routes.some((route) => route.key === key || isOpen(key, route.state?.routes ?? []))

const leaving = ['GO_BACK', 'POP', 'REPLACE']
const isOfScreen = new Set([...leaving, 'PUSH', 'NAVIGATE'])

/** There is one home, and it lies below everything. */
const HOME = '/init-screen'

/** The ids, and the page of a web view, by which params name a record. */
const idsIn = (params: object = {}) =>
  Object.entries(params).filter(
    ([name, value]) => /^uri$|id$/i.test(name) && /string|number/.test(typeof value),
  )

/** Whether an open screen is what the new params ask for: it shows their record, or they name none. */
function isMeant(open: object | undefined, wanted: object | undefined) {
  const asked = idsIn(wanted)
  const shown = new Map(idsIn(open))
  const common = asked.filter(([name]) => shown.has(name))
  return !asked.length || (common.length > 0 && common.every(([name, id]) => isSameId(shown.get(name), id)))
}

/**
 * The range of open screens in which `navigate` may go back to one. A screen that a message or a link has opened
 * (`covers`) begins a new range: from there nobody can get into the forms beneath, and these open nothing over it.
 */
function rangeAround(routes: readonly OpenRoute[], source?: string) {
  const holder = source ? routes.findIndex((route) => isOpen(source, [route as Routes[number]])) : -1
  const asking = holder < 0 ? routes.length - 1 : holder
  const start = routes.findLastIndex(({ covers }, index) => covers && index <= asking)
  const end = routes.findIndex(({ covers }, index) => covers && index > asking)
  return [Math.max(0, start), end < 0 ? routes.length : end] as const
}

/** When a covering screen has gone, the one that replaces it, or that lay over it, takes its `covers` over. */
function stillCovering(before: readonly OpenRoute[], after: readonly { key?: string }[]) {
  let passed = 0
  return after.map((route) => {
    const index = before.findIndex(({ key }) => key === route.key)
    const from = passed
    passed = (index < 0 ? from : index) + 1
    return before.slice(from, passed).some(({ covers }) => covers) ? { ...route, covers: true } : route
  })
}

type Opening = { payload: { name: string; params?: object }; source?: string }

/** Who goes back to a record's screen without naming the record means the one that is open. */
function backTo<Action extends NavigationAction>(open: object | undefined, action: Action): Action {
  const { payload } = action as unknown as Opening
  const { params = {} } = payload
  if (idsIn(params).length || !idsIn(open).length) return action
  const others = Object.keys(params).length ? params : undefined
  return { ...action, payload: { ...payload, params: others, merge: true } }
}

/**
 * `navigate` goes back to the open screen of that name and record, or opens one; a screen's `goBack` takes away that
 * very screen.
 */
export const stackRouter = <Action extends NavigationAction>(router: Router<StackState, Action>) => ({
  getStateForAction: ((state, action, options) => {
    // A closed screen may still get an answer that it waited for: it must not open, replace or close any other.
    if (isOfScreen.has(action.type) && action.source && !isOpen(action.source)) return state
    if (action.type === 'NAVIGATE' || action.type === 'PUSH') {
      const { payload, source } = action as unknown as Opening
      const { name, params } = payload
      const [home, ...others] = state.routes
      // A message or a link closes no open screen: the home changes its tab beneath them.
      if (name === HOME && home?.name === HOME && isCover(params)) {
        return { ...state, routes: [{ ...home, params: { ...params } }, ...others] }
      }
      const [start, end] = name === HOME ? [0, state.routes.length] : rangeAround(state.routes, source)
      const around = state.routes.slice(start, end)
      const found =
        action.type === 'PUSH'
          ? -1
          : around.findLastIndex((route) => route.name === name && isMeant(route.params, params))
      const left = found < 0 ? around : around.slice(0, found + 1)
      const moved = router.getStateForAction(
        { ...state, routes: left, index: left.length - 1 },
        found < 0 ? { ...action, type: 'PUSH' } : backTo(around[found]?.params, action),
        options,
      )
      if (!moved) return null
      const routes = [
        ...state.routes.slice(0, start),
        ...moved.routes.map((route) => (isCover(route.params) ? { ...route, covers: true } : route)),
        ...state.routes.slice(end),
      ]
      return { ...moved, routes, index: routes.length - 1 } as typeof moved
    }
    if (!leaving.includes(action.type)) return router.getStateForAction(state, action, options)
    const isOwn = state.routes.some(({ key }) => key === action.source)
    const left = router.getStateForAction(state, isOwn ? { ...action, target: state.key } : action, options)
    return left && ({ ...left, routes: stillCovering(state.routes, left.routes) } as typeof left)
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
