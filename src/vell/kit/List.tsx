import { FlashList } from '@shopify/flash-list'
import type { FlashListRef } from '@shopify/flash-list'
import {
  createContext,
  Fragment,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import type { ComponentType, ReactNode, Ref } from 'react'
import { View as RowView } from 'react-native'
import type { Animated, ScrollViewProps, ViewProps } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { afterPaint } from '@/services/afterPaint'
import type { AppEvents } from '@/services/appEvents'
import { listOf } from '@/services/listOf'
import { css } from './css'
import type { StylePart } from './css'
import { EmptyStatus, PageStatus } from './ListStatus'
import { followedScroll } from './motion/followedScroll'
import { InsideScroll } from './shared/nesting'
import { usePageEnd } from './shared/pageEnd'
import { Slot } from './Slot'
import type { SlotContent } from './Slot'
import { RefreshControl } from './RefreshControl'
import { ScrollArea } from './ScrollArea'
import { useEvent, useEvents } from './hooks/useEvent'
import { RowsFreshness } from './hooks/useFreshness'
import { usePagedList } from './hooks/usePagedList'
import type { OnRequest } from './hooks/usePagedList'
import { Separator } from './Separator'
import { View } from './View'

export type ListHandle = {
  /** Asks for page 1 again. */
  refresh(): void
  /** Asks anew for what is in sight, for the rest when it is seen again, and stays at the same place. */
  reload(): void
  scrollToOffset(target: { offset: number; animated?: boolean }): void
  /** `viewPosition` 0.5 centres the row. */
  scrollToIndex(target: { index: number; viewPosition?: number; animated?: boolean }): void
}

type ScrollProps = Omit<
  ScrollViewProps,
  'style' | 'children' | 'horizontal' | 'contentContainerStyle' | 'ref'
>

/** What the list loads, and how. A list with `data` loads nothing. */
type Asking<Row, Query> =
  | {
      /** All that decides which rows come. The list starts at page 1 when its content changes, and only then. */
      query: NoInfer<Query>
      /** Loads one page of what `query` asks for; see `pagesOf`. */
      onRequest: OnRequest<Row, Query>
      /** The events that tell of changed rows: each has the list `reload`. */
      reloadOn?: readonly (keyof AppEvents)[]
      /**
       * For the home's tabs: loads anew when the user comes back to it after changing something, or after five minutes. A
       * function is also called then.
       */
      staysFresh?: boolean | (() => void)
      /** Hears after each page how many rows there are in all, by the answer in sight and no other. */
      onCount?: (count: number, page: number) => void
    }
  | {
      query?: undefined
      onRequest?: undefined
      reloadOn?: undefined
      staysFresh?: undefined
      onCount?: undefined
    }

export type ListProps<Row, Query = object> = ScrollProps &
  Asking<Row, Query> & {
    ref?: Ref<ListHandle>
    /** The rows, when the list does not load them itself. */
    data?: readonly Row[] | null
    renderItem: (row: { item: Row; index: number }) => ReactNode
    keyExtractor?: (item: Row, index: number) => string
    ItemSeparatorComponent?: ComponentType | null
    ListHeaderComponent?: SlotContent
    ListFooterComponent?: SlotContent
    ListFooterComponentStyle?: StylePart
    ListEmptyComponent?: SlotContent
    numColumns?: number
    columnWrapperStyle?: StylePart
    onEndReached?: () => void
    onRefresh?: () => void
    refreshing?: boolean
    /** Moves as the list is scrolled, for what has to keep up with it. */
    scrollOffset?: Animated.Value
    style?: StylePart
    contentContainerStyle?: StylePart
  }

/** How many points beyond the visible part rows are drawn, ready for scrolling. At first only the visible ones are drawn. */
const ahead = isBrowser ? 500 : 250

/** Whether the list still has a row with this index. */
const HasRow = createContext<(index: number) => boolean>(() => true)

/** Phones tell of a layout late, and FlashList throws when it hears of one for a row that is gone. */
function RowBox({ onLayout, ...props }: ViewProps & { index: number }) {
  const hasRow = useContext(HasRow)
  return <RowView {...props} onLayout={(event) => hasRow(props.index) && onLayout?.(event)} />
}

/** Rows side by side are drawn as one row. */
function inLines<Row>(rows: readonly Row[], columns: number): Row[][] {
  const lines: Row[][] = []
  for (let start = 0; start < rows.length; start += columns) lines.push(rows.slice(start, start + columns))
  return lines
}

/**
 * Makes repeated keys unique: of two rows with one key only the last would be drawn, with a gap for the other. Rows that
 * come or go above change none of them.
 */
function distinct(keys: string[]) {
  const times = new Map<string, number>()
  return keys.map((key) => {
    const time = (times.get(key) ?? 0) + 1
    times.set(key, time)
    return `${key} ${time}`
  })
}

/** The rows as they are drawn, and their keys. Memoized, since new lists would have every row drawn anew. */
function useLines<Row>(
  rows: readonly Row[],
  columns: number,
  keyExtractor?: (item: Row, index: number) => string,
) {
  'use memo'
  const lines = inLines(rows, columns)
  const keys = distinct(
    lines.map(([first], index) =>
      first !== undefined && keyExtractor ? keyExtractor(first, index * columns) : String(index),
    ),
  )
  return { lines, keyOf: (_: Row[], index: number) => keys[index] ?? String(index) }
}

/**
 * Rows of any number, given as `data` or loaded page by page. It fills its parent; with "max-height-…", with
 * `scrollEnabled` false or inside a `ScrollArea` it is as high as its rows and draws them all.
 */
export function List<Row, Query extends object = object>({
  ref,
  data,
  query,
  onRequest,
  reloadOn,
  staysFresh,
  onCount,
  renderItem,
  keyExtractor,
  ItemSeparatorComponent,
  ListHeaderComponent,
  ListFooterComponent,
  ListFooterComponentStyle,
  ListEmptyComponent,
  numColumns = 1,
  columnWrapperStyle,
  onEndReached,
  onRefresh,
  refreshing,
  scrollEnabled = true,
  scrollOffset,
  style,
  contentContainerStyle,
  ...props
}: ListProps<Row, Query>) {
  const list = useRef<FlashListRef<Row[]>>(null)
  const [hasRow] = useState(() => (index: number) => list.current?.getLayout(index) !== undefined)
  const isInsideScroll = useContext(InsideScroll)
  const content = usePageEnd(contentContainerStyle)
  const isBounded = css(style).maxHeight !== undefined
  const drawsAll = isInsideScroll || isBounded || !scrollEnabled
  const inSight = (): [number, number] => {
    if (drawsAll || !list.current) return [0, Infinity]
    const { startIndex, endIndex } = list.current.computeVisibleIndices()
    return [startIndex * numColumns, (endIndex + 1) * numColumns]
  }
  const pages = usePagedList(query, onRequest, {
    keyOf: keyExtractor && ((row) => keyExtractor(row, 0)),
    inSight,
    staysFresh,
    onCount,
  })
  useEvents(reloadOn, pages.reload)
  useEvent('change:records', pages.reload)
  const rows = onRequest ? pages.rows : listOf(data)
  const { lines, keyOf } = useLines(rows, numColumns, keyExtractor)
  const { answers, isRefreshing } = pages
  const [Scroll] = useState(() => scrollOffset && followedScroll(scrollOffset))
  const [drawsAhead, setDrawsAhead] = useState(false)
  const [isPulled, setIsPulled] = useState(false)
  if (isPulled && !isRefreshing) setIsPulled(false)

  useImperativeHandle(ref, () => ({
    refresh: pages.refresh,
    reload: pages.reload,
    scrollToOffset: (target) => list.current?.scrollToOffset(target),
    scrollToIndex: ({ index, ...target }) =>
      void list.current?.scrollToIndex({ ...target, index: Math.floor(index / numColumns) }),
  }))

  const toTop = useEffectEvent(() => list.current?.scrollToOffset({ offset: 0, animated: false }))
  useEffect(
    function startOtherRowsAtTheTop() {
      if (answers !== undefined) return () => toTop()
    },
    [answers],
  )

  const reachEnd = () => {
    pages.loadMore()
    onEndReached?.()
  }
  const pull = () => {
    setIsPulled(true)
    if (onRequest) pages.refresh()
    onRefresh?.()
  }

  const drawLine = (line: Row[], lineIndex: number) => {
    const cells = line.map((item, column) => (
      <Fragment key={column}>{renderItem({ item, index: lineIndex * numColumns + column })}</Fragment>
    ))
    return numColumns > 1 ? <View style={css('row', columnWrapperStyle)}>{cells}</View> : cells
  }

  const rowsFreshness = onRequest ? { freshness: pages.freshness, reload: pages.reload } : undefined
  const header = <Slot content={ListHeaderComponent} />
  const empty = onRequest ? (
    <EmptyStatus
      phase={isRefreshing ? 'idle' : pages.phase}
      shape={ItemSeparatorComponent === Separator ? 'rows' : 'cards'}
      empty={ListEmptyComponent}
      retry={pages.retry}
    />
  ) : (
    <Slot content={ListEmptyComponent} />
  )
  const footer = (
    <View style={ListFooterComponentStyle}>
      {onRequest && rows.length && !isRefreshing ? (
        <PageStatus {...pages} loadMore={drawsAll ? pages.loadMore : undefined} />
      ) : null}
      <Slot content={ListFooterComponent} />
    </View>
  )

  if (drawsAll) {
    const content = (
      <>
        {header}
        {lines.length ? null : empty}
        {lines.map((line, index) => (
          <Fragment key={keyOf(line, index)}>
            {index && ItemSeparatorComponent ? <ItemSeparatorComponent /> : null}
            {drawLine(line, index)}
          </Fragment>
        ))}
        {footer}
      </>
    )
    return (
      <RowsFreshness value={rowsFreshness}>
        {isBounded ? (
          <ScrollArea style={style} contentContainerStyle={contentContainerStyle}>
            {content}
          </ScrollArea>
        ) : (
          <View style={css(style, contentContainerStyle)}>{content}</View>
        )}
      </RowsFreshness>
    )
  }

  return (
    <InsideScroll value={true}>
      <HasRow value={hasRow}>
        <RowsFreshness value={rowsFreshness}>
          <FlashList
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            {...props}
            ref={list}
            renderScrollComponent={Scroll}
            data={lines}
            CellRendererComponent={RowBox}
            drawDistance={drawsAhead ? ahead : 0}
            onLoad={() => afterPaint(() => setDrawsAhead(true))}
            onCommitLayoutEffect={() => void pages.renew()}
            keyExtractor={keyOf}
            // The list reuses the box of one row for another. The key starts each row afresh, without the other
            // one's state, such as an opened text.
            // The separator stands above its row. Below the last row it would come with the next page, and make
            // the row grow by too little for the list to notice: the new rows would lie over it.
            renderItem={({ item, index }) => (
              <Fragment key={keyOf(item, index)}>
                {index && ItemSeparatorComponent ? <ItemSeparatorComponent /> : null}
                {drawLine(item, index)}
              </Fragment>
            )}
            ListHeaderComponent={header}
            ListEmptyComponent={empty}
            ListFooterComponent={footer}
            onEndReached={reachEnd}
            refreshControl={
              onRequest || onRefresh ? (
                <RefreshControl refreshing={refreshing ?? isPulled} onRefresh={pull} />
              ) : undefined
            }
            maintainVisibleContentPosition={{ disabled: true }}
            style={css(style)}
            contentContainerStyle={content}
          />
        </RowsFreshness>
      </HasRow>
    </InsideScroll>
  )
}
