import { useEffect, useEffectEvent, useLayoutEffect } from 'react'
import './barcodeDetector'
import { CodeReader } from './CodeReader'
import type { QrCameraProps } from './types'

/** The camera's view stops what it shows as it goes, but no camera that comes later: who only looks in would leave it on. */
function useOwnStreams() {
  useLayoutEffect(() => {
    const { mediaDevices } = navigator
    const ask = mediaDevices.getUserMedia
    const asked: Promise<MediaStream>[] = []
    mediaDevices.getUserMedia = (wishes) => {
      const stream = ask.call(mediaDevices, wishes)
      asked.push(stream)
      return stream
    }
    return () => {
      mediaDevices.getUserMedia = ask
      const stop = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop())
      for (const stream of asked) stream.then(stop, () => undefined) // the view has told why there is none
    }
  }, [])
}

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

  useOwnStreams()
  return <CodeReader {...props} />
}
