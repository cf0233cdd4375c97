import type { ReactNode } from 'react'
import { listOf } from '@/services/listOf'
import { css } from './css'
import type { StylePart } from './css'
import { Node } from './Node'
import { PressBox } from './PressBox'
import { ScrollArea } from './ScrollArea'
import { View } from './View'
import type { ViewProps } from './View'

type Heading = { key?: string | number; title?: ReactNode }
export type CrossCell = Heading & { render?: ReactNode | ((cell: never) => ReactNode) }

export type CrossTableProps<Cell extends CrossCell> = Omit<ViewProps, 'children'> & {
  /** The corner; `measuredHeight` in design units is the height of the top row. */
  crossHeader?: { title?: ReactNode; measuredHeight?: number }
  crossHeaderStyle?: StylePart
  columnHeaders?: readonly Heading[] | null
  rowHeaders?: readonly Heading[] | null
  /** One list of cells for each row. */
  data?: readonly (readonly Cell[])[] | null
  onCellPress?: (cell: Cell) => void
}

const heading = 'row items-center justify-center bg-fill-1 ph-4'
const line = 'border-line-1 border-bottom-0.5 border-right-0.5'
const cellSize = 'min-width-72 flex-1 height-44'

const drawn = <Cell extends CrossCell>(cell: Cell) => {
  const own =
    typeof cell?.render === 'function' ? (cell.render as (cell: Cell) => ReactNode)(cell) : cell?.render
  return own ?? cell?.title
}

/** A grid with a header row and a header column, which stays while the rest scrolls sideways. */
export function CrossTable<Cell extends CrossCell>({
  crossHeader,
  crossHeaderStyle,
  columnHeaders,
  rowHeaders,
  data,
  onCellPress,
  style,
  ...props
}: CrossTableProps<Cell>) {
  const topHeight = `height-${crossHeader?.measuredHeight ?? 44}`
  return (
    <View {...props} style={css('row bg-white border-top-0.5 border-left-0.5 border-line-1', style)}>
      <View style="width-88">
        <View style={css(heading, line, topHeight, crossHeaderStyle)}>
          <Node style="text-2 text-12 text-center">{crossHeader?.title}</Node>
        </View>
        {rowHeaders?.map((header, row) => (
          <View key={row} style={css(heading, line, 'height-44')}>
            <Node style="text-12 text-center">{header?.title}</Node>
          </View>
        ))}
      </View>
      <ScrollArea horizontal style="flex-1" contentContainerStyle="grow-1">
        <View style="flex-1">
          <View style="row">
            {columnHeaders?.map((header, column) => (
              <View key={column} style={css(heading, line, cellSize, topHeight)}>
                <Node style="text-2 text-12 text-center">{header?.title}</Node>
              </View>
            ))}
          </View>
          {listOf(data)
            .filter(Array.isArray)
            .map((cells: Cell[], row) => (
              <View key={row} style="row">
                {cells.map((cell, column) => (
                  <PressBox
                    key={column}
                    onPress={onCellPress && (() => onCellPress(cell))}
                    style={css('row items-center justify-center ph-4', line, cellSize)}
                  >
                    <Node style="text-13 text-center">{drawn(cell)}</Node>
                  </PressBox>
                ))}
              </View>
            ))}
        </View>
      </ScrollArea>
    </View>
  )
}
