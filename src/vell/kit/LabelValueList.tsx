import { Fragment } from 'react'
import type { ReactNode } from 'react'
import { listOf } from '@/services/listOf'
import { css } from './css'
import type { StylePart } from './css'
import { Node } from './Node'
import { Slot } from './parts/Slot'
import type { SlotContent } from './parts/Slot'
import { Touchable } from './Touchable'
import { View } from './View'
import type { ViewProps } from './View'

export type LabelValueRow = {
  label?: ReactNode
  value?: ReactNode | (() => ReactNode)
  labelStyle?: StylePart
  valueStyle?: StylePart
  onPress?: () => void
}

export type LabelValueListProps = Omit<ViewProps, 'children'> & {
  /** False entries are left out. */
  data?: readonly (LabelValueRow | false | null | undefined)[] | null
  /** "vertical": the value under its label. "justify": the value at the far side. */
  alignment?: 'vertical' | 'justify'
  labelStyle?: StylePart
  valueStyle?: StylePart
  labelWidth?: number
  Separator?: SlotContent
  separator?: SlotContent
}

const layouts = {
  beside: { row: 'row', label: '', value: 'flex-1' },
  vertical: { row: '', label: '', value: 'mt-4' },
  justify: { row: 'row justify-between', label: 'mr-16 max-width-60%', value: 'flex-1 text-right items-end' },
}

/** A line of text is too low for a thumb. */
const reach = { top: 8, bottom: 8 }

export function LabelValueList({
  data,
  alignment,
  labelStyle,
  valueStyle,
  labelWidth = 76,
  Separator,
  separator = Separator,
  style,
  ...props
}: LabelValueListProps) {
  const rows = listOf(data).filter((row) => row !== false)
  const layout = layouts[alignment ?? 'beside']
  return (
    <View {...props} style={css(!separator && 'gap-8', style)}>
      {rows.map((row, index) => {
        const Row = row.onPress ? Touchable : View
        const value = typeof row.value === 'function' ? row.value() : row.value
        return (
          <Fragment key={index}>
            {index ? <Slot content={separator} /> : null}
            <Row style={layout.row} onPress={row.onPress} hitSlop={row.onPress && reach}>
              <Node
                style={css(
                  'text-2',
                  !alignment && `width-${labelWidth} mr-8`,
                  layout.label,
                  labelStyle,
                  row.labelStyle,
                )}
              >
                {row.label}
              </Node>
              <Node style={css('text-1', layout.value, valueStyle, row.valueStyle)}>{value}</Node>
            </Row>
          </Fragment>
        )
      })}
    </View>
  )
}
