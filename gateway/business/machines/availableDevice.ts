import type { Machine } from '../../records/machines'
import { models } from '../../records/models'
import type { Order } from '../../records/orders'
import { linesOf, wishesFor } from '../orders/agreement'
import { isHome, yardOf } from './yards'

/** A machine as an excavator merchant's dispatch names it, for an order where there is one. */
export function availableDevice(machine: Machine, order?: Order) {
  const model = models.get(machine.modelId)
  const yard = yardOf(machine)
  return {
    ...machine.place,
    deviceInstanceId: machine.id,
    factoryNo: machine.factoryNo,
    qrcodeNo: machine.qrcodeNo,
    deviceNo: machine.selfNo,
    deviceName: model.name,
    deviceModel: model.machineType,
    skuId: model.id,
    skuName: model.machineType,
    warehouseId: yard.id,
    locationName: isHome(machine) ? yard.name : undefined,
    coordination: machine.isLent ?? false,
    preDevice: order && linesOf(order).some((line) => wishesFor(order, line).preferred === machine.factoryNo),
  }
}
