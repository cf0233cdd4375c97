import { useImperativeHandle, useRef } from 'react'
import type { ReactNode, Ref, RefObject } from 'react'
import { ScrollView } from 'react-native'
import type { ScrollViewProps, View as BaseView } from 'react-native'
import { isIOS } from '@/phone/platform'
import { css } from './css'
import type { StylePart } from './css'
import { measure } from './shared/measure'
import type { Layout } from './shared/measure'
import { InsideScroll } from './shared/nesting'
import { usePageEnd } from './shared/pageEnd'
import { stripTouches } from './touch/strips'
import { useFieldInSight } from './typing/useFieldInSight'
import { Text } from './Text'
import { Touchable } from './Touchable'
import { View } from './View'

type Offset = { x: number; y: number }
/** React Native's types leave out `getInnerViewRef`, the view that holds the content. */
type Scroller = ScrollView & { getInnerViewRef(): BaseView | null }

export type ScrollAreaHandle = {
  scrollTo(target: { x?: number; y?: number; animated?: boolean }): void
  scrollToEnd(options?: { animated?: boolean }): void
  /** Scrolls until a view inside the area is in sight; `getScrollPosition` may name the offset itself. */
  scrollIntoView(
    target: BaseView | null,
    options?: {
      /** The target's layout is told from the area's top left corner as it shows now. */
      getScrollPosition?: (area: Layout, target: Layout, offset: Offset) => Offset
    },
  ): Promise<void>
}

export type Locator = { label: string; ref: RefObject<BaseView | null>; offset?: number }

export type ScrollAreaProps = Omit<ScrollViewProps, 'style' | 'contentContainerStyle' | 'ref'> & {
  ref?: Ref<ScrollAreaHandle>
  style?: StylePart
  contentContainerStyle?: StylePart
  children?: ReactNode
  /** A bar of labels over the content; each scrolls to its view. */
  locators?: readonly Locator[]
  locatorsStyle?: StylePart
}

const margin = 16

/** The least move that brings the target into sight. */
function nearest(area: Layout, target: Layout, offset: Offset): Offset {
  const move = (start: number, size: number, room: number) =>
    start < margin ? start - margin : Math.max(0, Math.min(start - margin, start + size + margin - room))
  return {
    x: offset.x + move(target.x, target.width, area.width),
    y: offset.y + move(target.y, target.height, area.height),
  }
}

export function ScrollArea({
  ref,
  style,
  contentContainerStyle,
  children,
  locators,
  locatorsStyle,
  horizontal,
  ...props
}: ScrollAreaProps) {
  const scroller = useRef<Scroller>(null)
  const content = usePageEnd(contentContainerStyle)

  const scrollIntoView: ScrollAreaHandle['scrollIntoView'] = async (
    target,
    { getScrollPosition = nearest } = {},
  ) => {
    const { current } = scroller
    // The content's position tells how far it is scrolled: the scroll event may come after the target is measured.
    const [area, view, rows] = await Promise.all(
      [current?.getNativeScrollRef(), target, current?.getInnerViewRef()].map(measure),
    )
    if (!area || !view || !rows) return
    const seen = { ...view, x: view.x - area.x, y: view.y - area.y }
    const { x, y } = getScrollPosition(area, seen, { x: area.x - rows.x, y: area.y - rows.y })
    current?.scrollTo({
      // An iPhone would scroll beyond the end.
      x: horizontal ? Math.max(0, Math.min(x, rows.width - area.width)) : 0,
      y: horizontal ? 0 : Math.max(0, y),
    })
  }

  useFieldInSight(scroller, (field) => scrollIntoView(field))

  useImperativeHandle(ref, () => ({
    scrollTo: (target) => scroller.current?.scrollTo(target),
    scrollToEnd: (options) => scroller.current?.scrollToEnd(options),
    scrollIntoView,
  }))

  const isWrapped = Boolean(locators?.length)
  const area = (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      // An iPhone's keyboards have no key that closes them: pulling them down does, as elsewhere there.
      keyboardDismissMode={isIOS && !horizontal ? 'interactive' : 'none'}
      // A tap on an iPhone's status bar scrolls to the top only where a single scroll view on the screen allows it.
      scrollsToTop={!horizontal}
      scrollEventThrottle={16}
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      {...(horizontal && stripTouches)}
      {...props}
      ref={scroller}
      horizontal={horizontal}
      style={css(horizontal && 'flex-none', !isWrapped && style)}
      contentContainerStyle={horizontal ? css(contentContainerStyle) : content}
    >
      {horizontal ? children : <InsideScroll value={true}>{children}</InsideScroll>}
    </ScrollView>
  )
  if (!isWrapped) return area

  const goTo = ({ ref: target, offset: shift = 0 }: Locator) =>
    scrollIntoView(target.current, {
      getScrollPosition: (_, { y }, { y: scrolled }) => ({ x: 0, y: scrolled + y + shift }),
    })
  return (
    <View style={css('flex-1', style)}>
      <View style={css('row bg-white border-bottom-0.5 border-line-1', locatorsStyle)}>
        {locators?.map((locator) => (
          <Touchable
            key={locator.label}
            style="flex-auto ph-2 min-height-44 items-center justify-center"
            onPress={() => goTo(locator)}
          >
            <Text style="text-2">{locator.label}</Text>
          </Touchable>
        ))}
      </View>
      {area}
    </View>
  )
}
