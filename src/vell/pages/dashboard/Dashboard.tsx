import { lazyItem } from '@/kit/form/lazyItem'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { Tabs } from '@/kit/Tabs'
import { SalesStatisticPanel } from './SalesStatisticPanel'

const DeviceStatisticPanel = lazyItem(
  async () => (await import('./DeviceStatisticPanel')).DeviceStatisticPanel,
)

const tabs = [
  { name: 'sales', title: '销售数据', component: SalesStatisticPanel },
  { name: 'device', title: '设备数据', component: DeviceStatisticPanel },
]

/** The store's figures: what its sales staff add, and how its machines stand. */
export default function Dashboard() {
  return (
    <Page>
      <Header />
      <Tabs data={tabs} />
    </Page>
  )
}
