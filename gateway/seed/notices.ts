import { Collection, type Draft } from '../store'
import { inDays } from '../time'
import { machines } from './machines'
import { orders } from './orders'

export type NoticeKind = 'ENTER_NOTICE' | 'EXIT_NOTICE'

/** A notice goes from the first to the last, unless it is cancelled. */
const noticeStages = ['dispatch', 'outbound', 'transport', 'confirm', 'done'] as const
export type NoticeStage = (typeof noticeStages)[number] | 'cancelled'

/** Machines of an order that come onto a site or leave it. */
export type Notice = {
  id: string
  kind: NoticeKind
  orderId: string
  merchantId: string
  stage: NoticeStage
  machineIds: string[]
  /** When they are to come or to go. */
  time: string
  /** Each machine's day of delivery, where it differs from that. */
  deliveryDates: Record<string, string>
  /** 1 the platform's carriers, 2 the customer, 3 the merchant */
  logisticsMethod: number
  /** When the customer was last asked to confirm. */
  confirmationSentAt?: string
  /** The driver's work order knows of it. */
  driverTold?: boolean
}

export const notices = new Collection<Notice>(23001, (random) =>
  orders
    .filter(({ status }) => status === 'COMPLETED_SIGN' || status === 'END')
    .flatMap(({ id: orderId, merchantId, status }, index): Draft<Notice>[] => {
      const fleet = machines.filter((machine) => machine.merchantId === merchantId)
      const stage = noticeStages[index % noticeStages.length] ?? 'done'
      const machineIds = Array.from({ length: 1 + (index % 3) }, () => random.pick(fleet).id)
      const shared = { orderId, merchantId, machineIds: [...new Set(machineIds)], deliveryDates: {} }
      const logisticsMethod = random.pick([1, 1, 3, 2])
      const entry = { ...shared, logisticsMethod, kind: 'ENTER_NOTICE' as const }
      const exit = { ...shared, logisticsMethod, kind: 'EXIT_NOTICE' as const }
      if (status !== 'END' && index % 2) return [{ ...entry, stage, time: inDays(index % 5, 8) }]
      // Who leaves a site has come there before.
      return [
        { ...entry, stage: 'done', time: inDays(-30 - index, 8) },
        { ...exit, stage: status === 'END' ? 'done' : stage, time: inDays(index % 4, 14) },
      ]
    }),
)
