import { CameraView } from 'expo-camera'
import { useState } from 'react'
import { isIOS } from '../platform'
import type { QrCameraProps } from './types'

/** Some 1.8 times as large, so that people hold a code further off: a Pro iPhone sees nothing sharply within 15 cm. */
const nearness = 0.12

/** The rear camera with QR codes read from its picture. Ask for the camera permission before showing it. */
export function CodeReader({ isReading, isTorchOn = false, onRead, onFail, style }: QrCameraProps) {
  const [isRunning, setIsRunning] = useState(false)
  return (
    <CameraView
      style={style}
      facing="back"
      // An iPhone's camera puts out as it starts what was lit before.
      enableTorch={isTorchOn && isRunning}
      // Before it runs, an iPhone's camera forgets it.
      zoom={isIOS && isRunning ? nearness : 0}
      onCameraReady={() => setIsRunning(true)}
      onMountError={onFail}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      // Always there: with and without it the camera starts anew, and its torch goes out.
      onBarcodeScanned={({ data }) => isReading && onRead(data)}
    />
  )
}
