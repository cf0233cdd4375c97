import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'

/** One delivery of an entry or an exit. */
export type Delivery = { isExit: boolean; noticeId: HeldId; deliveryTicketId: HeldId }

/** A store's notice as the server has it now. */
export const loadNotice = ({ isExit, noticeId }: Pick<Delivery, 'isExit' | 'noticeId'>) =>
  Apis.enter.notice[isExit ? 'exitDetail' : 'detail']({ noticeId })
