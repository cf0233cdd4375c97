/*
 * Shows the slots of one leaving line and lets the user open or empty each of them. The slots
 * belong to the screen's list, so nothing is held here: `clear` sends a change up through
 * `setList`, and the new slots come back as `detail`. The card counts as done when the required
 * and the inspected numbers are equal, however many slots there are.
 */
import type { StylePart } from '@/kit/css'
import type { ExitCheckDevice, ExitCheckLine, HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { InspectionCard } from './InspectionCard'
import { InspectionRow } from './InspectionRow'
import type { InspectionMode } from './InspectionRow'

type Props = {
  detail?: ExitCheckLine | null
  /** The line's index in the screen's list. */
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

/** The machines of one type that are to leave a site: a slot for each, which scanning fills. */
export function DeviceCardExit({ detail, deviceIndex, setList, toDetail, style }: Props) {
  const { sellItemId, sellItemName: deviceName, requireCount, checkCount, list } = detail ?? {}
  const slots = listOf(list)

  // The slot is emptied, not removed, so the others keep their numbers: clearing index 1 of [a, b,
  // c] gives [a, {}, c]. Lines and slots are copied, and other lines stay the same objects.
  const clear = (index: number) =>
    setList((lines) =>
      lines.map((line, lineIndex) =>
        lineIndex === deviceIndex
          ? { ...line, list: listOf(line.list).map((held, at) => (at === index ? {} : held)) }
          : line,
      ),
    )
  // A slot calls its number `deviceNo`, the detail `deviceNumber`; `sellItemId` comes from the
  // line, as the slot's own is not read.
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
      {slots.map((machine, index) => (
        <InspectionRow
          key={index}
          index={index}
          machine={machine}
          isChecked={machine.status === 'CHECK'}
          checkResultErrNum={machine.exitCheckResultErrNum}
          isLast={index === slots.length - 1}
          onPress={(mode) => open(machine, mode)}
          onClear={() => clear(index)}
        />
      ))}
    </InspectionCard>
  )
}
