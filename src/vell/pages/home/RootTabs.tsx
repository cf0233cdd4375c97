import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState, type ReactElement } from 'react'
import { useAuth } from '@/components/business/session/useAuth'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { AUTH } from '@/services/constants/authority'
import { context } from '@/services/context'
import { numberOf } from '@/services/numberOf'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { userStore } from '@/services/stores/userStore'
import { BottomTabs } from './tabs/BottomTabs'
import { showTab } from './tabs/showTab'
import { staffTabs } from './tabs/staffTabs'

type Props = Partial<ScreenProps> & {
  /** The tab shown first. */
  tab?: string
  homeHeader?: ReactElement
}

/** The counts arrive by events, which the bar and the tabs themselves raise. */
function useBadges() {
  const [badges, setBadges] = useState<Record<string, number>>({})
  useEvent('load:approval-waiting-count', (reply) =>
    setBadges((before) => ({ ...before, 'tab-me': numberOf(reply?.count) })),
  )
  useEvent('load:device-tab-count', (reply) =>
    setBadges((before) => ({ ...before, 'tab-device': numberOf(reply?.deviceCount) })),
  )
  return badges
}

/** The home of a store's staff: the tabs that the user's rights, identity and account give him. */
export default function RootTabs({ tab, homeHeader, route }: Props) {
  const { userInfo, authorityList, isExcavatorAccount, isMerchantIdentity } = useStore().state
  const { checkAuthority } = useAuth()
  const badges = useBadges()
  const navigation = useNavigation()
  const tabs = staffTabs({
    identity: userInfo.identity,
    isExcavatorAccount,
    isMerchantIdentity,
    can: (code) => Boolean(checkAuthority(code)),
  })
  const hasDevices = Boolean(checkAuthority(AUTH.device.tab.value))

  // Other rights may mean other work. A count that cannot be had leaves its badge as it was.
  const counting = { query: authorityList, staysFresh: true, isQuiet: true }
  useRequest(userStore.getApprovalWaitingCount, counting)
  useRequest(userStore.getDeviceTabCount, { ...counting, manual: !hasDevices })

  // A route back to the open home may name another tab, or the same one again.
  const showNamed = useEffectEvent(() => tab && void showTab(tab, navigation))
  const named = route?.params
  useEffect(() => void showNamed(), [named])

  useEvent('H5_SWITCH_TAB', async (target) => {
    const { navigation: stack } = await context()
    const covering = (stack.getState()?.routes.length ?? 1) - 1
    if (covering > 0) stack.pop(covering)
    const name = tabs.find((row) => row.name === target?.url)?.name
    if (name) await showTab(name, navigation)
  })

  return <BottomTabs tabs={tabs} first={tab} badges={badges} homeHeader={homeHeader} />
}
