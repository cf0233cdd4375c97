/*
 * Gathers the sample pages under their names and hands them to `Families`, with a footer of two
 * buttons as its child. Pages that don't scroll by themselves are wrapped in a scroll area first.
 */
import type { ComponentType } from 'react'
import { Button } from '../Button'
import { Footer } from '../Footer'
import { ScrollArea } from '../ScrollArea'
import { Buttons } from './Buttons'
import { Displays } from './Displays'
import { Extremes } from './Extremes'
import { Families } from './Families'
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

/**
 * Call this outside of rendering only: each call makes a new component type, and React would mount
 * the page anew, losing its state, if the type changed between renders.
 */
const scrolled = (Family: ComponentType) =>
  function Scrolled() {
    return (
      <ScrollArea contentContainerStyle="pb-24">
        <Family />
      </ScrollArea>
    )
  }

/**
 * `Scrolling` stands here unwrapped because it brings its own scroll area, and `Panels` because it
 * fills the height by `flex-1`.
 */
const families: Record<string, ComponentType> = {
  文字: scrolled(Texts),
  按钮: scrolled(Buttons),
  标题栏: Headers,
  展示: scrolled(Displays),
  数据: scrolled(Records),
  表单: Inputs,
  极端内容: scrolled(Extremes),
  浮层: scrolled(Overlays),
  图标: scrolled(Icons),
  滚动: Scrolling,
  面板: Panels,
  标签页: TabPanels,
  地图: Maps,
  列表: Lists,
}

/** Every widget in its states, for the eyes of developers. */
export default function Showcase() {
  return (
    <Families title="组件一览" families={families}>
      <Footer style="row">
        <Button size="xxl" type="tertiary">
          上一步
        </Button>
        <Button size="xxl">下一步</Button>
      </Footer>
    </Families>
  )
}
