import type { ReactNode } from 'react'
import { ViewDelayed } from '@/components/business/session/ViewDelayed'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { View } from '@/kit/View'
import { TabPanels } from '../parts/TabPanels'
import { TabStrip } from '../parts/TabStrip'

type Props<Key extends string> = {
  tabs: readonly { key: Key; title: string; panel: ReactNode }[]
  active: Key
  onChange: (key: Key) => void
}

/** A screen whose header holds its tabs. All panels load at once, so that a change of tabs shows no waiting. */
export function WalletTabs<Key extends string>({ tabs, active, onChange }: Props<Key>) {
  return (
    <Page>
      <Header Right={<View style="width-32" />}>
        <TabStrip tabs={tabs} active={active} onChange={onChange} />
      </Header>
      <ViewDelayed>
        <TabPanels panels={tabs} active={active} />
      </ViewDelayed>
    </Page>
  )
}
