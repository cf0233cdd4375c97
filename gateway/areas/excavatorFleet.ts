import { Apis } from '@/services/apis'
import { isInspected } from '../business/notices/noticeRecord'
import { on, type Call } from '../endpoints'
import { machines, type Machine } from '../records/machines'
import { notices } from '../records/notices'

/** What brings the machine to its order's site, or takes it away. */
const noticeOf = (call: Call, { id, orderId }: Machine) =>
  call
    .list(notices)
    .findLast(
      (notice) =>
        notice.orderId === orderId && notice.stage !== 'cancelled' && notice.machineIds.includes(id),
    )

/** What an excavator does or waits for, in the words of its merchant's device tab. */
function stateOf(call: Call, machine: Machine) {
  const notice = noticeOf(call, machine)
  switch (machine.status) {
    case 'leaveUnused':
      return machine.projectId ? 'schedulable' : 'leaveUnused'
    case 'inReady':
      return 'waitOperation'
    case 'readyDepart':
      return notice?.stage === 'outbound' ? 'waitExitWarehouse' : 'readyDepart'
    case 'waitExited':
      return notice && isInspected(notice, machine.id) ? 'schedulable' : 'waitRefundRent'
    case 'exited':
      return 'alreadyLeave'
    default:
      return machine.status
  }
}

const groups = {
  inWarehouse: ['leaveUnused', 'readyDepart', 'waitExitWarehouse', 'waitEnterWarehouse'],
  inTransit: ['depart', 'alreadyLeave'],
  underLease: ['delivered', 'inService', 'waitRefundRent', 'schedulable'],
}

on(Apis.device.count, (call) => {
  const warehouse = call.text('warehouseId')
  const states = call
    .list(machines)
    .filter(({ warehouseId }) => !warehouse || warehouseId === warehouse)
    .map((machine) => stateOf(call, machine))
  const counted = (names: string[]) => ({ count: states.filter((state) => names.includes(state)).length })
  const off = counted(['downShelvesCount', 'waitOperation'])
  return {
    ...Object.fromEntries([...new Set(states)].map((state) => [state, counted([state])])),
    ...Object.fromEntries(Object.entries(groups).map(([name, own]) => [name, counted(own)])),
    allCount: { count: states.length },
    operation: { count: states.length - off.count },
  }
})
