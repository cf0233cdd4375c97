// A long list at "#list", a long form at "#form", for measuring.
import { registerRootComponent } from 'expo'
import { useEffect } from 'react'
import { Card } from '@/kit/Card'
import { registerFieldTypes } from '@/kit/form/registry'
import { SchemaForm } from '@/kit/form/SchemaForm'
import { sentFields } from '@/kit/form/sent'
import { InputText, type InputProps } from '@/kit/InputText'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

const machines = Array.from({ length: 10_000 }, (_, id) => ({
  id,
  name: `剪叉式高空作业平台 ${id}`,
  place: `${id % 30} 号仓库`,
  isRented: id % 4 === 0,
}))

const LongList = () => (
  <Page>
    <List
      data={machines}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <Card style="mh-12 mb-8" onPress={() => undefined}>
          <View style="row items-center justify-between">
            <Text style="text-16 text-500">{item.name}</Text>
            <Text style="text-primary">{item.isRented ? '在租' : '在库'}</Text>
          </View>
          <Text style="text-2">{item.place}</Text>
        </Card>
      )}
    />
  </Page>
)

/** How often each field was drawn, by its label. */
const drawn: Record<string, number> = {}
Object.assign(globalThis, { drawn })

function Counted(props: InputProps) {
  const label = props['aria-label'] ?? ''
  useEffect(() => {
    drawn[label] = (drawn[label] ?? 0) + 1
  })
  return <InputText {...props} />
}

registerFieldTypes({ counted: Counted })

const fields = sentFields(
  Array.from({ length: 60 }, (_, index) => ({
    type: 'counted',
    name: `field${index}`,
    label: `第 ${index + 1} 项`,
    required: true,
  })),
)

const LongForm = () => (
  <Page>
    <ScrollArea>
      <SchemaForm fields={fields} />
    </ScrollArea>
  </Page>
)

registerRootComponent(location.hash === '#form' ? LongForm : LongList)
