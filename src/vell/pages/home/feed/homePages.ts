import { openTarget } from '@/services/openTarget'
import type { HomePointer } from '@/services/apis/types'
import { AUTH } from '@/services/constants/authority'
import { omega } from '@/services/omega'
import { store } from '@/services/store'
import type { TabNavigation } from '../tabs/BottomTabs'
import { orderTabOf } from '../tabs/orderTab'
import { showTabs } from '../tabs/showTab'

/** The tabs that a figure opens, from the bar inwards. With an empty list it opens the screen named in its record. */
export const HOME_PAGE_CODES: Record<string, string[] | undefined> = {
  DEVICE_PAGE: ['tab-device'],
  SERVICING_ORDER_PAGE: ['tab-order', 'serving'],
  WAITING_PROCESS_EXPRESS_ORDER_PAGE: ['tab-order', 'logistics', 'logistics-pending'],
  PROCESSING_EXPRESS_ORDER_PAGE: ['tab-order', 'logistics', 'logistics-processing'],
  UNCONFIRMED_EXPRESS_ORDER_PAGE: ['tab-order', 'logistics', 'logistics-unconfirmed'],
  MINE_PAGE: ['tab-me'],
  WAITING_PROCESS_TRANSPORT_ORDER_PAGE: ['tab-order', 'transport', 'pending'],
  PROCESSING_TRANSPORT_ORDER_PAGE: ['tab-order', 'transport', 'processing'],
  UNCONFIRMED_TRANSPORT_ORDER_PAGE: ['tab-order', 'transport', 'unconfirmed'],
  H5: [],
  NAVIGATE: [],
  WAITING_REPAIR_PAGE: ['tab-order', 'pending'],
  HANDLING_REPAIR_PAGE: ['tab-order', 'repairing'],
}

const repairPages = ['WAITING_REPAIR_PAGE', 'HANDLING_REPAIR_PAGE']

/** Whose order tab shows orders has his repairs on a screen of their own. */
function hasRepairsElsewhere() {
  const { userInfo, isExcavatorAccount, authorityList } = store.state
  const can = (code: string) => authorityList.some((item) => item?.permissionCode === code)
  const shown = orderTabOf({ identity: userInfo.identity, isExcavatorAccount, can })
  return can(AUTH.repair.tab.value) && shown !== 'repairs' && shown !== 'excavatorRepairs'
}

export const tabsOf = ({ pageCode }: HomePointer) =>
  pageCode && Object.hasOwn(HOME_PAGE_CODES, pageCode) ? HOME_PAGE_CODES[pageCode] : undefined

export function openPointer(item: HomePointer, index: number, navigation: TabNavigation) {
  const tabs = tabsOf(item)
  if (!tabs) return
  if (item.pageCode === 'H5') return void openTarget({ pageName: '/webview', params: item.navigation })
  omega.onEvent('rizad_homedata_ck', { index })
  if (!tabs.length) {
    const { pageName } = item.navigation ?? {}
    void openTarget({
      pageName: typeof pageName === 'string' ? pageName : '',
      params: { ...item.navigation },
    })
    return
  }
  if (item.pageCode && repairPages.includes(item.pageCode) && hasRepairsElsewhere()) {
    return void navigation.navigate('/repair/repair-list')
  }
  void showTabs(tabs, navigation)
}
