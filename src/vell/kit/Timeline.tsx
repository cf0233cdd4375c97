import type { ComponentType, ReactNode } from 'react'
import { listOf } from '@/services/listOf'
import { css } from './css'
import type { StylePart } from './css'
import { View } from './View'
import type { ViewProps } from './View'

type Step<Item> = { item: Item; index: number }

export type TimelineProps<Item> = Omit<ViewProps, 'children'> & {
  data?: readonly Item[] | null
  renderContent?: (step: Step<Item>) => ReactNode
  renderIcon?: (step: Step<Item>) => ReactNode
  /** Components, for those who have no `renderContent` and `renderIcon`. */
  Content?: ComponentType<Step<Item>>
  Icon?: ComponentType<Step<Item>>
  /** Space under each step but the last. */
  gap?: number
  itemStyle?: StylePart
  momentStyle?: StylePart
  lineStyle?: StylePart
  contentStyle?: StylePart
}

const dot = <View style="width-16 height-16 rounded-16 bg-primary" />

/** A vertical sequence of steps joined by a line. */
export function Timeline<Item>({
  data,
  renderContent,
  renderIcon,
  Content,
  Icon,
  gap = 24,
  itemStyle,
  momentStyle,
  lineStyle,
  contentStyle,
  ...props
}: TimelineProps<Item>) {
  const steps = listOf(data)
  return (
    <View {...props}>
      {steps.map((item, index) => {
        const isLast = index === steps.length - 1
        const step = { item, index }
        return (
          <View key={index} style={css('row', itemStyle)}>
            <View style={css('items-start pr-12', momentStyle)}>
              {Icon ? <Icon {...step} /> : (renderIcon?.(step) ?? dot)}
              {isLast ? null : (
                <View style={css('flex-1 ml-8 border-0.5 border-line-1 border-solid', lineStyle)} />
              )}
            </View>
            <View style={css('flex-1', !isLast && `pb-${gap}`, contentStyle)}>
              {Content ? <Content {...step} /> : renderContent?.(step)}
            </View>
          </View>
        )
      })}
    </View>
  )
}
