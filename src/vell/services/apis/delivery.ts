import { request } from '@/services/request/endpoint'
import type { ClockReply, TransportWorkOrder, VerifiedMachine } from './types'

/** The driver's steps on a transport work order. */
export const delivery = {
  enter: {
    detail: request<TransportWorkOrder>('/tolmere/v1/transport/transport-work-order/detail-for-driver', 'get'),
    driverClock: request<ClockReply>('/tolmere/v1/transport/transport-work-order/driver-clock', 'post'),
    launch: request('/tolmere/v1/transport/transport-work-order/launch', 'post'),
    loadVerify: request<VerifiedMachine>('/tolmere/v1/transport/transport-work-order/load-verify', 'post'),
  },
}
