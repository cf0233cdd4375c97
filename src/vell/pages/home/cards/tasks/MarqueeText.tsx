import { useEffect, useState } from 'react'
import { Animated, PixelRatio, ScrollView } from 'react-native'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { wantsLessMotion } from '@/kit/parts/lessMotion'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { marqueeRuns, type Run } from './marquee'

/** Between two passes. */
const REST = 1000

type Props = {
  children?: string | null
  style?: StylePart
  /** Of 1, a pass takes a millisecond for each pixel. */
  speed?: number
  /** Before each pass. */
  delay?: number
  /** The text runs out of its box altogether and comes in again from the other side. */
  consecutive?: boolean
}

/** One line, which moves sideways where it is longer than its box, so that all of it can be read. */
export function MarqueeText({ children, style, speed = 1, delay = 0, consecutive }: Props) {
  const [box, setBox] = useState(0)
  const [text, setText] = useState(0)
  const [offset] = useState(() => new Animated.Value(0))
  const isStill = wantsLessMotion()

  useEffect(() => {
    offset.setValue(0)
    const pixels = PixelRatio.getPixelSizeForLayoutSize(text)
    const runs = isStill ? undefined : marqueeRuns({ box, text, pixels, speed, consecutive })
    if (!runs) return
    let isOver = false
    const start = ({ from, to, duration }: Run) => {
      offset.setValue(from)
      const rest = consecutive ? 0 : REST
      Animated.sequence([
        Animated.timing(offset, {
          toValue: to,
          duration,
          delay,
          easing: (part) => part,
          useNativeDriver: true,
        }),
        Animated.delay(rest),
      ]).start(({ finished }) => finished && !isOver && start(runs.next))
    }
    start(runs.first)
    return () => {
      isOver = true
      offset.stopAnimation()
    }
  }, [box, text, children, offset, isStill, speed, delay, consecutive])

  // Who wants nothing to move reads it in as many lines as it takes.
  if (isStill) return <Text style={style}>{children}</Text>
  return (
    <View
      style={css('overflow-hidden', style)}
      onLayout={({ nativeEvent }) => setBox(nativeEvent.layout.width)}
    >
      <ScrollView
        horizontal
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={(width) => setText(width)}
      >
        <Animated.View style={{ transform: [{ translateX: offset }] }}>
          <Text allowFontScaling={false} numberOfLines={1} style={css(style, 'flex-none')}>
            {children}
          </Text>
        </Animated.View>
      </ScrollView>
    </View>
  )
}
