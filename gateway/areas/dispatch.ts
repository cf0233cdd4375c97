import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { kilometres } from '../kilometres'
import { accounts } from '../seed/accounts'
import { machines } from '../seed/machines'
import { models } from '../seed/models'
import { projects } from '../seed/projects'
import { warehouses } from '../seed/warehouses'

/** Who loads and unloads at the merchant's places. */
on(Apis.distribution.getContacts, (call) =>
  call.list(accounts).map(({ id, name, phone }) => ({
    userId: id,
    userName: name,
    contactsPhone: phone,
  })),
)

/** The machines that stand idle, the nearest to the site first. */
on(Apis.excavator.enter.getAvaitableDevices, (call) => {
  const site = call.find(projects, call.text('projectId'))?.place
  const skuId = call.text('skuId')
  const idle = call
    .list(machines)
    .filter(
      ({ status, modelId }) =>
        status === 'leaveUnused' && (!skuId || modelId === skuId || models.get(modelId).spuId === skuId),
    )
  const rows = idle.map((machine, index) => {
    const warehouse = warehouses.get(machine.warehouseId)
    const model = models.get(machine.modelId)
    return {
      ...machine.place,
      deviceInstanceId: machine.id,
      factoryNo: machine.factoryNo,
      qrcodeNo: machine.qrcodeNo,
      deviceNo: machine.selfNo,
      deviceName: model.name,
      deviceModel: model.machineType,
      skuId: model.id,
      skuName: model.name,
      warehouseId: warehouse.id,
      locationName: warehouse.name,
      coordination: index % 5 === 3,
      preDevice: index === 1,
      tags: machine.energy > 60 ? ['油量充足'] : [],
      distance: site && Number(kilometres(machine.place, site).toFixed(1)),
    }
  })
  return call.page(rows.toSorted((one, other) => (one.distance ?? 0) - (other.distance ?? 0)))
})
