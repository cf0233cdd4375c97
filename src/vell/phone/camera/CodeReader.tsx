import { CameraView } from 'expo-camera'
import type { QrCameraProps } from './types'

/** The rear camera with QR codes read from its picture. Ask for the camera permission before showing it. */
export const CodeReader = ({ isReading, isTorchOn, onRead, style }: QrCameraProps) => (
  <CameraView
    style={style}
    facing="back"
    enableTorch={isTorchOn}
    barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
    // Always there: with and without it the camera starts anew, and its torch goes out.
    onBarcodeScanned={({ data }) => isReading && onRead(data)}
  />
)
