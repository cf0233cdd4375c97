import { Apis } from '@/services/apis'
import type { Id } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { DispatchWorkOrder } from './vehicles'

export type CarOption = {
  id?: Id | null
  text?: string | null
  note?: string | null
  /** What the vehicle gets when it is chosen. */
  choice: DispatchWorkOrder
}

type CarStep = {
  title: string
  /** What was chosen in the steps before. */
  chosen: (vehicle: DispatchWorkOrder) => string
  load: (vehicle: DispatchWorkOrder) => Promise<CarOption[]>
  idOf: (vehicle: DispatchWorkOrder) => Id | null | undefined
}

const { getVehicleType, getVehiclePlate, getDriver } = Apis.dispatch.enter

export const carSteps: CarStep[] = [
  {
    title: '选择车型',
    chosen: () => '',
    load: async () =>
      listOf(await getVehicleType()).map(({ vehicleTypeId, vehicleType }) => ({
        id: vehicleTypeId,
        text: vehicleType,
        choice: { vehicleTypeId, vehicleType },
      })),
    idOf: ({ vehicleTypeId }) => vehicleTypeId,
  },
  {
    title: '选择车辆',
    chosen: ({ vehicleType }) => vehicleType ?? '',
    load: async ({ vehicleTypeId }) =>
      listOf((await getVehiclePlate({ vehicleTypeId }))?.vehicleInfoVOS).map(({ id, licensePlate }) => ({
        id,
        text: licensePlate,
        choice: { vehicleId: id, licensePlate },
      })),
    idOf: ({ vehicleId }) => vehicleId,
  },
  {
    title: '选择司机',
    chosen: ({ vehicleType, licensePlate }) => `${vehicleType ?? ''}、${licensePlate ?? ''}`,
    load: async () =>
      listOf((await getDriver())?.driverInfoSimpleVOS).map(({ driverId, name, phone }) => ({
        id: driverId,
        text: name,
        note: phone,
        choice: { driverId, driverName: name, driverPhone: phone },
      })),
    idOf: ({ driverId }) => driverId,
  },
]
