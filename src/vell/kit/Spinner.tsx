import { ActivityIndicator, View } from 'react-native'
import { isIOS } from '@/phone/platform'
import { css, styleVariables, unit } from './css'
import type { StylePart } from './css'

export type SpinnerProps = {
  width?: number | string
  height?: number | string
  /** A text colour tints it. */
  style?: StylePart
}

const largeOnIOS = 36
const smallOnIOS = 20

/** iOS draws two sizes only, the others are scaled from them. */
function iosSize(points: number) {
  const isLarge = points > smallOnIOS
  return {
    size: isLarge ? ('large' as const) : ('small' as const),
    style: { transform: [{ scale: points / (isLarge ? largeOnIOS : smallOnIOS) }] },
  }
}

export function Spinner({ width = 24, height = width, style }: SpinnerProps) {
  const { color = styleVariables.colorPrimary, ...box } = css(style)
  const points = unit(Math.min(Number(width), Number(height)))
  const sizing = isIOS ? iosSize(points) : { size: points }
  return (
    <View
      role="progressbar"
      aria-label="加载中"
      style={css(
        'items-center justify-center',
        { width: unit(Number(width)), height: unit(Number(height)) },
        box,
      )}
    >
      <ActivityIndicator color={color} {...sizing} />
    </View>
  )
}
