import { arrivals } from './records/arrivals'
import { machines } from './records/machines'
import { notices } from './records/notices'
import { transports } from './records/transports'
import { startAnew } from './store'
import { takeBack } from './business/machines/warehouseMoves'

/** Resets all records to the seed, and puts each machine where its notices and vehicles have brought it by now. */
export function begin() {
  startAnew()
  for (const { noticeId, machineIds } of arrivals.all()) {
    const notice = notices.get(noticeId)
    if (notice.stage === 'confirm') for (const id of machineIds) takeBack(notice, id)
  }
  for (const { noticeId, machineIds, stage } of transports.all()) {
    const { kind, stage: reached } = notices.get(noticeId)
    if (kind !== 'ENTER_NOTICE' || reached !== 'transport' || stage !== 'ARRIVE_UNLOAD_CLOCKED') continue
    for (const id of machineIds) machines.update(machines.get(id), { status: 'delivered' })
  }
}
