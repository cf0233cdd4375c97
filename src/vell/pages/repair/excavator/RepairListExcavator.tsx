/*
 * Shows the excavator repairs in tabs, with a list per tab filtered by that tab's statuses, and a
 * button for a new order if the user holds the CREATE authority. Until tabInfo has answered with
 * an array, the titles from titlesFor stand in, and their panels show the request's phase with a
 * retry.
 */
import { useAuth } from '@/components/business/session/useAuth'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Tabs } from '@/kit/Tabs'
import { Apis } from '@/services/apis'
import type { ExcavatorRepairTab } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { APPROVE, CREATE } from './excavatorActions'
import { RepairListTabViewExcavator } from './RepairListTabViewExcavator'

/** The tabs' titles until the server's own have come. */
const titlesFor = (isApprover: boolean) =>
  isApprover ? ['方案审批', '维修中', '结果审批', '已完成'] : ['报修中', '维修中', '已完成', '已取消']

/** The excavators' repairs, in the tabs that the server names. */
export default function RepairListExcavator({ navigation, route }: ScreenProps) {
  const { checkAuthority } = useAuth()
  const { data, phase, renew } = useRequest(Apis.excavator.repair.tabInfo, {
    refreshOnWindowFocus: true,
    isQuiet: true,
  })

  // Also decides the key of Tabs, so the arrival of the server's tabs mounts it anew and no state
  // made for the assumed titles is kept.
  const isTold = Array.isArray(data)
  // The assumed tabs carry no statusList, so no repairs are requested for them; a told tab without
  // one gets an empty panel.
  const tabs: ExcavatorRepairTab[] = isTold
    ? listOf(data)
    : titlesFor(Boolean(checkAuthority(APPROVE))).map((tabName) => ({ tabName }))
  // Under a route name without a leading slash the header gets null as its Left; otherwise the
  // prop stays undefined.
  const isTab = !route.name.startsWith('/')
  return (
    <Page>
      <Header title="维修工单" Left={isTab ? null : undefined} />
      <Tabs
        key={isTold ? 'told' : 'assumed'}
        data={tabs.map(({ tabName, count: append, statusList }) => ({
          title: tabName ?? '',
          append,
          statusList,
        }))}
        renderPanel={({ item: { statusList } }) =>
          statusList ? (
            <RepairListTabViewExcavator statusList={statusList} />
          ) : isTold ? null : (
            <EmptyStatus shape="cards" phase={phase} retry={renew} />
          )
        }
      />
      {checkAuthority(CREATE) ? (
        <Footer>
          <Button size="xxl" onPress={() => navigation.navigate('/repair/form')}>
            创建维修工单
          </Button>
        </Footer>
      ) : null}
    </Page>
  )
}
