import { askOnce } from '@/kit/hooks/queries'
import { Apis } from '@/services/apis'
import type { HeldId, InboundDevice, InboundGroup } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { storage } from '@/services/storage'
import { statusOf } from './inboundRules'
import type { Group, Ticket } from './inboundRules'

const { getAllWaitEnterWarehouseDevices } = Apis.order.enterExitNotice

const keyOf = (noticeId: HeldId, sellItemId: HeldId) => `warehouse@${noticeId}sellItemId@${sellItemId}`

async function marksOf(noticeId: HeldId, sellItemId: HeldId): Promise<InboundDevice[]> {
  const list = await storage.getItem(keyOf(noticeId, sellItemId)).catch(() => undefined)
  return Array.isArray(list) ? list.filter(isRecord) : []
}

/** Keeps a group's marks on the phone: they outlive the screen and the app's run. */
export function keepMarks(noticeId: HeldId, { groups }: Ticket, sellItemId: HeldId) {
  const group = groups.find((row) => isSameId(row.sellItemId, sellItemId))
  if (group) storage.setItem(keyOf(noticeId, sellItemId), group.list)
}

/** What comes back for a notice, with what was marked on this phone. */
export async function loadTicket(noticeId: HeldId): Promise<Ticket> {
  const reply = await askOnce(getAllWaitEnterWarehouseDevices, { ticketId: noticeId })
  const { ticketRequireDeviceObj, ...ticket } = reply ?? {}
  const withMarks = async (group: InboundGroup): Promise<Group> => {
    const marks = await marksOf(noticeId, group.sellItemId)
    const list = listOf(group.list).map((device) => ({
      ...device,
      ticketDeviceStatus: statusOf(device, marks),
    }))
    return { ...group, list }
  }
  return { ...ticket, groups: await Promise.all(listOf(ticketRequireDeviceObj).map(withMarks)) }
}
