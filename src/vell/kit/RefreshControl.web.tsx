import { useRef, useState } from 'react'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import type { GestureResponderEvent, RefreshControlProps } from 'react-native'
import { css } from './css'
import { Away } from './overlays/away'
import { useLinger } from './overlays/useLinger'
import { useMotion } from './overlays/useMotion'
import { Spinner } from './Spinner'
import { View } from './View'
import type { ViewHandle } from './View'

const TRIGGER = 56

/** Whether everything scrollable under the finger stands at its top. */
function isAtTop({ target, currentTarget }: GestureResponderEvent) {
  const frame = currentTarget as unknown as Element
  for (let at = target as unknown as Element | null; at && at !== frame; at = at.parentElement) {
    if (at.scrollTop > 0) return false
  }
  return true
}

function Mark({ height }: { height: number }) {
  const view = useRef<ViewHandle>(null)
  useMotion(view, 'here')
  return (
    <View
      ref={view}
      pointerEvents="none"
      style={css('absolute top-0 left-0 right-0 items-center justify-center', { height })}
    >
      <View style={css('bg-white rounded-18 pa-8', { boxShadow: '0 2px 8px rgba(0,0,0,0.16)' })}>
        <Spinner width={20} />
      </View>
    </View>
  )
}

/**
 * Pulling down at the top of a scroll view loads anew: browsers have no control of their own for it. As on Android the
 * spinner hangs over the content, which stays where it is.
 */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  style,
  children,
}: RefreshControlProps & { children?: ReactNode }) {
  // A quick pull ends before it has been drawn.
  const pull = useRef<{ x: number; y: number; way: number }>(undefined)
  const [pulled, setPulled] = useState(0)
  const { shown: way, isLeaving } = useLinger((refreshing ? TRIGGER : pulled) || undefined)

  const begin = (event: GestureResponderEvent) => {
    const [touch] = event.nativeEvent.touches
    const isPull = enabled && !refreshing && touch && isAtTop(event)
    pull.current = isPull ? { x: touch.pageX, y: touch.pageY, way: 0 } : undefined
  }
  const move = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
    const [touch] = touches
    const { current } = pull
    if (!current || !touch) return
    const down = touch.pageY - current.y
    const isSideways = Math.abs(touch.pageX - current.x) > Math.abs(down)
    // A finger that first moves up or sideways scrolls or swipes: it starts no pull later on.
    if (!current.way && (down < 0 || isSideways)) pull.current = undefined
    else current.way = Math.max(0, Math.min(TRIGGER, down / 2))
    setPulled(current.way)
  }
  const letGo = () => {
    pull.current = undefined
    setPulled(0)
  }
  const end = () => {
    const isEnough = pull.current && pull.current.way >= TRIGGER
    letGo()
    if (isEnough) onRefresh?.()
  }

  return (
    <View
      style={css(StyleSheet.flatten(style), 'overflow-hidden')}
      onTouchStart={begin}
      onTouchMove={move}
      onTouchEnd={end}
      onTouchCancel={letGo}
    >
      {children}
      <Away value={isLeaving}>{way ? <Mark height={way} /> : null}</Away>
    </View>
  )
}
