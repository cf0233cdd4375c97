import { request } from '@/services/request/endpoint'
import type { EditableContract, Id } from './types'

/** Lease contracts. */
export const contract = {
  detail: request('/tolmere/v1/merchantapp/contract/detail', 'get'),
  edit: request<unknown, { contractId: Id; devices: object[]; invoiceLimitDay: unknown; specialContents: unknown }>('/tolmere/v2/merchantapp/contract/edit', 'post'),
  preEditInfo: request<EditableContract, { contractId: Id }>('/tolmere/v2/merchantapp/contract/pre-edit', 'get'),
  offlineSign: request('/tolmere/v1/merchantapp/contract/start-offline-sign', 'post'),
  approvalProcess: request('/tolmere/v1/merchantapp/contract/offline-approval-process', 'get'),
  listDevices: request('/tolmere/v1/merchantapp/contract/list-devices', 'get'),
  preSignCheck: request('/tolmere/v1/merchantapp/contract/presign-check', 'get'),
  preEnterCheck: request('/tolmere/v1/merchantapp/order/valid-order-has-launch-enter', 'get'),
}
