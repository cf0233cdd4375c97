import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, View } from 'react-native'
import type { GestureResponderEvent } from 'react-native'
import { columnWidth, css, unit } from '@/kit/css'
import { touchesOn } from '@/kit/touch/touchesOn'
import { dragsUpAndDown, tapSlack } from '@/kit/touch/touchStyles'
import { Text } from '@/kit/Text'
import { isBrowser, isIOS } from '@/phone/platform'
import { useWheelKeys } from './useWheelKeys'

type WheelProps = {
  label: string
  choices: number[]
  value: number
  textOf: (choice: number) => string
  onChange: (choice: number) => void
  /** The wheel's width, where others stand beside it. */
  room?: number
}

const rowsAround = 2 // in sight above and below the middle
const rowsDrawn = 5 // above and below, so that a turn shows no gap
const throwTime = 200 // milliseconds that a thrown wheel runs on

/** Long texts get smaller, down to a size that can still be read: two lines have to hold them. */
function fitting(text: string, largest: number, room: number) {
  const length = text.length || 1
  const fitted = Math.min(unit(largest), (columnWidth() - 32) / length, (1.8 * room - 16) / length)
  const fontSize = Math.max(unit(10), fitted)
  return { fontSize, lineHeight: fontSize * 1.1 }
}

const actions = [{ name: 'increment' }, { name: 'decrement' }]

/** One column that turns under finger, mouse and arrow keys and comes to rest on a choice. */
export function Wheel({ label, choices, value, textOf, onChange, room = columnWidth() }: WheelProps) {
  const rowHeight = unit(40)
  const last = choices.length - 1
  const index = Math.max(0, choices.indexOf(value))
  const frame = useRef<View>(null)
  const heading = useRef(index) // the row that it stands on or is turning to
  const held = useRef({ finger: '', at: 0, from: 0, y: 0, time: 0, speed: 0 })
  const [offset] = useState(() => new Animated.Value(index * rowHeight))
  const [middle, setMiddle] = useState(index)

  useEffect(() => {
    const id = offset.addListener((state) => setMiddle(Math.round(state.value / rowHeight)))
    return () => offset.removeListener(id)
  }, [offset, rowHeight])

  // Another wheel, or the limits, changed what this one stands on.
  useEffect(() => {
    if (heading.current === index) return
    heading.current = index
    offset.stopAnimation()
    offset.setValue(index * rowHeight)
  }, [index, offset, rowHeight])

  const turnTo = (row: number, isTapped = false) => {
    const target = Math.min(last, Math.max(0, row))
    const choice = choices[target]
    if (choice === undefined) return
    heading.current = target
    Animated.timing(offset, {
      toValue: target * rowHeight,
      duration: 200,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    }).start()
    // A tap on the row that counts already is a choice too.
    if (isTapped || choice !== value) onChange(choice)
  }
  const turnBy = (rows: number) => turnTo(heading.current + rows)
  useWheelKeys(frame, turnBy)

  const grab = (event: GestureResponderEvent) => {
    const { identifier: finger, pageY, timestamp } = touchesOn(event)[0] ?? event.nativeEvent
    offset.stopAnimation((at) => {
      held.current = { finger, at, from: pageY, y: pageY, time: timestamp, speed: 0 }
    })
  }
  /** Events name other fingers, too. */
  const ownTouch = ({ nativeEvent }: GestureResponderEvent) =>
    nativeEvent.changedTouches.find(({ identifier }) => identifier === held.current.finger)
  const follow = (event: GestureResponderEvent) => {
    const { at, from, y, time } = held.current
    const touch = ownTouch(event)
    if (!touch || touch.timestamp === time) return // phones tell of a move once for each finger
    const { pageY, timestamp } = touch
    const speed = (pageY - y) / Math.max(1, timestamp - time)
    held.current = { ...held.current, y: pageY, time: timestamp, speed }
    offset.setValue(Math.min((last + 0.5) * rowHeight, Math.max(-0.5 * rowHeight, at + from - pageY)))
  }
  const release = (event: GestureResponderEvent) => {
    const { at, from, y, time, speed } = held.current
    const touch = ownTouch(event) // none when another finger has left: phones let go of the wheel all the same
    if (touch && Math.abs(y - from) <= tapSlack)
      return turnTo(heading.current + Math.floor(touch.locationY / rowHeight) - rowsAround, true)
    const thrown = touch && touch.timestamp - time < 50 ? speed * throwTime : 0
    turnTo(Math.round((at + from - y - thrown) / rowHeight))
  }

  const first = Math.max(0, middle - rowsDrawn)
  return (
    <View
      ref={frame}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={grab}
      onResponderMove={follow}
      onResponderRelease={release}
      onResponderTerminate={() => turnTo(heading.current)}
      accessible
      tabIndex={0}
      // VoiceOver turns by a swipe what has the older role, and would offer the actions by their English names.
      {...(isIOS ? { accessibilityRole: 'adjustable' } : { role: 'slider', accessibilityActions: actions })}
      aria-label={label}
      // Android would read the number beside the text, and of a month one less.
      {...(isBrowser && {
        'aria-valuemin': choices[0],
        'aria-valuemax': choices[last],
        'aria-valuenow': value,
      })}
      aria-valuetext={textOf(value)}
      onAccessibilityAction={({ nativeEvent }) => turnBy(nativeEvent.actionName === 'increment' ? 1 : -1)}
      style={css('grow-1 hidden rounded-8', dragsUpAndDown, {
        flexBasis: textOf(value).length * 10, // a year is wider than a day
        flexShrink: 1,
        height: rowHeight * (2 * rowsAround + 1),
        cursor: 'pointer',
      })}
    >
      <Animated.View
        pointerEvents="none"
        style={{
          transform: [{ translateY: Animated.subtract(rowsAround * rowHeight, offset) }],
        }}
      >
        {choices.slice(first, middle + rowsDrawn + 1).map((choice, drawnIndex) => {
          const row = first + drawnIndex
          const away = Math.min(3, Math.abs(row - middle))
          return (
            <View
              key={choice}
              style={css('absolute left-0 right-0 items-center justify-center', {
                top: row * rowHeight,
                height: rowHeight,
              })}
            >
              <Text
                numberOfLines={2}
                style={css(away ? 'text-3' : 'text-500 text-1', 'text-center', {
                  ...fitting(textOf(choice), away ? 16 : 18, room),
                  opacity: 1 - away * 0.25,
                })}
              >
                {textOf(choice)}
              </Text>
            </View>
          )
        })}
      </Animated.View>
    </View>
  )
}
