import type { HeldId, InboundDevice, InboundGroup, InboundTicket } from '@/services/apis/types'
import { ALREADY_ENTER_WAREHOUSE, PRE_ENTER_WAREHOUSE, WAIT_ENTER_WAREHOUSE } from '@/services/constants'
import { isSameId } from '@/services/isSameId'
import { numberOf } from '@/services/numberOf'
import { isRealId } from '../isRealId'

/** The ticket, in which every group has a list, if only an empty one. */
export type Ticket = Omit<InboundTicket, 'ticketRequireDeviceObj'> & { groups: Group[] }
export type Group = Omit<InboundGroup, 'list'> & { list: InboundDevice[] }

export const isInspected = ({ checkRecordId }: InboundDevice) => isRealId(checkRecordId)

export const isVerified = ({ ticketDeviceStatus }: InboundDevice) =>
  ticketDeviceStatus === ALREADY_ENTER_WAREHOUSE || ticketDeviceStatus === PRE_ENTER_WAREHOUSE

export const verifiedIn = ({ list }: Group) => list.filter(isVerified)

const isMarked = (device: InboundDevice) =>
  device.ticketDeviceStatus === PRE_ENTER_WAREHOUSE && !isInspected(device)

/**
 * A machine's status: the server's comes first, then its inspection. The marks kept on this phone count only for
 * machines that were marked by hand and that the server still waits for.
 */
export function statusOf(device: InboundDevice, marks: readonly InboundDevice[]) {
  const { ticketDeviceStatus, deviceInstanceId } = device
  if (ticketDeviceStatus === ALREADY_ENTER_WAREHOUSE) return ticketDeviceStatus
  if (isInspected(device)) return PRE_ENTER_WAREHOUSE
  const isKept = marks.some((mark) => isSameId(mark.deviceInstanceId, deviceInstanceId) && isMarked(mark))
  return isKept && ticketDeviceStatus === WAIT_ENTER_WAREHOUSE ? PRE_ENTER_WAREHOUSE : ticketDeviceStatus
}

export const unwanted = '当前要签收设备与需求不符，请换扫其它设备'

type Slot = { group: Group; device: InboundDevice }

/** The slot that waits for a machine of the named type, or why there is none. */
export function waitingSlot(
  { groups }: Ticket,
  sellItemId: HeldId,
  deviceInstanceId: HeldId,
): Slot | { refusal: string } {
  const own = groups.filter((group) => isSameId(group.sellItemId, sellItemId))
  if (own.some((group) => verifiedIn(group).length >= numberOf(group.requireCount))) {
    return { refusal: '该设备品类签收数量已达上限，请换扫其它设备' }
  }
  for (const group of own) {
    const device = group.list.find((row) => isSameId(row.deviceInstanceId, deviceInstanceId))
    if (device?.ticketDeviceStatus === WAIT_ENTER_WAREHOUSE) return { group, device }
    if (device?.ticketDeviceStatus === ALREADY_ENTER_WAREHOUSE) return { refusal: '该设备已入仓' }
  }
  return { refusal: unwanted }
}

/** The ticket with one machine's record changed. An empty record keeps its slot, so that the others keep their numbers. */
export const withDevice = (
  ticket: Ticket,
  sellItemId: HeldId,
  deviceInstanceId: HeldId,
  change: (device: InboundDevice) => InboundDevice,
): Ticket => ({
  ...ticket,
  groups: ticket.groups.map((group) =>
    isSameId(group.sellItemId, sellItemId)
      ? {
          ...group,
          list: group.list.map((device) =>
            isSameId(device.deviceInstanceId, deviceInstanceId) ? change(device) : device,
          ),
        }
      : group,
  ),
})

/** What the server gets to sign for: each group as it sent it, with the machines that are there. */
export const signedGroups = ({ groups }: Ticket) =>
  groups.map((group) => ({ ...group, deviceInstances: verifiedIn(group) }))

export const verifiedCount = ({ groups }: Ticket) => groups.flatMap(verifiedIn).length

/** Whether any machine is there that nobody has signed for yet. */
export const hasUnsigned = ({ groups }: Ticket) =>
  groups.some(({ list }) => list.some((device) => device.ticketDeviceStatus === PRE_ENTER_WAREHOUSE))

export const isAllVerified = ({ groups }: Ticket) => groups.every(({ list }) => list.every(isVerified))
