import { Apis } from '@/services/apis'
import { availableDevice } from '../business/machines/availableDevice'
import { on, type Call } from '../endpoints'
import { kilometres } from '../platform/kilometres'
import { accounts } from '../records/accounts'
import { machines, spuOf } from '../records/machines'
import { notices } from '../records/notices'
import { orders } from '../records/orders'
import { projects } from '../records/projects'

/** Who loads and unloads at the merchant's places. */
const colleagues = (call: Call) =>
  call.list(accounts).map(({ id, name, phone }) => ({
    userId: id,
    userName: name,
    contactsPhone: phone,
  }))
on(Apis.distribution.getContacts, colleagues)
on(Apis.excavator.enter.getLoadContacts, colleagues)
on(Apis.excavator.exit.getDeviceMaintainer, colleagues)

/** The machines that stand idle, the nearest to the site first. */
on(Apis.excavator.enter.getAvaitableDevices, (call) => {
  const site = call.find(projects, call.text('projectId'))?.place
  const skuId = call.text('skuId')
  const idle = call
    .list(machines)
    .filter(
      ({ id, status, modelId }) =>
        status === 'leaveUnused' && (!skuId || modelId === skuId || spuOf(id) === skuId),
    )
  const order = orders.find(call.find(notices, call.text('noticeId'))?.orderId)
  const rows = idle.map((machine) => ({
    ...availableDevice(machine, order),
    tags: machine.energy > 60 ? ['油量充足'] : [],
    distance: site && Number(kilometres(machine.place, site).toFixed(1)),
  }))
  return call.page(rows.toSorted((one, other) => (one.distance ?? 0) - (other.distance ?? 0)))
})
