import { Apis } from '@/services/apis'
import { on, type Call } from '../endpoints'
import { notices, type NoticeStage } from '../seed/notices'

/** The one driver of the platform's lorries. */
const DRIVER = '刘大勇'

/** Drivers see their own transports, the store's staff those of the store, a carrier all. */
function transportsOf({ account: { name, role, merchantId } }: Call) {
  if (role === 'driver' && name !== DRIVER) return []
  return notices.filter(
    (notice) => notice.logisticsMethod === 1 && (!merchantId || merchantId === notice.merchantId),
  )
}

on(Apis.transport.statistics, (call) => {
  const transports = transportsOf(call)
  const count = (...stages: NoticeStage[]) => transports.filter(({ stage }) => stages.includes(stage)).length
  return {
    pendingTransportWorkOrderCount: count('outbound'),
    processingTransportWorkOrderCount: count('transport', 'confirm'),
    completedTransportWorkOrderCount: count('done'),
    unconfirmedTransportWorkOrderCount: 0,
    canceledTransportWorkOrderCount: count('cancelled'),
  }
})
