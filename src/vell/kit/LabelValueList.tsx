/*
 * Turns number zeros into text and hands the rows to `LabelValues`, which drops false entries and
 * lets a row's own properties win over the shared ones. Without an `alignment` labels are 76 wide,
 * which also takes away their colon. Gaps of 8 apply only without a separator.
 */
import { listOf } from '@/services/listOf'
import { css } from './css'
import type { LabelValueProps } from './LabelValue'
import { LabelValues } from './LabelValues'
import type { LabelValueRow } from './LabelValues'
import { Slot } from './Slot'
import type { SlotContent } from './Slot'
import { View } from './View'
import type { ViewProps } from './View'

export type LabelValueListProps = Omit<ViewProps, 'children'> &
  Pick<LabelValueProps, 'alignment' | 'labelStyle' | 'valueStyle' | 'labelWidth'> & {
    /** False entries are left out. */
    data?: readonly LabelValueRow[] | null
    Separator?: SlotContent
    separator?: SlotContent
  }

/** `LabelValues` in a box of their own, with gaps. Here a 0 is a count and shows. */
export function LabelValueList({
  data,
  alignment,
  labelStyle,
  valueStyle,
  labelWidth = alignment ? undefined : 76,
  Separator,
  separator = Separator,
  style,
  ...props
}: LabelValueListProps) {
  // `LabelValue` draws a falsy value as "-", but the text '0' is truthy and stays. A function that
  // returns 0 is not converted.
  const rows = listOf(data).map((row) => row && { ...row, value: row.value === 0 ? '0' : row.value })
  return (
    <View {...props} style={css(!separator && 'gap-8', style)}>
      <LabelValues
        {...{ alignment, labelStyle, valueStyle, labelWidth }}
        data={rows}
        separator={<Slot content={separator} />}
      />
    </View>
  )
}
