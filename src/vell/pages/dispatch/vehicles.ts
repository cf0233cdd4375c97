import type { Amount, CarriedLine, CarrierOrder, DispatchedVehicle, Id, Sparse } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'

/** So many machines of an order's line on one vehicle. */
export type DispatchJob = Sparse<{
  /** The line's id. */
  deviceCustomerSpuId: Id
  dispatchNum: Amount
  deviceName: string
}>

/** One vehicle as the screen holds it; the work order's code tells it from the others. */
export type DispatchWorkOrder = Sparse<{
  transportWorkOrderCode: string
  /** Only on a vehicle that the server has dispatched before. */
  transportWorkOrderId: Id
  vehicleTypeId: Id
  vehicleType: string
  vehicleId: Id
  licensePlate: string
  driverId: Id
  driverName: string
  driverPhone: string
  storeName: string
  dispatchJobs: DispatchJob[]
}>

const jobsFor = (vehicle: DispatchWorkOrder, line: CarriedLine) =>
  listOf(vehicle.dispatchJobs).filter(({ deviceCustomerSpuId }) =>
    isSameId(deviceCustomerSpuId, line.deviceCustomerSellitemId),
  )

const countOf = (jobs: DispatchJob[]) => jobs.reduce((sum, { dispatchNum }) => sum + numberOf(dispatchNum), 0)

/** How many machines of a line have no vehicle yet; below 0 when more are planned than ordered. */
export const remainingOf = (line: CarriedLine, vehicles: DispatchWorkOrder[]) =>
  numberOf(line.num) - countOf(vehicles.flatMap((vehicle) => jobsFor(vehicle, line)))

export type JobRoom = {
  deviceCustomerSellitemId?: Id | null
  deviceName?: string | null
  /** The most that this vehicle may take. */
  maxNum: number
  /** Where the user starts from. */
  currentNum: number
}

/** How many machines of each line a vehicle may take. A new task starts with all that are left. */
export function roomFor(
  vehicle: DispatchWorkOrder,
  lines: CarriedLine[],
  vehicles: DispatchWorkOrder[],
): JobRoom[] {
  return lines.map((line) => {
    const { deviceCustomerSellitemId, deviceName } = line
    const own = jobsFor(vehicle, line)
    const maxNum = Math.max(0, remainingOf(line, vehicles) + countOf(own))
    const currentNum = own.length ? Math.min(countOf(own), maxNum) : maxNum
    return { deviceCustomerSellitemId, deviceName, maxNum, currentNum }
  })
}

export const isSameVehicle = (one: DispatchWorkOrder, other: DispatchWorkOrder) =>
  isSameId(one.transportWorkOrderCode, other.transportWorkOrderCode)

/** A vehicle that was dispatched before. It keeps every member of its record, since the server wants them all back. */
export function knownVehicle(vehicle: DispatchedVehicle): DispatchWorkOrder {
  const { vehicleInfo, driverInfo } = vehicle
  return {
    ...vehicle,
    ...vehicleInfo,
    driverId: driverInfo?.id,
    driverName: driverInfo?.name,
    driverPhone: driverInfo?.phone,
    dispatchJobs: listOf(vehicle.deviceCustomerSellItems).map((line) => ({
      ...line,
      dispatchNum: line.num,
      deviceCustomerSpuId: line.deviceCustomerSellitemId,
    })),
  }
}

/** The order may have changed since a draft was written: tasks for lines that it has no more would be sent unseen. */
export const withoutGoneLines = (vehicles: DispatchWorkOrder[], lines: CarriedLine[]) =>
  vehicles.map((vehicle) => ({
    ...vehicle,
    dispatchJobs: listOf(vehicle.dispatchJobs).filter(({ deviceCustomerSpuId }) =>
      lines.some(({ deviceCustomerSellitemId }) => isSameId(deviceCustomerSpuId, deviceCustomerSellitemId)),
    ),
  }))

const tasksOf = ({ dispatchJobs }: DispatchWorkOrder) =>
  listOf(dispatchJobs).filter(({ dispatchNum }) => numberOf(dispatchNum) > 0)

/** Why the vehicles cannot be sent yet. */
export function complaintAbout(vehicles: DispatchWorkOrder[], order: CarrierOrder) {
  if (!vehicles.length) return '请添加运输车辆及司机'
  if (vehicles.some((vehicle) => !tasksOf(vehicle).length)) return '还有车辆未分配任务'
  const odd = listOf(order.deviceCustomerSellItems).find((line) => remainingOf(line, vehicles))
  if (!odd) return undefined
  const left = remainingOf(odd, vehicles)
  return left > 0 ? '请分配任务' : `${odd.deviceName ?? '设备'}多分配了${-left}台，请重新分配`
}

/** The vehicles as the server wants them, without those that carry nothing. */
export const sentVehicles = (vehicles: DispatchWorkOrder[]) =>
  vehicles.flatMap(({ vehicleTypeId: _, ...vehicle }) => {
    const dispatchJobs = tasksOf(vehicle).map(({ deviceCustomerSpuId, dispatchNum }) => ({
      deviceCustomerSpuId,
      dispatchNum,
    }))
    return dispatchJobs.length ? [{ ...vehicle, dispatchJobs }] : []
  })
