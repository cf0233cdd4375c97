import { request } from '@/services/request/endpoint'
import type { QrScan } from './types'

/** The QR code or the self number of a machine. */
export const qrCode = {
  scan: request<QrScan>('/tolmere/v1/web/common/qrcode/scan-qrcode', 'get', { showLoading: true }),
  checkSelfNoEnable: request<boolean>('/tolmere/v1/web/common/qrcode/check-exit-self-no-enable', 'get'),
  input: request<QrScan>('/tolmere/v1/web/common/qrcode/get-device-info-by-self-no', 'get'),
}
