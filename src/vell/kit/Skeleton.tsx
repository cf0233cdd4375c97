import { useEffect } from 'react'
import { Card } from './Card'
import { css } from './css'
import type { StylePart } from './css'
import { View } from './View'

/** A grey bar in the place of a text that has not come yet. */
export const Skeleton = ({ style }: { style?: StylePart }) => (
  <View aria-hidden style={css('height-14 rounded-4 bg-light-grey', style)} />
)

/** Cards with grey bars: what a list or a record shows until it is there. */
export const SkeletonCards = ({ count = 4 }: { count?: number }) => (
  <View aria-hidden>
    {Array.from({ length: count }, (_, index) => (
      <Card key={index} style="gap-12">
        <Skeleton style="width-50% height-16" />
        <Skeleton style="width-85%" />
        <Skeleton style="width-65%" />
      </Card>
    ))}
  </View>
)

let standIns = 0
function countStandIn() {
  standIns++
  return () => void standIns--
}

/** The cards of a screen whose own file is still on its way. */
export function StandInCards() {
  useEffect(countStandIn, [])
  return <SkeletonCards />
}

/** Whether `StandInCards` are in sight: grey shapes that replace them must show at once, or the screen would flash. */
export const followsStandIns = () => standIns > 0

/** Rows with grey bars and lines between them. */
export const SkeletonRows = ({ count = 8 }: { count?: number }) => (
  <View aria-hidden>
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style="bg-white ph-12 pv-14 gap-10 border-bottom-0.5 border-line-1">
        <Skeleton style="width-45% height-16" />
        <Skeleton style="width-70%" />
      </View>
    ))}
  </View>
)
