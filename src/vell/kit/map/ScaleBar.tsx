import { css } from '../css'
import { Text } from '../Text'
import { View } from '../View'
import { metresPerPoint, unproject } from './projection'
import type { Camera } from './projection'

const widest = 80

/** The longest round length that fits: 1, 2 or 5 and zeros. */
export function roundLength(longest: number) {
  const power = 10 ** Math.floor(Math.log10(longest))
  return ([5, 2].find((figure) => figure * power <= longest) ?? 1) * power
}

export function ScaleBar({ base }: { base: Camera }) {
  const scale = metresPerPoint(unproject(base).latitude, base.zoom)
  const length = roundLength(widest * scale)
  return (
    <View pointerEvents="none" style={styles.box}>
      <Text style="text-10 line-height-14 text-2">
        {length < 1000 ? `${length} 米` : `${length / 1000} 公里`}
      </Text>
      <View
        style={css('height-5 border-2 border-left-1 border-right-1 border-bottom-1', {
          width: length / scale,
          borderTopWidth: 0,
        })}
      />
    </View>
  )
}

const styles = css.create({
  box: css('absolute left-8 bottom-8 ph-4 pb-4 rounded-4', { backgroundColor: 'rgba(255, 255, 255, 0.7)' }),
})
