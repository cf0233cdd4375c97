import { request } from '@/services/request/endpoint'

/** The QR code or the self number of a machine. */
export const qrCode = {
  scan: request('/tolmere/v1/web/common/qrcode/scan-qrcode', 'get', { showLoading: true }),
  checkSelfNoEnable: request('/tolmere/v1/web/common/qrcode/check-exit-self-no-enable', 'get'),
  input: request('/tolmere/v1/web/common/qrcode/get-device-info-by-self-no', 'get'),
}
