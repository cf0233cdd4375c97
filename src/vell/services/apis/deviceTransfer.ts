import { request } from '@/services/request/endpoint'
import type { Amount, DeviceTransfer, Id, Nothing, Paged, PageResult, SentTransfer, Trade, TransferAsset } from './types'

/** Moving machines between storage locations. */
export const deviceTransfer = {
  page: request<PageResult<DeviceTransfer>, Paged<Trade & { merchantId: Id }>>('/tolmere/v1/merchantapp/device/transfer/get-device-transfer-page', 'post', { writes: false }),
  devicePage: request<PageResult<TransferAsset>, Paged<Trade & { merchantId: Id; lat: Amount; lng: Amount }>>(
    '/tolmere/v1/merchantapp/device/transfer/get-transfer-device-page',
    'post',
    { writes: false },
  ),
  add: request<boolean, SentTransfer>('/tolmere/v1/merchantapp/device/transfer/add-device-transfer', 'post'),
  detail: request<DeviceTransfer, { id: Id }>('/tolmere/v1/merchantapp/device/transfer/detail', 'get'),
  getDistance: request<Amount, Nothing>('/tolmere/v1/merchantapp/device/transfer/get-distance', 'get'),
}
