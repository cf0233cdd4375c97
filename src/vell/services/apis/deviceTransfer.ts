import { request } from '@/services/request/endpoint'
import type { Amount, DeviceTransfer, PageResult, TransferAsset } from './types'

/** Moving machines between storage locations. */
export const deviceTransfer = {
  page: request<PageResult<DeviceTransfer>>('/tolmere/v1/merchantapp/device/transfer/get-device-transfer-page', 'post'),
  devicePage: request<PageResult<TransferAsset>>('/tolmere/v1/merchantapp/device/transfer/get-transfer-device-page', 'post'),
  add: request('/tolmere/v1/merchantapp/device/transfer/add-device-transfer', 'post'),
  detail: request<DeviceTransfer>('/tolmere/v1/merchantapp/device/transfer/detail', 'get'),
  getDistance: request<Amount>('/tolmere/v1/merchantapp/device/transfer/get-distance', 'get'),
}
