import { useId } from 'react'
import Svg, { Defs, LinearGradient, Rect, Stop } from '@/kit/svg'
import { Authenticator } from '@/components/business/session/Authenticator'
import { Button } from '@/kit/Button'
import { css, styleVariables } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useBriefly } from '@/kit/hooks/useLasting'
import { IconSettings } from '@/kit/icons/IconSettings'
import { Page } from '@/kit/Page'
import { RefreshControl } from '@/kit/RefreshControl'
import { ScrollArea } from '@/kit/ScrollArea'
import { View } from '@/kit/View'
import { navigate, push } from '@/services/context'
import { listOf } from '@/services/listOf'
import { useStore } from '@/services/store'
import { AccountRow } from './tab/AccountRow'
import { ApprovalCard } from './tab/ApprovalCard'
import { CustomerAccountMenuCard } from './tab/CustomerAccountMenuCard'
import { ProjectBillingCard } from './tab/ProjectBillingCard'
import { ServiceChargeCard } from './tab/ServiceChargeCard'
import { TeamsCard } from './tab/TeamsCard'
import { TitledCard } from './tab/TitledCard'
import { useMe } from './tab/useMe'
import { WarehousesCard } from './tab/WarehousesCard'

function Backdrop() {
  const id = useId()
  return (
    <Svg aria-hidden preserveAspectRatio="none" style={css('absolute top-0 left-0 width-100% height-260')}>
      <Defs>
        <LinearGradient id={`${id}me`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={styleVariables.colorBrand4} />
          <Stop offset="1" stopColor={styleVariables.colorFill2} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id}me)`} />
    </Svg>
  )
}

/** The user's account, and the ways to money, approvals, team and warehouses. */
export default function MeTab() {
  const { isExcavatorAccount } = useStore().state
  const me = useMe()
  const teams = listOf(me.teams)
  const warehouses = listOf(me.warehouses)
  // The teams come with the account, and stand above.
  const isHeld = useBriefly(me.isArriving)

  return (
    <Page>
      <Backdrop />
      <Header mode="safeArea" style="bg-transparent" />
      <View style="row justify-end ph-4">
        <Button
          type="flat"
          aria-label="设置"
          onPress={() => navigate('/me/settings')}
          style="width-44 height-44"
        >
          <IconSettings width={24} height={24} />
        </Button>
      </View>
      <ScrollArea
        style="flex-1"
        refreshControl={<RefreshControl refreshing={me.isRefreshing} onRefresh={me.refresh} />}
      >
        {me.account || me.isArriving ? <AccountRow account={me.account} /> : null}
        <Authenticator code="PROJECT_BILLING">
          <ProjectBillingCard
            projects={me.projects}
            collections={me.collections}
            isExcavator={isExcavatorAccount}
          />
        </Authenticator>
        <CustomerAccountMenuCard />
        <Authenticator code="SERVICE_CHARGE">
          <ServiceChargeCard bill={me.serviceCharge.data} phase={me.serviceCharge.phase} />
        </Authenticator>
        <Authenticator code="ENTERPRISE_SUBJECT">
          <TitledCard title="企业主体" onMore={() => push('/enterprise/subject/list')} />
        </Authenticator>
        <ApprovalCard approvals={me.approvals.data} phase={me.approvals.phase} />
        {teams.length ? <TeamsCard teams={teams} /> : null}
        {warehouses.length && !isHeld ? <WarehousesCard warehouses={warehouses} /> : null}
      </ScrollArea>
    </Page>
  )
}
