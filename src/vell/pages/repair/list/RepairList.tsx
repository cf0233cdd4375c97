import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { Tabs } from '@/kit/Tabs'
import { Apis } from '@/services/apis'
import type { ScreenProps } from '@/services/routes'
import { RepairListTabView } from './RepairListTabView'

/** The off-site repairs by how far they are: a screen, and a tab of the repairers' home. */
export default function RepairList({ route }: ScreenProps) {
  const { data: counts } = useRequest(Apis.repair.count, {
    refreshOnWindowFocus: true,
    reloadOn: ['refresh:list:repair'],
    isQuiet: true,
  })

  const tabs = [
    { name: 'pending', title: '待处理', append: counts?.waitingCount ?? 0, status: 'WAIT_DISPATCH' },
    { name: 'repairing', title: '处理中', append: counts?.handlingCount ?? 0, status: 'HANDLING' },
    { name: 'finished', title: '已完工', append: 0, status: 'FINISHED' },
  ]
  const isTab = !route.name.startsWith('/')
  return (
    <Page>
      <Header title="场外维修" Left={isTab ? null : undefined} />
      <Tabs data={tabs} renderPanel={({ item }) => <RepairListTabView status={item.status} />} />
    </Page>
  )
}
