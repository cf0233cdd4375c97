/*
 * Joins a machine with its model and yard into one flat record, in which the named fields override
 * any of the same name from the machine's place.
 */
import type { Machine } from '../seed/machines'
import { models } from '../seed/models'
import { yardOf } from './yards'

/** A machine as an excavator merchant's dispatch names it. */
export function availableDevice(machine: Machine) {
  // The model serves as the SKU, so `deviceName` and `skuName` are always equal.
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
    skuName: model.name,
    warehouseId: yard.id,
    locationName: yard.name,
  }
}
