/*
 * Draws the square that a code is held in, with a glowing strip that runs down it once a second
 * while `isRunning` is true. The strip is 80 high and centered; in a full 240 square it rests at
 * 80 to 160, so moving it from -100 to 100 takes it from -20 to 180 at its upper edge. It thus
 * crosses both borders, and the frame's hidden overflow cuts off what sticks out.
 */
import { useId } from 'react'
import { Defs, LinearGradient, Rect, Stop, Svg } from '@/kit/svg'
import { Animator } from '@/kit/Animator'
import { css, styleVariables } from '@/kit/css'
import { IconScanArea } from '@/kit/icons/IconScanArea'
import { View } from '@/kit/View'

/**
 * The strip fades from clear at the top to its strongest at the bottom, which makes the lower edge
 * lead as it moves down.
 */
function Halo() {
  // The gradient is referred to by id, so each instance needs its own to avoid picking up
  // another's definition.
  const id = useId()
  return (
    <Svg width="100%" height={80}>
      <Defs>
        <LinearGradient id={`${id}halo`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={styleVariables.colorBrand2} stopOpacity={0} />
          <Stop offset="1" stopColor={styleVariables.colorBrand2} stopOpacity={0.6} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height={80} fill={`url(#${id}halo)`} />
    </Svg>
  )
}

/** Where the code is to be held. The halo runs through it while the camera reads. */
export const ScanFrame = ({ isRunning }: { isRunning: boolean }) => (
  <View
    style={css('height-240 shrink-1 items-center justify-center overflow-hidden rounded-12', {
      aspectRatio: 1,
    })}
  >
    <IconScanArea style={css('absolute text-white width-100% height-100%')} />
    {isRunning ? (
      <Animator
        autoStart
        loop
        duration={1000}
        style="width-216 height-80"
        animationStyle={(progress) => ({
          transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [-100, 100] }) }],
        })}
      >
        <Halo />
      </Animator>
    ) : null}
  </View>
)
