import type { ExitCheckDevice, ExitCheckLine, HeldId } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'

const missing = ({ requireCount, checkCount }: ExitCheckLine) => numberOf(requireCount) - numberOf(checkCount)

export const isComplete = (line: ExitCheckLine) => missing(line) === 0

/** Each line gets an empty slot for every machine that is still to be inspected. */
export const withSlots = (lines: (ExitCheckLine | null)[] | null): ExitCheckLine[] =>
  listOf(lines).map((line) => {
    const empty = Array.from({ length: Math.max(0, missing(line)) }, (): ExitCheckDevice => ({}))
    return { ...line, list: [...listOf(line.list), ...empty] }
  })

/**
 * Puts a scanned machine into its line's first empty slot, unless it has one already. A text says why it
 * gets none.
 */
export function fillSlot(
  lines: ExitCheckLine[],
  sellItemId: HeldId,
  machine: ExitCheckDevice,
): ExitCheckLine[] | string {
  const line = lines.find((row) => isSameId(row.sellItemId, sellItemId))
  if (!line) return '非本次要求退场设备'
  if (missing(line) <= 0) return '该型号设备已按要求完成验机，请换扫其它设备'
  const slots = listOf(line.list)
  const held = slots.find(({ deviceInstanceId }) => isSameId(deviceInstanceId, machine.deviceInstanceId))
  if (held) return held.status === 'CHECK' ? '该设备已验机完成' : lines
  const index = slots.findIndex(({ deviceInstanceId }) => !deviceInstanceId)
  if (index < 0) return '该型号设备已扫码完毕，存在未验机的设备，请完成验机'
  const filled = { ...machine, sellItemId, checking: true }
  return lines.map((row) =>
    row === line ? { ...row, list: slots.map((slot, at) => (at === index ? filled : slot)) } : row,
  )
}
