import { request } from '@/services/request/endpoint'

/** Moving machines between storage locations. */
export const deviceTransfer = {
  page: request('/tolmere/v1/merchantapp/device/transfer/get-device-transfer-page', 'post'),
  devicePage: request('/tolmere/v1/merchantapp/device/transfer/get-transfer-device-page', 'post'),
  add: request('/tolmere/v1/merchantapp/device/transfer/add-device-transfer', 'post'),
  detail: request('/tolmere/v1/merchantapp/device/transfer/detail', 'get'),
  getDistance: request('/tolmere/v1/merchantapp/device/transfer/get-distance', 'get'),
}
