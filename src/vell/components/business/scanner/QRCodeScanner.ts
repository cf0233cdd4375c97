import { scan } from './scan'

export type { ScanOptions } from './scan'

/** `QRCodeScanner.scan({ scene, onSuccess })` opens the scanner, from screens and from elsewhere. */
export const QRCodeScanner = { scan }
