import type { ReactNode } from 'react'
import { LabelValues } from '@/kit/LabelValues'
import { Tile } from '@/kit/Tile'

type Props = {
  rows: { label: string; value?: ReactNode }[]
  labelWidth?: number
  children?: ReactNode
  onPress?: () => void
}

/** What else is known of the picked record. */
export function DetailsBox({ rows, labelWidth = 68, children, onPress }: Props) {
  return (
    <Tile style="mt-8 gap-8" onPress={onPress}>
      <LabelValues data={rows} labelWidth={labelWidth} />
      {children}
    </Tile>
  )
}
