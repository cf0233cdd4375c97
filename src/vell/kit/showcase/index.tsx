import { useState } from 'react'
import type { ComponentType } from 'react'
import { Button } from '../Button'
import { Footer } from '../Footer'
import { Header } from '../Header'
import { Page } from '../Page'
import { ScrollArea } from '../ScrollArea'
import { Buttons } from './Buttons'
import { Displays } from './Displays'
import { Extremes } from './Extremes'
import { Headers } from './Headers'
import { Icons } from './Icons'
import { Inputs } from './Inputs'
import { Lists } from './Lists'
import { Maps } from './Map'
import { Overlays } from './Overlays'
import { Panels } from './Panels'
import { Records } from './Records'
import { Scrolling } from './Scrolling'
import { TabPanels } from './TabPanels'
import { Texts } from './Texts'

const families: Record<string, { Family: ComponentType; scrollsItself?: boolean }> = {
  文字: { Family: Texts },
  按钮: { Family: Buttons },
  标题栏: { Family: Headers, scrollsItself: true },
  展示: { Family: Displays },
  数据: { Family: Records },
  表单: { Family: Inputs, scrollsItself: true },
  极端内容: { Family: Extremes },
  浮层: { Family: Overlays },
  图标: { Family: Icons },
  滚动: { Family: Scrolling, scrollsItself: true },
  面板: { Family: Panels, scrollsItself: true },
  标签页: { Family: TabPanels, scrollsItself: true },
  地图: { Family: Maps, scrollsItself: true },
  列表: { Family: Lists, scrollsItself: true },
}

/** Every widget in its states, for the eyes of developers. */
export default function Showcase() {
  const [name, setName] = useState(Object.keys(families)[0] ?? '')
  const { Family = Texts, scrollsItself } = families[name] ?? {}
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
      {scrollsItself ? (
        <Family />
      ) : (
        <ScrollArea contentContainerStyle="pb-24">
          <Family />
        </ScrollArea>
      )}
      <Footer style="row">
        <Button size="xxl" type="tertiary">
          上一步
        </Button>
        <Button size="xxl">下一步</Button>
      </Footer>
    </Page>
  )
}
