import type { ReactNode } from 'react'
import { View } from '@/kit/View'
import { LabelValues } from '../screen/LabelValues'

type Props = {
  rows: { label: string; value?: ReactNode }[]
  labelWidth?: number
  children?: ReactNode
  onPress?: () => void
}

/** What else is known of the picked record, on a light grey ground. */
export function DetailsBox({ rows, labelWidth = 68, children, onPress }: Props) {
  return (
    <View style="mt-8 pa-12 rounded-8 bg-fill-1 gap-8" onPress={onPress}>
      <LabelValues data={rows} labelWidth={labelWidth} />
      {children}
    </View>
  )
}
