import { useRef, useState } from 'react'
import type { MouseEvent } from 'react'
import { Animated } from 'react-native'
import type { LayoutChangeEvent } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { css, styleVariables, unit } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconDoubleChevronRight } from '@/kit/icons/IconDoubleChevronRight'
import { dragsSideways } from '@/kit/touch/touchStyles'
import { useDrag } from '@/kit/touch/useDrag'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { showFailure } from '@/services/overlays'

type Props = {
  /** The action's name. */
  children?: string | null
  /** Until it has settled, the knob takes no other drag. */
  onComplete?: () => unknown
  disabled?: boolean
  /** The knob returns for another run; else one run ends it. */
  redo?: boolean
  style?: StylePart
}

const enough = 0.6
const timing = { useNativeDriver: !isBrowser }

/** False after a failure, which is shown: the user may try again. */
async function attempt(action?: () => unknown) {
  try {
    await action?.()
    return true
  } catch (error) {
    showFailure(error)
    return false
  }
}

/** Guards an action against a stray tap: it runs when the knob is let go beyond 60 % of the way. */
export function SlideToUnlock({ children, onComplete, disabled = false, redo = false, style }: Props) {
  const [offset] = useState(() => new Animated.Value(0))
  const [isSliding, setIsSliding] = useState(false)
  const track = useRef(0)
  const isLocked = useRef(false)

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    track.current = nativeEvent.layout.width - unit(32)
  }

  const complete = async () => {
    isLocked.current = true
    const end = track.current - unit(76)
    await new Promise<unknown>((onEnd) =>
      Animated.timing(offset, { toValue: end, duration: 300, ...timing }).start(onEnd),
    )
    const isDone = await attempt(onComplete)
    if (redo || !isDone) {
      offset.setValue(0)
      isLocked.current = false
    }
    setIsSliding(false)
  }
  const springBack = () =>
    // A new drag stops the spring, and the knob goes on looking held.
    Animated.spring(offset, { toValue: 0, ...timing }).start(
      ({ finished }) => finished && setIsSliding(false),
    )

  const canStart = () => !disabled && !isLocked.current
  /** Without a drag: by a key, or as screen readers press. */
  const press = () => {
    if (!canStart()) return
    setIsSliding(true)
    void complete()
  }
  // `detail` is 0 when a key or a screen reader clicks; a finger or a mouse has to drag.
  const pressable = isBrowser && { onClick: ({ detail }: MouseEvent) => detail || press() }

  const panHandlers = useDrag({
    starts: canStart,
    onStart: () => {
      offset.stopAnimation()
      setIsSliding(true)
    },
    onMove: ({ dx }) => offset.setValue(dx),
    onEnd: (gesture) => {
      if (gesture && gesture.dx / track.current > enough) void complete()
      else springBack()
    },
  })

  // White letters would vanish on the pale ground.
  const tint = disabled ? 'text-brand-2' : 'text-white'
  const word = css('text-20 text-600', tint)
  return (
    <View
      onLayout={measure}
      style={css('height-64 hidden justify-center rounded-8', disabled ? 'bg-brand-5' : 'bg-primary', style)}
    >
      <View style="row justify-center gap-15">
        <Text style={word}>右滑</Text>
        <Text style={word}>{children}</Text>
      </View>
      <Animated.View
        {...panHandlers}
        {...pressable}
        accessible
        role="button"
        aria-label={`右滑${children ?? ''}`}
        aria-disabled={disabled}
        accessibilityActions={[{ name: 'activate', label: children ?? '' }]}
        onAccessibilityAction={press}
        onAccessibilityTap={press} // an iPhone's VoiceOver reports its double tap here, not as an action
        style={[css('absolute left-32 pa-6', dragsSideways), { transform: [{ translateX: offset }] }]}
      >
        <View
          style={css(
            'width-64 height-52 rounded-4 items-center justify-center',
            isSliding && {
              backgroundColor: styleVariables.colorBrand3,
            },
          )}
        >
          <IconDoubleChevronRight width={28} height={28} style={tint} />
        </View>
      </Animated.View>
    </View>
  )
}
