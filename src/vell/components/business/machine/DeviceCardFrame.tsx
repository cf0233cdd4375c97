import type { ReactNode, Ref } from 'react'
import type { View as BaseView } from 'react-native'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { SlideItem } from '@/kit/SlideItem'
import type { SlideAction } from '@/kit/SlideItem'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'

export type DeviceCardFrameProps = {
  ref?: Ref<BaseView>
  slideActions?: readonly SlideAction[] | null
  /** With it the card shows that it leads somewhere. */
  onPress?: (() => unknown) | null
  style?: StylePart
  contentStyle?: StylePart
}

type Props = DeviceCardFrameProps & { itemStyle?: StylePart; children: ReactNode }

/** One machine's row in a list; it slides aside when there are actions. */
export function DeviceCardFrame(props: Props) {
  const { ref, slideActions, onPress, style, contentStyle, itemStyle, children } = props
  const content = (
    <View style={css('flex-1 row items-center pv-12 ph-8 bg-white', itemStyle, contentStyle)}>
      <View style="flex-1 gap-8">{children}</View>
      {onPress ? <Chevron style="ml-8" /> : null}
    </View>
  )
  if (slideActions?.length) {
    return (
      <SlideItem
        ref={ref}
        style="row"
        itemStyle={style}
        actions={slideActions}
        activeOpacity={onPress ? 0.5 : 1}
        onPress={onPress}
      >
        {content}
      </SlideItem>
    )
  }
  const box = { ref, style: css('row', style) }
  if (!onPress) return <View {...box}>{content}</View>
  return (
    <Touchable {...box} activeOpacity={0.5} throttleTime={300} onPress={onPress}>
      {content}
    </Touchable>
  )
}
