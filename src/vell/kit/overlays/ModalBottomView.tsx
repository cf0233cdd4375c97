import type { ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'
import { Button } from '@/kit/Button'
import { css, unit } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { useInsets } from '@/kit/hooks/useInsets'
import { Node } from '@/kit/Node'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import { SheetCard } from './SheetCard'
import { SheetHeader } from './SheetHeader'
import type { SheetHeaderProps } from './SheetHeader'
import { useSwipeDown } from './useSwipeDown'

export type ModalBottomViewProps = SheetHeaderProps & {
  /** A list of choices: the title alone above, "取消" below. */
  isOverFlowDetail?: boolean
  /** Dragging the header down closes the sheet. */
  onSwipe?: () => void
  style?: StylePart
  children?: ReactNode
}

/** The card of a bottom sheet. It closes nothing itself: that is up to the callbacks. */
export function ModalBottomView(props: ModalBottomViewProps) {
  const { isOverFlowDetail, onSwipe, style, children, ...header } = props
  const { offset, panHandlers } = useSwipeDown(onSwipe)
  const { height } = useWindowDimensions()
  const { top } = useInsets()
  if (isOverFlowDetail) {
    return (
      <SheetCard style={css('max-height-500', style)}>
        <View style="items-center pv-14 ph-16 border-bottom-0.5 border-line-1">
          <Node style="text-2 text-14 text-500 text-center">{header.title}</Node>
        </View>
        {children}
        <Separator style="height-8 bg-fill-1" />
        <Button type="flat" style="pa-14" textStyle="text-1 text-16 text-400" onPress={header.onCancel}>
          取消
        </Button>
      </SheetCard>
    )
  }
  const minHeight = Math.min(unit(300), height - top) // the head stays in sight in low windows
  return (
    <SheetCard offset={offset} style={css('max-height-500', { minHeight }, style)}>
      {hasHeader(header.title, header.type) && <SheetHeader {...header} panHandlers={panHandlers} />}
      {children}
    </SheetCard>
  )
}

/** A sheet without a title brings its own way out. */
export const hasHeader = (title: ReactNode, type?: string) => title !== undefined || type === 'confirm'
