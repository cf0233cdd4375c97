import { push } from '@/services/context'
import { SCANNER_ROUTE } from '@/services/deviceSearch'
import type { DeviceSearchParams } from '@/services/deviceSearch'

export const LANDING_ROUTE = '/qr-code-scanner-landing'

/** `extra` narrows down the machines that may be named by their own number. */
export type ScanOptions = DeviceSearchParams & { extra?: object }

/** Opens the scanner. It stays open when it has a machine: `onSuccess` says where to go on. */
export const scan = (options: ScanOptions = {}) => push(SCANNER_ROUTE, options)
