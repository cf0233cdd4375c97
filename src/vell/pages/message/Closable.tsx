import { useRef, useState } from 'react'
import type { ReactNode } from 'react'
import { Animated } from 'react-native'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconClose } from '@/kit/icons/IconClose'

const FADE = 150
const COLLAPSE = 250

type Props = {
  /** Draws the content with the cross in it. */
  children: (cross: ReactNode) => ReactNode
  onClose: () => void
  onGone?: () => void
}

/** Content that a cross takes away: the cross fades, then the content folds up. */
export function Closable({ children, onClose, onGone }: Props) {
  const [progress] = useState(() => new Animated.Value(0))
  const [height, setHeight] = useState<number>()
  const measured = useRef(0)
  const isClosing = useRef(false)

  const close = () => {
    if (isClosing.current) return
    isClosing.current = true
    onClose()
    setHeight(measured.current)
    const run = (toValue: number, duration: number) =>
      Animated.timing(progress, { toValue, duration, useNativeDriver: false })
    Animated.sequence([run(1, FADE), run(2, COLLAPSE)]).start()
    // Also when the card has been scrolled out of sight meanwhile: its place in the list must go.
    setTimeout(() => {
      onGone?.()
      // In a list keyed by index the next row reuses this component.
      isClosing.current = false
      setHeight(undefined)
      progress.setValue(0)
    }, FADE + COLLAPSE)
  }

  const cross = (
    <Animated.View
      style={[
        css('absolute top-8 right-8'),
        { opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0], extrapolate: 'clamp' }) },
      ]}
    >
      <Button type="flat" aria-label="关闭" hitSlop={10} onPress={close} style="width-24 height-24">
        <IconClose width={16} height={16} style={css('text-3')} />
      </Button>
    </Animated.View>
  )
  const folding = height !== undefined && {
    overflow: 'hidden' as const,
    height: progress.interpolate({ inputRange: [0, 1, 2], outputRange: [height, height, 0] }),
    opacity: progress.interpolate({ inputRange: [0, 1, 2], outputRange: [1, 1, 0] }),
  }
  return (
    <Animated.View
      style={folding}
      onLayout={({ nativeEvent }) => {
        if (!isClosing.current) measured.current = nativeEvent.layout.height
      }}
    >
      {children(cross)}
    </Animated.View>
  )
}
