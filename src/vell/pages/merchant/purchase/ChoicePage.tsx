import { useState } from 'react'
import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { View } from '@/kit/View'
import type { Amount } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import { TabStrip } from '../parts/TabStrip'

export type ChoiceTab = 'available' | 'unavailable'

type Props = {
  /** A title and a count for each tab. */
  tabs: Record<ChoiceTab, [title: string, count?: Amount | null]>
  renderTab: (tab: ChoiceTab) => ReactNode
  onConfirm: () => void
}

const keys = ['available', 'unavailable'] as const

/** What can be laid against the price of a lead, and beside it what can't. A tab is built when it is first opened. */
export function ChoicePage({ tabs, renderTab, onConfirm }: Props) {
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
      <TabStrip tabs={titled} active={active} onChange={open} style="border-bottom-0.5 border-line-1" />
      <View style="flex-1 bg-fill-2">
        {opened.map((key) => (
          <View key={key} style={css('flex-1', key !== active && { display: 'none' })}>
            {renderTab(key)}
          </View>
        ))}
      </View>
      <Footer>
        <Button size="xxl" onPress={onConfirm}>
          确认
        </Button>
      </Footer>
    </View>
  )
}
