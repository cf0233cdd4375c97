import { openTarget } from '@/services/openTarget'
import type { HomePointer } from '@/services/apis/types'
import { omega } from '@/services/omega'
import type { TabNavigation } from '../tabs/BottomTabs'
import { showTab } from '../tabs/showTab'

type Way = { navigateType: 'jumpTo' | 'navigate'; tabs?: string[] }

const jump = (...tabs: string[]): Way => ({ navigateType: 'jumpTo', tabs })
const open: Way = { navigateType: 'navigate' }

/** Where a figure leads: tabs from the bar inwards, or the screen that comes with the figure. */
export const HOME_PAGE_CODES: Record<string, Way | undefined> = {
  DEVICE_PAGE: jump('tab-device'),
  SERVICING_ORDER_PAGE: jump('tab-order', 'serving'),
  WAITING_PROCESS_EXPRESS_ORDER_PAGE: jump('tab-order', 'logistics', 'logistics-pending'),
  PROCESSING_EXPRESS_ORDER_PAGE: jump('tab-order', 'logistics', 'logistics-processing'),
  UNCONFIRMED_EXPRESS_ORDER_PAGE: jump('tab-order', 'logistics', 'logistics-unconfirmed'),
  MINE_PAGE: jump('tab-me'),
  WAITING_PROCESS_TRANSPORT_ORDER_PAGE: jump('tab-order', 'transport', 'pending'),
  PROCESSING_TRANSPORT_ORDER_PAGE: jump('tab-order', 'transport', 'processing'),
  UNCONFIRMED_TRANSPORT_ORDER_PAGE: jump('tab-order', 'transport', 'unconfirmed'),
  H5: open,
  NAVIGATE: open,
  WAITING_REPAIR_PAGE: jump('tab-order', 'pending'),
  HANDLING_REPAIR_PAGE: jump('tab-order', 'repairing'),
}

/** Each tab needs to be there before the next one inside it can be shown. */
const JUMP_PAUSE = 250

export const wayOf = ({ pageCode }: HomePointer) =>
  pageCode && Object.hasOwn(HOME_PAGE_CODES, pageCode) ? HOME_PAGE_CODES[pageCode] : undefined

export function openPointer(item: HomePointer, index: number, navigation: TabNavigation) {
  const way = wayOf(item)
  if (!way) return
  if (item.pageCode === 'H5') return navigation.navigate('/webview', { ...item.navigation })
  omega.onEvent('rizad_homedata_ck', { index })
  if (!way.tabs) {
    const { pageName } = item.navigation ?? {}
    void openTarget({
      pageName: typeof pageName === 'string' ? pageName : '',
      params: { ...item.navigation },
    })
    return
  }
  way.tabs.forEach((name, place) => setTimeout(() => void showTab(name, navigation), place * JUMP_PAUSE))
}
