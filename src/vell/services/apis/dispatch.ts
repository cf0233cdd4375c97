import { request } from '@/services/request/endpoint'

/** A carrier gives an order to a vehicle and a driver. */
export const dispatch = {
  enter: {
    detail: request('/tolmere/v1/transport/express-order/dispatcher-view-page/render', 'get'),
    dispatch: request('/tolmere/v1/transport/express-order/dispatch', 'post'),
    redispatch: request('/tolmere/v1/transport/express-order/re-dispatch', 'post'),
    getTransportWorkOrderCode: request('/tolmere/v1/transport/transport-work-order/code/get', 'get'),
    getVehicleType: request('/tolmere/v1/transport/transport-work-order/vehicle-type/all', 'get'),
    getVehiclePlate: request('/tolmere/v1/transport/transport-work-order/vehicle/list', 'get'),
    getDriver: request('/tolmere/v1/transport/transport-work-order/driver/list', 'get'),
  },
}
