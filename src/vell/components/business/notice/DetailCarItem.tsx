import { useEffect, useEffectEvent, useState } from 'react'
import type { RefObject } from 'react'
import { css, styleVariables, unit } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconCheck } from '@/kit/icons/IconCheck'
import { wantsLessMotion } from '@/kit/motion/lessMotion'
import { Radio } from '@/kit/Radio'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { NoticeVehicle } from '@/services/apis/types'
import { centred } from './centred'

const GAP = 12

type Props = Pick<NoticeVehicle, 'vehicleInfo' | 'transportWorkOrderCode' | 'status'> & {
  index: number
  /** The chosen vehicle's code. */
  value?: string | null
  onChange: (change: { value: unknown }) => void
  carlistRef: RefObject<ScrollAreaHandle | null>
  /** How much of the strip is in sight. */
  carlistContentOffsetWidth: number
  tabStyle?: StylePart
  /** The text in the corner; left out, a finished entry has "进场完成" there. */
  badge?: string
}

const endOf = (status?: string | null) => (status === 'FINISHED' ? '进场完成' : undefined)

/** One vehicle of a notice, to be chosen in a strip; the chosen one comes to its middle. */
export function DetailCarItem(props: Props) {
  const { vehicleInfo, transportWorkOrderCode, status, index, value, onChange, tabStyle } = props
  const { carlistRef, carlistContentOffsetWidth: stripWidth } = props
  const badge = props.badge ?? endOf(status)
  const isChosen = value === transportWorkOrderCode
  const [width, setWidth] = useState(0)

  const centre = () => {
    const x = Math.max(0, centred(index, width, unit(GAP), stripWidth))
    carlistRef.current?.scrollTo({ x, animated: !wantsLessMotion() })
  }
  const follow = useEffectEvent(centre)
  useEffect(() => {
    if (!isChosen) return
    const timer = setTimeout(() => follow(), 300) // once the strip has its size
    return () => clearTimeout(timer)
  }, [isChosen])

  return (
    <Radio
      value={value}
      trueValue={transportWorkOrderCode}
      style={{ marginRight: unit(GAP) }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onChange={(change) => {
        onChange(change)
        centre()
      }}
    >
      {() => (
        <View style="pb-6">
          <View
            style={css(
              'width-158 ph-12 pv-8 gap-2 rounded-8',
              isChosen ? 'bg-primary' : 'bg-white',
              tabStyle,
            )}
          >
            <Text
              style={css('text-18 text-500', isChosen ? 'text-white' : 'text-2')}
            >{`车辆${index + 1}`}</Text>
            <Text style={css('text-12', isChosen ? 'text-white' : 'text-2')}>
              {vehicleInfo?.licensePlate || '-'}
            </Text>
            {badge ? (
              <View style={styles.badge}>
                <IconCheck width={10} height={10} style={css('text-white')} />
                <Text style="text-10 text-white">{badge}</Text>
              </View>
            ) : null}
          </View>
          {isChosen ? <View style={styles.pointer} /> : null}
        </View>
      )}
    </Radio>
  )
}

const styles = css.create({
  badge: css(
    'absolute top-0 right-0 width-66 min-height-18 row items-center justify-center gap-2 rounded-top-right-8 rounded-bottom-left-8',
    { backgroundColor: `${styleVariables.color1}99` },
  ),
  pointer: css('absolute bottom-2 self-center width-8 height-8 bg-primary', {
    transform: [{ rotate: '45deg' }],
  }),
})
