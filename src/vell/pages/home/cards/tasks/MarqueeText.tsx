import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react'
import type { Ref } from 'react'
import { Animated, PixelRatio, ScrollView } from 'react-native'
import { css } from '@/kit/css'
import { useIsFocused } from '@/kit/hooks/useFocus'
import { wantsLessMotion } from '@/kit/motion/lessMotion'
import { Text } from '@/kit/Text'
import type { TextProps } from '@/kit/Text'
import { View } from '@/kit/View'
import { marqueeRuns, type Run } from './marquee'

/** Between two passes. */
const REST = 1000

type MarqueeHandle = { start(): void; stop(): void }

type Options = {
  /** Moves when it first shows, and whenever the text changes. */
  marqueeOnStart?: boolean
  /** At 1, a pass takes a millisecond for each pixel. */
  speed?: number
  /** Goes on and on. */
  loop?: boolean
  /** Before each pass. */
  delay?: number
  /** The text runs out of its box altogether and comes in again from the other side. */
  consecutive?: boolean
}

type Props = Omit<TextProps, 'ref' | 'children'> &
  Options & {
    ref?: Ref<MarqueeHandle>
    children?: string | null
    /** Called when a text that moves only once has arrived. */
    onMarqueeComplete?: () => void
  }

/** One line, which moves sideways where it is longer than its box, so that all of it can be read. */
export function MarqueeText({
  ref,
  children,
  style,
  marqueeOnStart = true,
  speed = 1,
  loop = true,
  delay = 0,
  consecutive = false,
  onMarqueeComplete,
  ...props
}: Props) {
  const [options] = useState({ marqueeOnStart, speed, loop, delay, consecutive })
  const [asked, setAsked] = useState({ text: children, moves: options.marqueeOnStart })
  const [box, setBox] = useState(0)
  const [text, setText] = useState(0)
  const [offset] = useState(() => new Animated.Value(0))
  const isStill = wantsLessMotion()
  const isFocused = useIsFocused()
  const moves = !isStill && (asked.text === children ? asked.moves : options.marqueeOnStart)

  useImperativeHandle(ref, () => ({
    start: () => setAsked({ text: children, moves: true }),
    stop: () => setAsked({ text: children, moves: false }),
  }))
  const finish = useEffectEvent(() => {
    setAsked({ text: children, moves: false })
    onMarqueeComplete?.()
  })

  useEffect(() => {
    if (!isFocused) return // nobody sees it, but it would be drawn all the time
    offset.setValue(0)
    const pixels = PixelRatio.getPixelSizeForLayoutSize(text)
    const runs = moves ? marqueeRuns({ ...options, box, text, pixels }) : undefined
    if (!runs) return
    let isOver = false
    const start = ({ from, to, duration }: Run) => {
      offset.setValue(from)
      const pass = { toValue: to, duration, delay: options.delay, useNativeDriver: true }
      Animated.sequence([
        Animated.timing(offset, { ...pass, easing: (part) => part }),
        Animated.delay(options.loop && !options.consecutive ? REST : 0),
      ]).start(({ finished }) => {
        if (!finished || isOver) return
        if (options.loop) start(runs.next)
        else finish()
      })
    }
    start(runs.first)
    return () => {
      isOver = true
      offset.stopAnimation()
    }
  }, [box, text, children, offset, moves, options, isFocused])

  // For users who want less motion, the text stands still on as many lines as it needs.
  if (isStill) {
    return (
      <Text {...props} style={style}>
        {children}
      </Text>
    )
  }
  return (
    <View
      style={css('overflow-hidden', style)}
      onLayout={({ nativeEvent }) => setBox(nativeEvent.layout.width)}
    >
      <ScrollView
        horizontal
        scrollEnabled={false}
        scrollsToTop={false}
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={(width) => setText(width)}
      >
        <Animated.View style={{ transform: [{ translateX: offset }] }}>
          <Text allowFontScaling={false} {...props} numberOfLines={1} style={css(style, 'flex-none')}>
            {children}
          </Text>
        </Animated.View>
      </ScrollView>
    </View>
  )
}
