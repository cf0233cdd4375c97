import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { ReactNode } from 'react'
import { Animated, View as BaseView } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { css } from './css'
import { useDrag } from './touch/useDrag'
import { Touchable } from './Touchable'

type Props<Item> = {
  data: readonly Item[]
  /** Tells the items apart and stays with them when they move. */
  keyExtractor: (item: Item, index: number) => string
  columns: number
  /** Side of a cell, in points. */
  cellSize: number
  renderItem: (item: Item, index: number) => ReactNode
  disabled?: boolean
  labelOf?: (item: Item, index: number) => string
  onItemPress?: (item: Item, index: number) => void
  onDragStart?: (item: Item) => void
  /** All items in their new order; also when the held one was let go where it lay. */
  onDragRelease?: (items: Item[]) => void
}

type Place = { x: number; y: number }
type Way = { dx: number; dy: number }
type Held = { key: string; from: number; to: number }

const timing = { duration: 150, useNativeDriver: !isBrowser }

function moved<Item>(items: readonly Item[], { from, to }: Held) {
  const [...next] = items
  next.splice(to, 0, ...next.splice(from, 1))
  return next
}

/** A browser would scroll the page under a held item, or drag the picture in it by itself. */
function useStillPage(isHeld: () => boolean) {
  const box = useRef<BaseView>(null)
  const stop = useEffectEvent((event: Event) => {
    const isPictureDrag = event.type === 'dragstart'
    if (isPictureDrag) event.stopPropagation() // keeps React Native from ending the press
    if (event.cancelable && (isPictureDrag || isHeld())) event.preventDefault()
  })
  useEffect(() => {
    const element = box.current as unknown as EventTarget | null
    if (!isBrowser || !element) return
    const listener = (event: Event) => stop(event)
    const types = ['touchmove', 'dragstart']
    types.forEach((type) => element.addEventListener(type, listener, { passive: false }))
    return () => types.forEach((type) => element.removeEventListener(type, listener))
  }, [])
  return box
}

/** Items in columns; a long press picks one up, and the others make room where it is held. */
export function DraggableGrid<Item>({
  data,
  keyExtractor,
  columns,
  cellSize,
  renderItem,
  disabled = false,
  labelOf,
  onItemPress,
  onDragStart,
  onDragRelease,
}: Props<Item>) {
  const [held, setHeld] = useState<Held>()
  // A quick drag ends before it has been drawn.
  const holding = useRef<Held>(undefined)
  const [dropped, setDropped] = useState<{ key: string; place: Place }>()
  const [finger] = useState(() => new Animated.ValueXY())
  const isDragging = useRef(false)
  const box = useStillPage(() => holding.current !== undefined)

  const placeOf = (index: number): Place => ({
    x: (index % columns) * cellSize,
    y: Math.floor(index / columns) * cellSize,
  })
  const cellAt = ({ x, y }: Place) => {
    const column = Math.max(0, Math.min(columns - 1, Math.round(x / cellSize)))
    const row = Math.max(0, Math.round(y / cellSize))
    return Math.min(data.length - 1, row * columns + column)
  }

  const hold = (next?: Held) => {
    holding.current = next
    setHeld(next)
  }
  /** Where the finger has carried the held item. */
  const carried = ({ from }: Held, { dx, dy }: Way) => {
    const { x, y } = placeOf(from)
    return { x: x + dx, y: y + dy }
  }

  const pickUp = (item: Item, index: number) => {
    finger.setValue({ x: 0, y: 0 })
    hold({ key: keyExtractor(item, index), from: index, to: index })
    onDragStart?.(item)
  }
  /** Without a way, as when the system breaks the drag off, all stays in its order. */
  const letGo = (way: Way = { dx: 0, dy: 0 }) => {
    isDragging.current = false
    const { current } = holding
    if (!current) return
    const place = carried(current, way)
    setDropped({ key: current.key, place })
    hold()
    onDragRelease?.(moved(data, { ...current, to: cellAt(place) }))
  }
  const panHandlers = useDrag({
    starts: () => holding.current !== undefined,
    onStart: () => void (isDragging.current = true),
    onMove(way) {
      const { current } = holding
      if (!current) return
      finger.setValue({ x: way.dx, y: way.dy })
      const to = cellAt(carried(current, way))
      if (to !== current.to) hold({ ...current, to })
    },
    onEnd: letGo,
  })
  const letGoUnmoved = useEffectEvent(() => {
    if (!isDragging.current) letGo()
  })
  const [releases, setReleases] = useState(0)
  useEffect(() => {
    if (releases) letGoUnmoved()
  }, [releases])

  const order = held ? moved([...data.keys()], held) : [...data.keys()]
  return (
    <BaseView
      ref={box}
      {...panHandlers}
      style={{ width: columns * cellSize, height: Math.ceil(data.length / columns) * cellSize }}
    >
      {data.map((item, index) => {
        const key = keyExtractor(item, index)
        const isHeld = held?.key === key
        return (
          <Cell
            key={key}
            place={placeOf(isHeld ? index : order.indexOf(index))}
            size={cellSize}
            finger={isHeld ? finger : undefined}
            dropped={dropped?.key === key ? dropped.place : undefined}
          >
            <Touchable
              aria-label={labelOf?.(item, index)}
              delayLongPress={300}
              onPress={() => onItemPress?.(item, index)}
              onLongPress={disabled ? undefined : () => pickUp(item, index)}
              // A press also ends when a drag takes the finger over: the effect tells the two apart a moment later.
              onPressOut={() => setReleases((count) => count + 1)}
            >
              {renderItem(item, index)}
            </Touchable>
          </Cell>
        )
      })}
    </BaseView>
  )
}

type CellProps = {
  place: Place
  size: number
  /** How far the finger has carried it. */
  finger?: Animated.ValueXY
  /** Where the finger has left it: from there it slides into its place. */
  dropped?: Place
  children: ReactNode
}

function Cell({ place: { x, y }, size, finger, dropped, children }: CellProps) {
  const [position] = useState(() => new Animated.ValueXY({ x, y }))
  const isHeld = finger !== undefined
  const lastDrop = useRef(dropped)
  const slide = useEffectEvent(() => {
    if (dropped && dropped !== lastDrop.current) position.setValue(dropped)
    lastDrop.current = dropped
    Animated.timing(position, { toValue: { x, y }, ...timing }).start()
  })
  useEffect(() => {
    if (!isHeld) slide()
  }, [x, y, isHeld])

  return (
    <Animated.View
      style={[
        css('absolute top-0 left-0', { width: size, height: size }, isHeld && 'z-9 opacity-0.9'),
        { transform: position.getTranslateTransform() },
      ]}
    >
      <Animated.View style={finger && { transform: [...finger.getTranslateTransform(), { scale: 1.06 }] }}>
        {children}
      </Animated.View>
    </Animated.View>
  )
}
