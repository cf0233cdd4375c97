import type { CarriedLine, LoadedMachine, TransportWorkOrder, VerifiedMachine } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'

type Lines = TransportWorkOrder['deviceCustomerSellItems']

/** The machines that the driver has scanned onto the vehicle. */
export const loadedMachines = (lines: Lines): LoadedMachine[] =>
  listOf(lines).flatMap(({ deviceCustomerSellitemId, deviceInstances }) =>
    listOf(deviceInstances)
      .filter(({ loaded, deviceInstanceId }) => loaded && deviceInstanceId)
      .map((row) => ({ ...row, deviceCustomerSpuId: deviceCustomerSellitemId })),
  )

/** A line's slots, one for each machine: the server's own, or made of the machines chosen for the vehicle. */
function slotsOf({ deviceCustomerSellitemId, deviceInstances }: CarriedLine, detail: TransportWorkOrder) {
  const rows = listOf(deviceInstances)
  if (rows.length) return rows
  const chosen = listOf(detail.driverTransportWorkOrderDeviceList).find((entry) =>
    isSameId(entry.deviceCustomerSellitemId, deviceCustomerSellitemId),
  )
  return listOf(chosen?.serviceOrderDevice).map(({ customerSellItemId, deviceCode, ...machine }) => ({
    ...machine,
    deviceCustomerSpuId: customerSellItemId,
    deviceNumber: deviceCode,
    loaded: false,
  }))
}

/** Marks the slots of `scanned` machines as loaded; a machine without a slot takes the first empty one. */
function mark(slots: LoadedMachine[], scanned: LoadedMachine[]) {
  const rows = slots.map((row) => ({
    ...row,
    loaded:
      Boolean(row.loaded) ||
      scanned.some(({ deviceInstanceId }) => isSameId(deviceInstanceId, row.deviceInstanceId)),
  }))
  for (const machine of scanned) {
    if (rows.some(({ deviceInstanceId }) => isSameId(deviceInstanceId, machine.deviceInstanceId))) continue
    const free = rows.findIndex(({ deviceInstanceId }) => !deviceInstanceId)
    if (free >= 0) rows[free] = { ...machine, loaded: true }
  }
  return rows
}

/** The work order while its vehicle is loaded: a slot for each machine, and those scanned before are marked. */
export function withSlots(detail: TransportWorkOrder, scanned: LoadedMachine[]): TransportWorkOrder {
  // Without its lines nobody knows what has to be loaded.
  if (detail.stage !== 'ARRIVE_LOAD_CLOCKED' || !detail.deviceCustomerSellItems) return detail
  return {
    ...detail,
    deviceCustomerSellItems: listOf(detail.deviceCustomerSellItems).map((line) => ({
      ...line,
      deviceInstances: mark(
        slotsOf(line, detail),
        scanned.filter(({ deviceCustomerSpuId }) =>
          isSameId(deviceCustomerSpuId, line.deviceCustomerSellitemId),
        ),
      ),
    })),
  }
}

type Found = { lines: Lines; told?: string }

/** Puts a machine that the server has let through onto its line; `told` is why it changes nothing. */
export function load(lines: Lines, verified: VerifiedMachine, scanned: LoadedMachine = {}): Found {
  const { deviceCustomerSellitemId, deviceInstanceId, deviceCode } = verified
  const all = listOf(lines)
  const line = all.find((one) => isSameId(one.deviceCustomerSellitemId, deviceCustomerSellitemId))
  const rows = listOf(line?.deviceInstances)
  const known = rows.findIndex((row) => isSameId(row.deviceInstanceId, deviceInstanceId))
  if (line && rows.filter(({ loaded }) => loaded).length >= numberOf(line.num)) {
    return { lines, told: '该设备品类已装车完成，请换扫其他设备' }
  }
  if (rows[known]?.loaded) return { lines, told: '设备已添加' }
  const index = known >= 0 ? known : rows.findIndex((row) => !row.loaded && !row.deviceInstanceId)
  if (index < 0) return { lines, told: '该设备不在本车装车清单中' }
  const machine: LoadedMachine = {
    ...(known >= 0 ? rows[known] : scanned),
    deviceCustomerSpuId: deviceCustomerSellitemId,
    deviceInstanceId,
    deviceNumber: deviceCode,
    loaded: true,
  }
  return {
    lines: all.map((one) =>
      one === line
        ? { ...one, deviceInstances: rows.map((row, other) => (other === index ? machine : row)) }
        : one,
    ),
  }
}

/** Takes one machine of a line off the vehicle. */
export const unload = (lines: Lines, line: CarriedLine, index: number): CarriedLine[] =>
  listOf(lines).map((one) =>
    one === line
      ? {
          ...one,
          deviceInstances: listOf(one.deviceInstances).map((row, other) =>
            other === index ? { ...row, loaded: false } : row,
          ),
        }
      : one,
  )
