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
      // An iPhone's camera switches the torch off as it starts.
      enableTorch={isTorchOn && isRunning}
      // An iPhone's camera forgets a zoom that was set before it runs.
      zoom={isIOS && isRunning ? nearness : 0}
      onCameraReady={() => setIsRunning(true)}
      onMountError={onFail}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      // Never undefined: the camera starts anew when a listener comes or goes, and the torch goes out.
      onBarcodeScanned={({ data }) => isReading && onRead(data)}
    />
  )
}
