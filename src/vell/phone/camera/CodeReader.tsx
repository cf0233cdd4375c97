import { CameraView } from 'expo-camera'
import type { QrCameraProps } from './types'

/** The rear camera with QR codes read from its picture. Ask for the camera permission before showing it. */
export const CodeReader = ({ isReading, isTorchOn, onRead, style }: QrCameraProps) => (
  <CameraView
    style={style}
    facing="back"
    enableTorch={isTorchOn}
    barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
    onBarcodeScanned={isReading ? ({ data }) => onRead(data) : undefined}
  />
)
