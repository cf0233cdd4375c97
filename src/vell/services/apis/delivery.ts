import { request } from '@/services/request/endpoint'

/** The driver's steps on a transport work order. */
export const delivery = {
  enter: {
    detail: request('/tolmere/v1/transport/transport-work-order/detail-for-driver', 'get'),
    driverClock: request('/tolmere/v1/transport/transport-work-order/driver-clock', 'post'),
    launch: request('/tolmere/v1/transport/transport-work-order/launch', 'post'),
    loadVerify: request('/tolmere/v1/transport/transport-work-order/load-verify', 'post'),
  },
}
