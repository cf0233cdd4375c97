import type { ReactNode } from 'react'
import { Badge } from '@/kit/Badge'
import { css } from '@/kit/css'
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
    tabBarStyle="bg-transparent border-bottom-0 ph-8"
    tabStyle="width-auto ph-4"
    screenOptions={{
      tabBarScrollEnabled: true,
      tabBarIndicatorStyle: { display: 'none' },
      swipeEnabled: false,
    }}
    renderTab={({ focused, item: { title, append } }) => (
      <Badge
        size="lg"
        color={focused ? 'purple' : 'black'}
        type={focused ? 'reverse' : 'hollow'}
        style={css('rounded-4', !focused && 'bg-white')}
      >
        {append ? `${title} ${append}` : title}
      </Badge>
    )}
    renderPanel={({ item }) => renderPanel(item.status)}
  />
)
