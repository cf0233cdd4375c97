import { request } from '@/services/request/endpoint'
import type { ScannedDevice } from './types'

/** The QR code or the self number of a machine. */
export const qrCode = {
  scan: request<ScannedDevice, { qrcodeContent: string; inputTypeEnum: string; scene: string; lat: number; lng: number }>('/tolmere/v1/web/common/qrcode/scan-qrcode', 'get', {
    showLoading: true,
  }),
  checkSelfNoEnable: request<boolean>('/tolmere/v1/web/common/qrcode/check-exit-self-no-enable', 'get'),
  input: request<ScannedDevice, { selfNo: string; scene: string; lat: number; lng: number }>('/tolmere/v1/web/common/qrcode/get-device-info-by-self-no', 'get'),
}
