import { css } from './css'
import type { StylePart } from './css'
import { View } from './View'

/** A grey bar in the place of a text that has not come yet. */
export const Skeleton = ({ style }: { style?: StylePart }) => (
  <View aria-hidden style={css('height-14 rounded-4 bg-light-grey', style)} />
)

/** White cards with grey bars: what a list shows until its rows are there. */
export const SkeletonCards = ({ count = 4 }: { count?: number }) => (
  <View aria-hidden style="gap-8 ph-12 pt-12">
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style="bg-white rounded-8 pa-12 gap-12">
        <Skeleton style="width-50% height-16" />
        <Skeleton style="width-85%" />
        <Skeleton style="width-65%" />
      </View>
    ))}
  </View>
)
