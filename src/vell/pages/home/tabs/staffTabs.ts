import { lazyScreen } from '@/components/lazyScreen'
import { IconBag } from '@/kit/icons/IconBag'
import { IconBagCircleFilled } from '@/kit/icons/IconBagCircleFilled'
import { IconDevice } from '@/kit/icons/IconDevice'
import { IconDeviceCircleFilled } from '@/kit/icons/IconDeviceCircleFilled'
import { IconHome } from '@/kit/icons/IconHome'
import { IconHomeCircleFilled } from '@/kit/icons/IconHomeCircleFilled'
import { IconMe } from '@/kit/icons/IconMe'
import { IconMeCircleFilled } from '@/kit/icons/IconMeCircleFilled'
import { IconOrder } from '@/kit/icons/IconOrder'
import { IconOrderCircleFilled } from '@/kit/icons/IconOrderCircleFilled'
import { loadDeviceTab, loadDeviceTabExcavator } from '@/pages/device'
import { loadMeTab } from '@/pages/me'
import { loadExcavatorRepairList, loadRepairList } from '@/pages/repair'
import { AUTH } from '@/services/constants/authority'
import HomeFeed from '../feed/HomeFeed'
import type { Tab, TabScreenProps } from './BottomTabs'
import { orderTabOf, type StaffUser } from './orderTab'

const screens = {
  // Whoever opens the home sees this one first: it comes in the home's own file.
  home: HomeFeed,
  storeOrders: lazyScreen<TabScreenProps>(() => import('../orders/StoreOrderList')),
  carrierOrders: lazyScreen<TabScreenProps>(() => import('../orders/LogisticsOrderList')),
  noOrders: lazyScreen<TabScreenProps>(() => import('./NoOrders')),
  repairs: lazyScreen<TabScreenProps>(loadRepairList),
  excavatorRepairs: lazyScreen<TabScreenProps>(loadExcavatorRepairList),
  workbench: lazyScreen<TabScreenProps>(() => import('../workbench/Workbench')),
  device: lazyScreen<TabScreenProps>(loadDeviceTab),
  excavators: lazyScreen<TabScreenProps>(loadDeviceTabExcavator),
  me: lazyScreen<TabScreenProps>(loadMeTab),
}

type StaffTab = Omit<Tab, 'label' | 'Screen'> & {
  label: string | ((user: StaffUser) => string)
  /** What the user sees there; nothing leaves the tab out. */
  screenFor: (user: StaffUser) => Tab['Screen'] | false
}

const table: StaffTab[] = [
  {
    name: 'tab-home',
    label: ({ isMerchantIdentity }) => (isMerchantIdentity ? '待办' : '首页'),
    Icon: IconHome,
    FocusedIcon: IconHomeCircleFilled,
    screenFor: () => screens.home,
  },
  {
    name: 'tab-order',
    label: '订单',
    title: '',
    Icon: IconOrder,
    FocusedIcon: IconOrderCircleFilled,
    screenFor: (user) => {
      const kind = orderTabOf(user)
      return kind !== undefined && screens[kind]
    },
  },
  {
    name: 'tab-crm',
    label: '工作台',
    title: '工作台',
    Icon: IconBag,
    FocusedIcon: IconBagCircleFilled,
    screenFor: ({ can }) => can(AUTH.crm.tab.value) && screens.workbench,
  },
  {
    name: 'tab-device',
    label: '设备',
    title: '',
    Icon: IconDevice,
    FocusedIcon: IconDeviceCircleFilled,
    screenFor: ({ can, isExcavatorAccount }) =>
      can(AUTH.device.tab.value) && (isExcavatorAccount ? screens.excavators : screens.device),
  },
  {
    name: 'tab-me',
    label: '我的',
    Icon: IconMe,
    FocusedIcon: IconMeCircleFilled,
    screenFor: () => screens.me,
  },
]

/** The tabs that the user gets, in the order of the bar. */
export const staffTabs = (user: StaffUser): Tab[] =>
  table.flatMap(({ label, screenFor, ...tab }) => {
    const Screen = screenFor(user)
    return Screen ? [{ ...tab, label: typeof label === 'string' ? label : label(user), Screen }] : []
  })
