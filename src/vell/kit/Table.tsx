import { Fragment } from 'react'
import type { ReactNode } from 'react'
import { listOf } from '@/services/listOf'
import { columnWidth, css, unit } from './css'
import type { StylePart } from './css'
import { Node } from './Node'
import { ScrollArea } from './ScrollArea'
import { Separator } from './Separator'
import { Text } from './Text'
import { Touchable } from './Touchable'
import { View } from './View'
import type { ViewProps } from './View'

export type TableColumn<Row> = {
  title?: ReactNode
  /** A field of the row, or a function of it. */
  render?: keyof Row | ((row: Row, index: number) => ReactNode)
  /** Design units; columns without one share what is left. */
  width?: number | string
  align?: 'left' | 'center' | 'right'
}

export type TableProps<Row> = Omit<ViewProps, 'children'> & {
  columns: readonly (TableColumn<Row> | false | null | undefined)[]
  data?: readonly Row[] | null
  headerStyle?: StylePart
  headerCellStyle?: StylePart
  headerCellTextStyle?: StylePart
  rowStyle?: StylePart
  cellStyle?: StylePart
  cellTextStyle?: StylePart
  hideSeparator?: boolean
  onRowPress?: (row: Row) => void
  /** A note above the header. */
  headerTips?: ReactNode
  headerTipsStyle?: StylePart
}

const sides = { left: 'items-start', center: 'items-center', right: 'items-end' }

const cellBox = ({ width, align = 'left' }: TableColumn<never>) =>
  css('justify-center pv-10 ph-8', sides[align], width === undefined ? 'flex-1' : `flex-none width-${width}`)

export function Table<Row>({
  columns,
  data,
  headerStyle,
  headerCellStyle,
  headerCellTextStyle,
  rowStyle,
  cellStyle,
  cellTextStyle,
  hideSeparator,
  onRowPress,
  headerTips,
  headerTipsStyle,
  style,
  ...props
}: TableProps<Row>) {
  const shown = listOf(columns).filter((column) => column !== false)
  const total = shown.reduce((sum, { width }) => sum + (Number(width) || 0), 0)
  const isWide = unit(total) > columnWidth()

  const content = (row: Row, index: number, { render }: TableColumn<Row>) =>
    typeof render === 'function'
      ? render(row, index)
      : render === undefined
        ? null
        : (row[render] as ReactNode)

  const table = (
    <View style={isWide ? undefined : 'full-width'}>
      <View style={css('row bg-fill-1', headerStyle)}>
        {shown.map((column, index) => (
          <View key={index} style={css(cellBox(column), headerCellStyle)}>
            <Node style={css('text-2 text-12', headerCellTextStyle)}>{column.title}</Node>
          </View>
        ))}
      </View>
      {listOf(data).map((row, index) => {
        const Row = onRowPress ? Touchable : View
        return (
          <Fragment key={index}>
            {index && !hideSeparator ? <Separator /> : null}
            <Row style={css('row', rowStyle)} onPress={onRowPress && (() => onRowPress(row))}>
              {shown.map((column, columnIndex) => (
                <View key={columnIndex} style={css(cellBox(column), cellStyle)}>
                  <Node style={css('text-13', { textAlign: column.align }, cellTextStyle)}>
                    {content(row, index, column)}
                  </Node>
                </View>
              ))}
            </Row>
          </Fragment>
        )
      })}
    </View>
  )

  return (
    <View {...props} style={css('bg-white', style)}>
      {typeof headerTips === 'string' ? (
        <Text style={css('text-3 text-12 ph-8 pv-8', headerTipsStyle)}>{headerTips}</Text>
      ) : (
        headerTips
      )}
      {isWide ? <ScrollArea horizontal>{table}</ScrollArea> : table}
    </View>
  )
}
