/*
 * Shows tabs with two kinds of panel: those drawn by the shared `renderPanel` and one with a
 * component of its own.
 */
import { Badge } from '../Badge'
import { Card } from '../Card'
import { Tabs } from '../Tabs'
import { Text } from '../Text'
import { View } from '../View'

function Customer({ route }: { route: { params: { level: string } } }) {
  return (
    <Card>
      <Text>客户等级：{route.params.level}</Text>
    </Card>
  )
}

/**
 * Only the last entry brings a component, which reads `level` from `route.params`.
 * `initialRouteName` has to be one of these names.
 */
const tabs = [
  { name: 'todo', title: '待处理', append: 12 },
  { name: 'doing', title: '进行中', append: 3 },
  { name: 'customer', title: '客户', component: Customer, params: { level: 'A' } },
]

export function TabPanels() {
  return (
    <Tabs
      data={tabs}
      initialRouteName="doing"
      renderPanel={({ item }) => (
        <View style="row pa-12">
          <Badge color="purple">{item.title}</Badge>
        </View>
      )}
    />
  )
}
