import { openTarget } from '@/services/openTarget'
import type { HomePointer } from '@/services/apis/types'
import { omega } from '@/services/omega'
import type { TabNavigation } from '../tabs/BottomTabs'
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
  void showTabs(tabs, navigation)
}
