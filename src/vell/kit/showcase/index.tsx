import { useState } from 'react'
import type { ComponentType } from 'react'
import { Button } from '../Button'
import { Footer } from '../Footer'
import { Header } from '../Header'
import { Page } from '../Page'
import { ScrollArea } from '../ScrollArea'
import { View } from '../View'
import { Buttons } from './Buttons'
import { Texts } from './Texts'

const families: Record<string, ComponentType> = {
  文字: Texts,
  按钮: Buttons,
}

/** Every widget in its states, for the eyes of developers. */
export default function Showcase() {
  const [name, setName] = useState(Object.keys(families)[0] ?? '')
  const Family = families[name]
  return (
    <Page>
      <Header title="组件一览" />
      <ScrollArea horizontal contentContainerStyle="gap-8 pa-12">
        {Object.keys(families).map((family) => (
          <Button
            key={family}
            size="sm"
            type={family === name ? 'primary' : 'tertiary'}
            onPress={() => setName(family)}
          >
            {family}
          </Button>
        ))}
      </ScrollArea>
      <ScrollArea>
        <View style="pb-24">{Family ? <Family /> : null}</View>
      </ScrollArea>
      <Footer style="row">
        <Button size="xxl" type="tertiary">
          上一步
        </Button>
        <Button size="xxl">下一步</Button>
      </Footer>
    </Page>
  )
}
