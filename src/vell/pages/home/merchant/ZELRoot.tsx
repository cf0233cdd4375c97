import type { ReactElement } from 'react'
import { lazyScreen } from '@/components/lazyScreen'
import { useEvent } from '@/kit/hooks/useEvent'
import { IconHome } from '@/kit/icons/IconHome'
import { IconHomeCircleFilled } from '@/kit/icons/IconHomeCircleFilled'
import { IconLeads } from '@/kit/icons/IconLeads'
import { IconLeadsCircleFilled } from '@/kit/icons/IconLeadsCircleFilled'
import { IconMe } from '@/kit/icons/IconMe'
import { IconMeCircleFilled } from '@/kit/icons/IconMeCircleFilled'
import { IconService } from '@/kit/icons/IconService'
import { IconServiceCircleFilled } from '@/kit/icons/IconServiceCircleFilled'
import { Apis } from '@/services/apis'
import { context } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { Farm } from '@/services/farm'
import { store } from '@/services/store'
import { BottomTabs, type Tab, type TabScreenProps } from '../tabs/BottomTabs'

const tabs: Tab[] = [
  {
    name: 'Home',
    label: '首页',
    Icon: IconHome,
    FocusedIcon: IconHomeCircleFilled,
    Screen: lazyScreen<TabScreenProps>(() => import('./StorefrontHome')),
  },
  {
    name: 'Leads',
    label: '线索',
    title: '线索',
    Icon: IconLeads,
    FocusedIcon: IconLeadsCircleFilled,
    Screen: lazyScreen<TabScreenProps>(() => import('./StorefrontLeads')),
  },
  {
    name: 'Service',
    label: '服务',
    title: '服务',
    Icon: IconService,
    FocusedIcon: IconServiceCircleFilled,
    Screen: lazyScreen<TabScreenProps>(() => import('./StorefrontService')),
  },
  {
    name: 'Me',
    label: '我的',
    title: '我的',
    Icon: IconMe,
    FocusedIcon: IconMeCircleFilled,
    Screen: lazyScreen<TabScreenProps>(() => import('./StorefrontMe')),
  },
]

const tellChange = (name: string) =>
  Farm.plant({ key: 'vell_app_new_home_tab_change', method: 'view', params: { tab: name.toLowerCase() } })

/** The platform rewards a merchant who shares his store's mini program. */
async function recordShare(type: string) {
  if (type !== 'MINI_PROGRAM') return
  Farm.plant({ key: 'vell_app_new_home_share_result', method: 'view', params: { type } })
  const { navigation } = await context()
  const { userInfo, userExtra } = store.state
  await Apis.merchant.recordShareLog({
    shareType: 'home_merchant_share',
    userId: userInfo.id,
    storeId: userExtra?.storeId,
    path: navigation.getState()?.routes.at(-1)?.name,
  })
  eventEmitter.emit('H5_SHARE_SUCCESS')
}

/** The storefront's side of a merchant's app. */
export function ZELRoot({ homeHeader }: { homeHeader: ReactElement }) {
  // A share that could not be recorded is no matter for the user.
  useEvent('wechat_share_res', (type) => void recordShare(type).catch(() => undefined))
  return <BottomTabs tabs={tabs} homeHeader={homeHeader} onChange={tellChange} />
}
