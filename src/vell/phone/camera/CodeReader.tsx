import { CameraView } from 'expo-camera'
import { useState } from 'react'
import type { QrCameraProps } from './types'

/** The rear camera with QR codes read from its picture. Ask for the camera permission before showing it. */
export function CodeReader({ isReading, isTorchOn = false, onRead, style }: QrCameraProps) {
  const [isRunning, setIsRunning] = useState(false)
  return (
    <CameraView
      style={style}
      facing="back"
      // An iPhone's camera puts out as it starts what was lit before.
      enableTorch={isTorchOn && isRunning}
      onCameraReady={() => setIsRunning(true)}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      // Always there: with and without it the camera starts anew, and its torch goes out.
      onBarcodeScanned={({ data }) => isReading && onRead(data)}
    />
  )
}
