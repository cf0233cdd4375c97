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

const isSameType = (one: NoticeDeviceRequirement, other: NoticeDeviceRequirement) =>
  isSameId(one.customerSellItemId, other.customerSellItemId)

/**
 * Deals the picked machines out over the lines. The list keeps them by type only: of several lines of one type the
 * first is filled first, and the last one shows what is too much.
 */
export function fillLines(
  lines: readonly NoticeDeviceRequirement[],
  entries: readonly OutboundSpuEntry[],
): FilledLine[] {
  return lines.map((line, place) => {
    const picked = entries
      .filter(({ spuId }) => isSameId(spuId, line.customerSellItemId))
      .flatMap(({ deviceInstances }) => listOf(deviceInstances))
    const start = lines
      .slice(0, place)
      .filter((other) => isSameType(other, line))
      .reduce((sum, other) => sum + countOf(other), 0)
    const isLast = !lines.slice(place + 1).some((other) => isSameType(other, line))
    return { line, devices: picked.slice(start, isLast ? undefined : start + countOf(line)) }
  })
}

/** Every line has just the machines that it wants. */
export const isComplete = (filled: FilledLine[]) =>
  filled.every(({ line, devices }) => devices.length === countOf(line))

export const totalsOf = (filled: FilledLine[]) => ({
  total: filled.reduce((sum, { line }) => sum + countOf(line), 0),
  checked: filled.reduce((sum, { devices }) => sum + devices.length, 0),
})

const accepts = ({ spuMapping }: NoticeDeviceRequirement, modelId: HeldId) =>
  spuMapping?.selectSpuType === 1 ||
  listOf(spuMapping?.mappings).some(({ spuId }) => isSameId(spuId, modelId))

type Candidate = { deviceInstanceId: HeldId; spuId: HeldId; modelId: HeldId }

/** The line that a machine is for, or why it can't go out. `isAsked` when the customer has named other models. */
export function placeFor(filled: FilledLine[], { deviceInstanceId, spuId, modelId }: Candidate) {
  const own = filled.filter(({ line }) => isSameId(line.customerSellItemId, spuId))
  if (!own.length) return { refusal: refusals.unwanted }
  const isPicked = own.some(({ devices }) =>
    devices.some((device) => isSameId(device.deviceInstanceId, deviceInstanceId)),
  )
  if (isPicked) return { refusal: refusals.twice }
  const free = own.filter(({ line, devices }) => devices.length < countOf(line)).map(({ line }) => line)
  const line = free.find((candidate) => accepts(candidate, modelId)) ?? free[0]
  return line ? { line, isAsked: !accepts(line, modelId) } : { refusal: refusals.full }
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
