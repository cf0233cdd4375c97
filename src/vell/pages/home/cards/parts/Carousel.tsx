import { useState } from 'react'
import type { ReactElement } from 'react'
import { Animated, type LayoutChangeEvent } from 'react-native'
import { css, unit } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { useIsFocused } from '@/kit/hooks/useFocus'
import { useInterval } from '@/kit/hooks/useInterval'
import { wantsLessMotion } from '@/kit/motion/lessMotion'
import { dragsSideways } from '@/kit/touch/touchStyles'
import { useDrag } from '@/kit/touch/useDrag'
import { View } from '@/kit/View'
import { placesOf } from './carouselPlaces'

const PAUSE = 5000
const TURN = 300

type Props = {
  pages: ReactElement[]
  /** Design units. */
  height: number
  /** Turns upwards by itself. Otherwise it turns sideways, also under the finger, and shows dots. */
  vertical?: boolean
  style?: StylePart
}

/** Pages that take turns in one place, round and round. */
export function Carousel({ pages, height, vertical = false, style }: Props) {
  const [{ current, turns }, setShown] = useState({ current: 0, turns: 0 })
  const [width, setWidth] = useState(0)
  const [turned] = useState(() => new Animated.Value(0))
  const isFocused = useIsFocused()
  const count = pages.length
  const shown = current < count ? current : 0
  const length = vertical ? unit(height) : width

  // `turns` never goes back to 0. That would move the pages in native code only: React, which tells whether a finger is
  // still on what it pressed, would look for them at their old places.
  const turn = (steps: 1 | -1 | 0) => {
    const toValue = turns + steps
    const finish = () => setShown({ current: (shown + steps + count) % count, turns: toValue })
    if (wantsLessMotion()) {
      turned.setValue(toValue)
      return finish()
    }
    Animated.timing(turned, { toValue, duration: TURN, useNativeDriver: true }).start(
      ({ finished }) => finished && steps && finish(),
    )
  }
  useInterval(() => turn(1), isFocused && count > 1 ? PAUSE : null)

  const panHandlers = useDrag({
    starts: ({ dx, dy }) => !vertical && count > 1 && Math.abs(dx) > 8 && Math.abs(dx) > Math.abs(dy),
    onMove: ({ dx }) => turned.setValue(turns + (width ? Math.max(-1, Math.min(1, -dx / width)) : 0)),
    onEnd: (gesture) => {
      const part = width && gesture ? -gesture.dx / width : 0
      turn(part > 0.2 ? 1 : part < -0.2 ? -1 : 0)
    },
  })

  const measure = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)
  return (
    <View
      {...(vertical ? undefined : panHandlers)}
      onLayout={measure}
      style={css('overflow-hidden', `height-${height}`, !vertical && dragsSideways, style)}
    >
      {pages.map((page, index) => {
        const isShown = index === shown
        const places = placesOf((index - shown + count) % count, count)
        const shift = turned.interpolate({
          inputRange: places.map(({ at }) => turns + at),
          outputRange: places.map(({ place }) => place * length),
        })
        return (
          <Animated.View
            key={page.key ?? index}
            aria-hidden={!isShown}
            style={[
              css('absolute top-0 left-0 right-0 bottom-0'),
              // Until the width is known all pages lie on one another, so only the shown one is visible.
              !isShown && !length && css('opacity-0'),
              { transform: [vertical ? { translateY: shift } : { translateX: shift }] },
            ]}
          >
            {page}
          </Animated.View>
        )
      })}
      {vertical || count < 2 ? null : (
        <View pointerEvents="none" style="absolute bottom-6 left-0 right-0 row justify-center gap-4">
          {pages.map((page, index) => (
            <View
              key={page.key ?? index}
              style={css('height-4 rounded-2 bg-white', index === shown ? 'width-12' : 'width-4 opacity-0.6')}
            />
          ))}
        </View>
      )}
    </View>
  )
}
