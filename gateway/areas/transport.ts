import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { transports, type Transport } from '../seed/transports'

on(Apis.transport.statistics, (call) => {
  const own = call.list(transports)
  const count = (...stages: Transport['stage'][]) => own.filter(({ stage }) => stages.includes(stage)).length
  return {
    pendingTransportWorkOrderCount: count('PENDING'),
    processingTransportWorkOrderCount: count(
      'ARRIVE_LOAD_CLOCKED',
      'ARRIVE_LOAD_LOADED',
      'ARRIVE_UNLOAD_CLOCKED',
    ),
    completedTransportWorkOrderCount: count('COMPLETED'),
    unconfirmedTransportWorkOrderCount: 0,
    canceledTransportWorkOrderCount: count('CANCEL'),
  }
})
