import { useState } from 'react'
import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { IconChevronLeft } from '@/kit/icons/IconChevronLeft'
import { View } from '@/kit/View'
import type { Amount } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import { TabPanels } from '../parts/TabPanels'
import { TabStrip } from '../parts/TabStrip'

export type ChoiceTab = 'available' | 'unavailable'

type Props = {
  /** A title and a count for each tab. */
  tabs: Record<ChoiceTab, [title: string, count?: Amount | null]>
  renderTab: (tab: ChoiceTab) => ReactNode
  onConfirm: () => void
  /** Leaves everything as it was. */
  onBack: () => void
}

const keys = ['available', 'unavailable'] as const

/** What can be laid against the price of a lead, and beside it what can't. A tab is built when it is first opened. */
export function ChoicePage({ tabs, renderTab, onConfirm, onBack }: Props) {
  const [active, setActive] = useState<ChoiceTab>('available')
  const [opened, setOpened] = useState<ChoiceTab[]>(['available'])
  const open = (key: ChoiceTab) => {
    setActive(key)
    if (!opened.includes(key)) setOpened([...opened, key])
  }
  const titled = keys.map((key) => {
    const [title, count] = tabs[key]
    return { key, title: numberOf(count) ? `${title}(${count})` : title }
  })
  return (
    <View style="height-400">
      <View style="row border-bottom-0.5 border-line-1 pr-12">
        <Button type="flat" aria-label="返回支付" style="width-44 height-44" onPress={onBack}>
          <IconChevronLeft width={24} height={24} style={css('text-1')} />
        </Button>
        <TabStrip tabs={titled} active={active} onChange={open} style="flex-1" />
      </View>
      <View style="flex-1 bg-fill-2">
        <TabPanels panels={opened.map((key) => ({ key, panel: renderTab(key) }))} active={active} />
      </View>
      <Footer>
        <Button size="xxl" onPress={onConfirm}>
          确认
        </Button>
      </Footer>
    </View>
  )
}
