import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { ReactElement, ReactNode } from 'react'
import { Animated } from 'react-native'
import type { LayoutChangeEvent } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { columnWidth, css } from './css'
import { glide } from './motion/glide'
import { isOnStrip, mayLeadBack } from './touch/strips'
import { dragsSideways, outOfReach, staysPut, tapSlack } from './touch/touchStyles'
import { useDrag } from './touch/useDrag'
import { View } from './View'

type Props = {
  /** The page that is shown. */
  index: number
  /** A finger has turned to another page, and let go. */
  onTurn: (index: number) => void
  children: readonly ReactElement[]
  /** Stands above the pages. `position` is the shown page's index, and a number between two while they move. */
  renderBar?: (position: Animated.AnimatedInterpolation<number>) => ReactNode
  swipeEnabled?: boolean
  /** Whether the pages also move when no finger has turned them. */
  animationEnabled?: boolean
  /** How many pages before and after the shown one are built ahead. */
  ahead?: number
}

/** Pages side by side, turned by a finger. Each is built when it first comes into sight. */
export function Pager({
  index,
  onTurn,
  children,
  renderBar,
  swipeEnabled = true,
  animationEnabled = true,
  ahead = 0,
}: Props) {
  const [width, setWidth] = useState(columnWidth)
  const [offset] = useState(() => new Animated.Value(index * width))
  /** While the pages move, the one that comes or goes beside the shown one; otherwise that itself. */
  const [beside, setBeside] = useState(index)
  /** Where the pages stand or glide to. */
  const target = useRef(index)
  const isStripTouched = useRef(false)

  /** Also for pages that stand there already: a phone looks for presses where they were at the last glide's end. */
  const glideTo = (next: number, room = width) => {
    target.current = next
    glide(offset, next * room).start(({ finished }) => finished && setBeside(next))
  }
  const follow = useEffectEvent(() => {
    if (target.current === index) return // a finger has turned to it, and it glides already
    const isGone = target.current >= children.length
    if (isGone || !animationEnabled) offset.setValue(index * width)
    glideTo(index)
  })
  useEffect(() => follow(), [index])

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (!layout.width || layout.width === width) return // what React hides has no width
    setWidth(layout.width)
    offset.setValue(index * layout.width)
    glideTo(index, layout.width)
  }

  const notePress = (press: Parameters<typeof isOnStrip>[0]) =>
    void (isStripTouched.current = isOnStrip(press))
  const neighbour = (dx: number) => Math.max(0, Math.min(children.length - 1, index - Math.sign(dx)))
  const panHandlers = useDrag({
    starts: ({ dx, dy, moveX }) =>
      swipeEnabled &&
      !isStripTouched.current &&
      // Also where no page follows: a phone would press the card under a finger that moves aside.
      Math.abs(dx) > Math.max(tapSlack, 2 * Math.abs(dy)) &&
      !mayLeadBack(moveX - dx, dx),
    onStart() {
      offset.stopAnimation()
      offset.extractOffset() // from now on the value is the finger's way, which begins where the pages are
    },
    onMove({ dx }) {
      setBeside(neighbour(dx))
      offset.setValue(neighbour(dx) === index ? 0 : -dx)
    },
    onEnd(gesture) {
      offset.flattenOffset()
      const { dx, vx } = gesture ?? { dx: 0, vx: 0 }
      // A quick finger need not go far. One that flicks back turns nothing.
      const isTurned = Math.abs(vx) > 0.15 ? vx * dx > 0 : Math.abs(dx) > width / 2
      const next = isTurned ? neighbour(dx) : index
      if (next !== index) {
        setBeside(index)
        onTurn(next)
      }
      glideTo(next) // last: with less motion it is there at once
    },
  })

  return (
    <View style={css('flex-1 overflow-hidden', staysPut)} onLayout={measure}>
      {renderBar?.(Animated.divide(offset, width))}
      <Animated.View
        {...panHandlers}
        onTouchStart={notePress}
        onPointerDown={isBrowser ? notePress : undefined} // a mouse touches nothing
        style={[
          css('flex-1 row', dragsSideways),
          { width: `${children.length * 100}%`, transform: [{ translateX: Animated.multiply(offset, -1) }] },
        ]}
      >
        {children.map((page, at) => (
          <View
            key={page.key}
            aria-hidden={at !== index}
            style={css('flex-1 overflow-hidden', at !== index && beside === index && outOfReach)}
          >
            <Lazy isNeeded={at === beside || Math.abs(at - index) <= ahead}>{page}</Lazy>
          </View>
        ))}
      </Animated.View>
    </View>
  )
}

/** Builds its content when that is first needed, and keeps it. */
function Lazy({ isNeeded, children }: { isNeeded: boolean; children: ReactNode }) {
  const [isBuilt, setIsBuilt] = useState(isNeeded)
  if (isNeeded && !isBuilt) setIsBuilt(true)
  return isBuilt ? children : null
}
