import type { HeldId, NoticeDeviceRequirement, OutboundDevice, OutboundSpuEntry } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'

/** A wanted type of machine, with those that were picked for it. */
export type FilledLine = { line: NoticeDeviceRequirement; devices: OutboundDevice[] }

export const refusals = {
  unwanted: '当前待出库设备与需求不符，请换扫其它设备',
  twice: '该设备已出库',
  full: '该设备品类出库数量已达上限，请换扫其它设备',
}

export const countOf = ({ count }: NoticeDeviceRequirement) => numberOf(count)

const hasRoom = ({ line, devices }: FilledLine) => devices.length < countOf(line)

const isAnyModel = ({ spuMapping }: NoticeDeviceRequirement) => spuMapping?.selectSpuType === 1

const accepts = (line: NoticeDeviceRequirement, modelId: HeldId) =>
  isAnyModel(line) || listOf(line.spuMapping?.mappings).some(({ spuId }) => isSameId(spuId, modelId))

/** How many models a line takes. */
const choiceOf = ({ line }: FilledLine) =>
  isAnyModel(line) ? Number.MAX_VALUE : listOf(line.spuMapping?.mappings).length

/**
 * Shares the picked machines out over the lines of their type: first to lines that take the machine's model, those with
 * the fewest models before others, then to any with room. Machines that are too many go to the last line.
 */
export function fillLines(
  lines: readonly NoticeDeviceRequirement[],
  entries: readonly OutboundSpuEntry[],
): FilledLine[] {
  const filled = lines.map((line): FilledLine => ({ line, devices: [] }))
  for (const { spuId, deviceInstances } of entries) {
    const own = filled.filter(({ line }) => isSameId(line.customerSellItemId, spuId))
    const choosiest = [...own].sort((one, other) => choiceOf(one) - choiceOf(other))
    const others = listOf(deviceInstances).filter((device) => {
      const taker = choosiest.find((row) => hasRoom(row) && accepts(row.line, device.modelId))
      taker?.devices.push(device)
      return !taker
    })
    for (const device of others) (own.find(hasRoom) ?? own.at(-1))?.devices.push(device)
  }
  return filled
}

/** Every line has just the machines that it wants. */
export const isComplete = (filled: FilledLine[]) =>
  filled.every(({ line, devices }) => devices.length === countOf(line))

export const totalsOf = (filled: FilledLine[]) => ({
  total: filled.reduce((sum, { line }) => sum + countOf(line), 0),
  checked: filled.reduce((sum, { devices }) => sum + devices.length, 0),
})

type Candidate = { deviceInstanceId: HeldId; spuId: HeldId; modelId: HeldId }

/** The line that a machine is for, or why it can't go out. `isAsked` when the customer has named other models. */
export function lineFor(
  lines: readonly NoticeDeviceRequirement[],
  entries: readonly OutboundSpuEntry[],
  { deviceInstanceId, spuId, modelId }: Candidate,
) {
  const isHere = ({ devices }: FilledLine) =>
    devices.some((device) => isSameId(device.deviceInstanceId, deviceInstanceId))
  const own = fillLines(lines, entries).filter(({ line }) => isSameId(line.customerSellItemId, spuId))
  if (!own.length) return { refusal: refusals.unwanted }
  if (own.some(isHere)) return { refusal: refusals.twice }
  if (!own.some(hasRoom)) return { refusal: refusals.full }
  const { line } = fillLines(lines, withDevice(entries, spuId, { deviceInstanceId, modelId })).find(isHere)!
  return { line, isAsked: !accepts(line, modelId) }
}

export const withDevice = (
  entries: readonly OutboundSpuEntry[],
  spuId: HeldId,
  device: OutboundDevice,
): OutboundSpuEntry[] => {
  const entry = entries.find((row) => isSameId(row.spuId, spuId))
  if (!entry) return [...entries, { spuId, deviceInstances: [device] }]
  const changed = { ...entry, deviceInstances: [...listOf(entry.deviceInstances), device] }
  return entries.map((row) => (row === entry ? changed : row))
}

export const withoutDevice = (
  entries: readonly OutboundSpuEntry[],
  spuId: HeldId,
  deviceInstanceId: HeldId,
): OutboundSpuEntry[] =>
  entries.map((entry) =>
    isSameId(entry.spuId, spuId)
      ? {
          ...entry,
          deviceInstances: listOf(entry.deviceInstances).filter(
            (device) => !isSameId(device.deviceInstanceId, deviceInstanceId),
          ),
        }
      : entry,
  )

/** What the server gets of the whole list. */
export const deviceInfosOf = (entries: readonly OutboundSpuEntry[]) =>
  entries.map(({ spuId, deviceInstances }) => {
    const devices = listOf(deviceInstances)
    return {
      spuId,
      deviceInstanceInfos: devices.map(({ checkRecordId, deviceInstanceId }) => ({
        checkRecordId,
        deviceInstanceId,
      })),
      num: devices.length,
    }
  })
