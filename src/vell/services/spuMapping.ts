import { Apis } from './apis'
import type { Id } from './apis/types'

type Confirmed = { deviceInstanceId: Id; enterNoticeTicketId?: Id | null; exitNoticeTicketId?: Id | null }
type Unconfirmed = { deviceInstanceId: Id; noticeTicketId: Id; customerSellItemIds: Id[] }

/** Finds the order line that a scanned machine serves; nothing when it serves none. */
export const spuMapping = {
  async getConfirmedDeviceData({ deviceInstanceId, enterNoticeTicketId, exitNoticeTicketId }: Confirmed) {
    const items = await Apis.common.spu.confirmedMapping({
      deviceInstanceIds: [deviceInstanceId],
      ...(enterNoticeTicketId && { enterNoticeTicketIds: [enterNoticeTicketId] }),
      ...(exitNoticeTicketId && { exitNoticeTicketIds: [exitNoticeTicketId] }),
    })
    return Array.isArray(items) ? items[0] : null
  },

  async getUnconfirmedDeviceData({ deviceInstanceId, ...query }: Unconfirmed) {
    const items = await Apis.common.spu.unconfirmedMapping({
      ...query,
      deviceInstanceIds: [deviceInstanceId],
    })
    return Array.isArray(items) ? items[0] : null
  },
}
