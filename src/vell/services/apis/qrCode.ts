import { request } from '@/services/request/endpoint'
import type { Nothing, ScannedDevice } from './types'

/** The QR code or the self number of a machine. */
export const qrCode = {
  scan: request<ScannedDevice, { qrcodeContent: string; lat: number; lng: number; scene: string; inputTypeEnum: string }>('/tolmere/v1/web/common/qrcode/scan-qrcode', 'get', {
    showLoading: true,
  }),
  checkSelfNoEnable: request<boolean, Nothing>('/tolmere/v1/web/common/qrcode/check-exit-self-no-enable', 'get'),
  input: request<ScannedDevice, { selfNo: string; lat: number; lng: number; scene: string }>('/tolmere/v1/web/common/qrcode/get-device-info-by-self-no', 'get'),
}
