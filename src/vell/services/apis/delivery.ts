import { request } from '@/services/request/endpoint'
import type { ClockReply, Departure, DriverClock, HeldId, Id, TransportWorkOrder, VerifiedMachine } from './types'

/** The driver's steps on a transport work order. */
export const delivery = {
  enter: {
    detail: request<TransportWorkOrder, { transportWorkOrderId: Id }>('/tolmere/v1/transport/transport-work-order/detail-for-driver', 'get'),
    driverClock: request<ClockReply, DriverClock>('/tolmere/v1/transport/transport-work-order/driver-clock', 'post'),
    launch: request<boolean, Departure>('/tolmere/v1/transport/transport-work-order/launch', 'post'),
    loadVerify: request<
      VerifiedMachine,
      { transportWorkOrderId: Id; noticeId: Id; noticeType: string; deviceInstanceId: Id; deviceCode: string; deviceCustomerSellitemIds: HeldId[] }
    >('/tolmere/v1/transport/transport-work-order/load-verify', 'post'),
  },
}
