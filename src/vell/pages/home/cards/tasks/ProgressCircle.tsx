import { css, styleVariables } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import Svg, { Circle } from '@/kit/svg'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

const { colorDanger, colorSecondary, colorPrimary, colorLine1, colorWhite } = styleVariables

const colourOf = (percent: number) =>
  percent < 30 ? colorDanger : percent < 60 ? colorSecondary : colorPrimary

type Props = { percent: number; radius: number; style?: StylePart }

/** How much of something is done, as a ring that closes clockwise from the top. */
export function ProgressCircle({ percent, radius, style }: Props) {
  const length = 2 * Math.PI * radius
  const ring = { cx: 50, cy: 50, r: radius, strokeWidth: 10, strokeLinecap: 'round', fill: 'none' } as const
  return (
    <View style={css('items-center justify-center', style)}>
      <Svg viewBox="0 0 100 100" width="100%" height="100%" aria-hidden>
        <Circle {...ring} stroke={colorLine1} />
        <Circle cx={50} cy={50} r={40} fill={colorWhite} />
        {percent > 0 ? (
          <Circle
            {...ring}
            stroke={colourOf(percent)}
            strokeDasharray={[(length * percent) / 100, length]}
            transform="rotate(-90 50 50)"
          />
        ) : null}
      </Svg>
      <Text allowFontScaling={false} style="absolute text-14 text-600 text-din">
        {`${percent}%`}
      </Text>
    </View>
  )
}
