import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { machines } from '../seed/machines'

/** The badges of the device tab: machines that wait to be made ready. */
on(Apis.reorganizedOrder.count, (call) => {
  const waiting = call.list(machines).filter(({ status }) => status === 'inReady').length
  return { deviceCount: waiting, waitProcessCount: waiting, repairCount: 0 }
})
