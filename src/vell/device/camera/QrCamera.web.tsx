import { CameraView } from 'expo-camera'
import { useEffect, useEffectEvent } from 'react'
import './barcodeDetector'
import type { QrCameraProps } from './types'

/** The window's event "scan" stands for a code held before the camera: new CustomEvent('scan', { detail: text }). */
export function QrCamera({ isReading, isTorchOn, onRead, style }: QrCameraProps) {
  const hear = useEffectEvent((event: Event) => {
    const text = (event as CustomEvent<unknown>).detail
    if (isReading && typeof text === 'string') onRead(text)
  })
  useEffect(() => {
    const listener = (event: Event) => hear(event)
    window.addEventListener('scan', listener)
    return () => window.removeEventListener('scan', listener)
  }, [])

  return (
    <CameraView
      style={style}
      facing="back"
      enableTorch={isTorchOn}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={isReading ? ({ data }) => onRead(data) : undefined}
    />
  )
}
