import { push } from '@/services/context'
import { SCANNER_ROUTE } from '@/services/deviceSearch'
import type { DeviceSearchParams } from '@/services/deviceSearch'

export const LANDING_ROUTE = '/qr-code-scanner-landing'

export type ScanOptions = DeviceSearchParams & {
  /** Narrows down the machines that may be named by their own number. */
  extra?: object
  /** The parts of a number that was typed and led to no machine: the next try begins with them. */
  typed?: readonly string[]
}

/** Opens the scanner. It stays open when it has a machine: `onSuccess` says where to go on. */
export const scan = (options: ScanOptions = {}) => push(SCANNER_ROUTE, options)
