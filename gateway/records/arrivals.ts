import { Collection, ofMerchant, type Key } from '../store'
import { staffOf } from './accounts'
import { notices } from './notices'

/** Machines of an exit that were signed for together when they were back in the warehouse. */
export type Arrival = {
  id: Key
  merchantId: Key
  noticeId: Key
  machineIds: Key[]
  signer: string
  time: string
}

export const arrivals = new Collection<Arrival>(68001, ofMerchant, () =>
  notices
    .all()
    .filter(({ kind, stage }) => kind === 'EXIT_NOTICE' && (stage === 'confirm' || stage === 'done'))
    .map(({ id: noticeId, merchantId, machineIds, time }) => ({
      merchantId,
      noticeId,
      machineIds,
      signer: staffOf(merchantId).find(({ role }) => role === 'warehouse')?.name ?? '',
      time,
    })),
)

export const arrivalsOf = (noticeId: Key) => arrivals.all().filter((arrival) => arrival.noticeId === noticeId)

export const hasArrived = (noticeId: Key, machineId: Key) =>
  arrivalsOf(noticeId).some(({ machineIds }) => machineIds.includes(machineId))
