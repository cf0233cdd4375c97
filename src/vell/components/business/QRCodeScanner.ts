import { scan } from './scanner/scan'

export type { ScanOptions } from './scanner/scan'

/** `QRCodeScanner.scan({ scene, onSuccess })` opens the scanner, from screens and from elsewhere. */
export const QRCodeScanner = { scan }
