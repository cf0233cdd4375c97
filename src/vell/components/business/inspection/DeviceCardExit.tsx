import type { StylePart } from '@/kit/css'
import type { ExitCheckDevice, ExitCheckLine, HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { InspectionCard } from './InspectionCard'
import { InspectionRow } from './InspectionRow'
import type { InspectionMode } from './InspectionRow'

type Props = {
  detail?: ExitCheckLine | null
  /** The line's place in the screen's list. */
  deviceIndex: number
  /** Changes that list. */
  setList: (change: (lines: ExitCheckLine[]) => ExitCheckLine[]) => void
  toDetail: (pressed: {
    device: { deviceNumber?: string | null; deviceInstanceId: HeldId; sellItemId: HeldId }
    deviceName?: string | null
    mode: InspectionMode
  }) => unknown
  style?: StylePart
}

/** The machines of one type that are to leave a site: so many places, which scanning fills. */
export function DeviceCardExit({ detail, deviceIndex, setList, toDetail, style }: Props) {
  const { sellItemId, sellItemName: deviceName, requireCount, checkCount, list } = detail ?? {}
  const places = listOf(list)

  const clear = (place: number) =>
    setList((lines) =>
      lines.map((line, index) =>
        index === deviceIndex
          ? { ...line, list: listOf(line.list).map((held, other) => (other === place ? {} : held)) }
          : line,
      ),
    )
  const open = ({ deviceNo: deviceNumber, deviceInstanceId }: ExitCheckDevice, mode: InspectionMode) =>
    toDetail({ device: { deviceNumber, deviceInstanceId, sellItemId }, deviceName, mode })

  return (
    <InspectionCard
      title={deviceName}
      total={numberOf(requireCount)}
      checked={checkCount}
      isDone={numberOf(requireCount) === numberOf(checkCount)}
      style={style}
    >
      {places.map((machine, index) => (
        <InspectionRow
          key={index}
          index={index}
          machine={machine}
          isChecked={machine.status === 'CHECK'}
          checkResultErrNum={machine.exitCheckResultErrNum}
          isLast={index === places.length - 1}
          onPress={(mode) => open(machine, mode)}
          onClear={() => clear(index)}
        />
      ))}
    </InspectionCard>
  )
}
