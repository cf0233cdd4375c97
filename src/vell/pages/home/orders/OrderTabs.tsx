import type { ReactElement } from 'react'
import { Empty } from '@/kit/Empty'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { Tabs } from '@/kit/Tabs'
import type { TabItem } from '@/kit/Tabs'

type OrderTab = TabItem & { panel: ReactElement }

/** The lists that the user may see, side by side. */
export const OrderTabs = ({ tabs }: { tabs: OrderTab[] }) => (
  <Page>
    <Header mode="safeArea" />
    {tabs.length ? (
      <Tabs data={tabs} tabBarStyle="border-bottom-0" renderPanel={({ item }) => item.panel} />
    ) : (
      <Empty />
    )}
  </Page>
)
