import { useEffect, useEffectEvent } from 'react'
import './barcodeDetector'
import { CodeReader } from './CodeReader'
import type { QrCameraProps } from './types'

/** The window's event "scan" stands for a code held before the camera: new CustomEvent('scan', { detail: text }). */
export function QrCamera(props: QrCameraProps) {
  const { isReading, onRead } = props
  const hear = useEffectEvent((event: Event) => {
    const text = (event as CustomEvent<unknown>).detail
    if (isReading && typeof text === 'string') onRead(text)
  })
  useEffect(() => {
    const listener = (event: Event) => hear(event)
    window.addEventListener('scan', listener)
    return () => window.removeEventListener('scan', listener)
  }, [])

  return <CodeReader {...props} />
}
