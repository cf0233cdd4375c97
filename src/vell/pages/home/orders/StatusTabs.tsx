import type { ReactNode } from 'react'
import { Pill } from '@/kit/Pill'
import { Tabs } from '@/kit/Tabs'
import type { Amount } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'

export type StatusTab = {
  name: string
  title: string
  /** What the list asks the server for. */
  status: string
  count?: Amount | null
}

type Props = {
  tabs: StatusTab[]
  initialRouteName?: string
  renderPanel: (status: string) => ReactNode
}

/** The records of one kind by how far they are: a chip for each state. */
export const StatusTabs = ({ tabs, initialRouteName, renderPanel }: Props) => (
  <Tabs
    data={tabs.map(({ count, ...tab }) => ({ ...tab, append: numberOf(count) > 0 ? count : undefined }))}
    initialRouteName={initialRouteName}
    tabBarStyle="bg-transparent border-bottom-0 ph-8 pt-6"
    tabStyle="ph-4"
    screenOptions={{ swipeEnabled: false }}
    renderTab={({ focused, item: { title, append } }) => (
      <Pill isChosen={focused}>{append ? `${title} ${append}` : title}</Pill>
    )}
    renderPanel={({ item }) => renderPanel(item.status)}
  />
)
