import { css } from '@/kit/css'
import { PinPicture } from '@/kit/map/PinPicture'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { ENGINE_MODE, labelOf, ONLINE_STATUS } from '@/services/constants'
import { formatLocateTime } from './locateTime'
import type { MachineState } from './scenes'

/** "在线 / 电量76%" and "光谷广场 | 5 分钟前". */
export function stateTexts({ onlineStatus, batteryLevel, engineMode, locateTime, poiName }: MachineState) {
  const status = labelOf(ONLINE_STATUS, onlineStatus) ?? labelOf(ONLINE_STATUS, 'UNKNOWN')
  const energy = engineMode === ENGINE_MODE.DIESEL.value ? '油量' : '电量'
  const hasLevel = batteryLevel != null && batteryLevel !== ''
  return {
    status: hasLevel ? `${status} / ${energy}${batteryLevel}%` : status,
    place: [poiName, formatLocateTime(locateTime)].filter(Boolean).join(' | '),
  }
}

/** A machine's pin, and what is known of the machine above it. */
export function MachinePin({ state }: { state?: MachineState | null }) {
  const texts = state && stateTexts(state)
  return (
    <View style="items-center">
      {texts ? (
        <>
          <View style={styles.bubble}>
            <Text style="text-18 text-500 text-1">{texts.status}</Text>
            {texts.place ? <Text style="text-12 text-3 mt-4">{texts.place}</Text> : null}
          </View>
          <View style={styles.pointer} />
        </>
      ) : null}
      <PinPicture width={48} height={48} />
    </View>
  )
}

const styles = css.create({
  bubble: css('bg-white rounded-8 ph-12 pv-8 max-width-280 border-0.5', {
    borderColor: '#F1F3F5',
    boxShadow: '0 2px 12px rgba(27, 30, 43, 0.16)',
  }),
  pointer: css({
    width: 0,
    height: 0,
    borderTopWidth: 8,
    borderLeftWidth: 8,
    borderRightWidth: 8,
    borderTopColor: '#FFFFFF',
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    marginBottom: 2,
  }),
})
