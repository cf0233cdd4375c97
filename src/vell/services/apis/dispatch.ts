import { request } from '@/services/request/endpoint'
import type { CarrierOrder, Id, Nothing, Sparse, VehiclePlan } from './types'

/** A carrier gives an order to a vehicle and a driver. */
export const dispatch = {
  enter: {
    detail: request<CarrierOrder, { expressOrderId: Id }>('/tolmere/v1/transport/express-order/dispatcher-view-page/render', 'get'),
    dispatch: request<unknown, VehiclePlan>('/tolmere/v1/transport/express-order/dispatch', 'post'),
    redispatch: request<unknown, VehiclePlan>('/tolmere/v1/transport/express-order/re-dispatch', 'post'),
    getTransportWorkOrderCode: request<string, { noticeTicketType: string }>('/tolmere/v1/transport/transport-work-order/code/get', 'get'),
    getVehicleType: request<Sparse<{ vehicleTypeId: Id; vehicleType: string }>[], Nothing>('/tolmere/v1/transport/transport-work-order/vehicle-type/all', 'get'),
    getVehiclePlate: request<Sparse<{ vehicleInfoVOS: Sparse<{ id: Id; licensePlate: string }>[] }>, { vehicleTypeId: Id }>(
      '/tolmere/v1/transport/transport-work-order/vehicle/list',
      'get',
    ),
    getDriver: request<Sparse<{ driverInfoSimpleVOS: Sparse<{ driverId: Id; name: string; phone: string }>[] }>, Nothing>(
      '/tolmere/v1/transport/transport-work-order/driver/list',
      'get',
    ),
  },
}
