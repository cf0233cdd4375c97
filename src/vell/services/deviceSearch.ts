import type { ScannedDevice } from './apis/types'
import { context, push, type NewRoute, type OpenRoute } from './context'
import type { Given, RouteName } from './routes'

/** The param by which each scene narrows down its machines. */
export const SCENE_PARAMS_KEYS = {
  INTO_FIELD: 'intoFieldConditionObj',
  INTO_FIELD_LOADING: 'intoFieldLoadingConditionObj',
  INTO_FIELD_CHECKING: 'intoFieldCheckingConditionObj',
  INTO_FIELD_CHECKING_DRIVER: 'intoFieldCheckingDriverConditionObj',
  EXIT_FIELD_CHECKING: 'exitFieldCheckingConditionObj',
  EXIT_FIELD_CHECKING_DRIVER: 'exitFieldCheckingDriverConditionObj',
  EXIT_FIELD_LOADING: 'exitFieldLoadingConditionObj',
  EXIT_FIELD: 'exitFieldConditionObj',
  LENDING_ORDER_CHECKING: 'lendingOrderCheckingConditionObj',
  RETURN_ORDER_CHECKING: 'returnOrderCheckingConditionObj',
  DEVICE_REPAIR_TICKET: 'deviceRepairTicketConditionObj',
  REORGANIZE: 'reorganizeConditionObj',
  BING_CODE_REPEATABLE: 'bingCodeRepeatableConditionObj',
  REPAIR_REPORT: 'repairReportConditionObj',
} as const

type SceneConditions = Partial<Record<(typeof SCENE_PARAMS_KEYS)[keyof typeof SCENE_PARAMS_KEYS], object>>

/** A machine that the user has scanned, or found by its number. */
export type ScanResult = ScannedDevice & {
  sourceComponent?: 'SCANNER' | 'SEARCH'
  /** Where it was scanned; a search knows no place. */
  location?: { latitude?: number; longitude?: number }
  /** Found by the machine's own number in place of its code. */
  selfNoInput?: boolean
}

/** The scanner and the search take the same params: each offers the way to the other. */
export type DeviceSearchParams = SceneConditions & {
  onSuccess?: (result: ScanResult) => void
  onFail?: (error: unknown) => void
  scene?: string
  /** The search's own scene, where it looks among other machines than the scanner. */
  searchScene?: string
  emptyText?: string
}

const SEARCH_ROUTE = '/device-search'

/** What a scan says whose label is on no machine yet. */
export const NO_MACHINE = '该二维码还没有绑定设备，请换扫其它设备'

export const SCANNER_ROUTE = '/qr-code-scanner'

export const DeviceSearch = {
  search: (params: DeviceSearchParams = {}) => push(SEARCH_ROUTE, params),
}

const isSearch = ({ name }: OpenRoute) => name === SEARCH_ROUTE || name === SCANNER_ROUTE

/** How many of the open screens, from the top one down, are search and scanner. */
async function openSearches() {
  const { navigation } = await context()
  const routes = navigation.getState()?.routes ?? []
  return { navigation, routes, count: routes.length - 1 - routes.findLastIndex((route) => !isSearch(route)) }
}

async function openWithout(isLeft: (route: OpenRoute) => boolean, target: NewRoute) {
  const { navigation, routes, count } = await openSearches()
  if (count)
    navigation.reset({ routes: [...routes.filter((route) => !isSearch(route) && !isLeft(route)), target] })
}

/**
 * Scanner and search stay open when they have found a machine: the caller says where to go on. Nothing moves when the
 * user has gone on to another screen, or back, meanwhile.
 */
export const leaveSearch = {
  isOpen: async () => (await openSearches()).count > 0,

  /** Back to the screen from which the search was opened. */
  async back(sourceComponent?: string) {
    const { navigation, count } = await openSearches()
    if (count) navigation.pop(Math.min(count, sourceComponent === 'SCANNER' ? 2 : 1))
  },

  /** On to a new screen, with neither search nor scanner beneath it. */
  next: <Name extends RouteName>(name: Name, ...[params]: Given<Name>) =>
    openWithout(() => false, { name, params } as NewRoute),

  /** Like `next`, and closes the screen that had opened the search. */
  replace: <Name extends RouteName>(screenKey: string, name: Name, ...[params]: Given<Name>) =>
    openWithout(({ key }) => key === screenKey, { name, params } as NewRoute),
}
