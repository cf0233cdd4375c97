import { useRef } from 'react'
import { Apis } from '@/services/apis'
import type { ScanResult } from '@/services/deviceSearch'
import { geolocation } from '@/services/geolocation'
import { isRecent } from '@/services/instant'
import { Loading } from '@/services/overlays'
import { useIsMounted } from '@/kit/hooks/useIsMounted'

const pause = 1000

type Options = {
  scene?: string
  onFound: (result: ScanResult) => void
  onFail: (error: unknown) => void
}

/** Asks the server for a code's machine: one question at a time, and no answer once the scanner is gone. */
export function useResolve({ scene = 'DEFAULT', onFound, onFail }: Options) {
  const last = useRef({ isBusy: false, time: -Infinity })
  const isMounted = useIsMounted()

  const ask = async (qrcodeContent: string, inputTypeEnum: 'SCAN' | 'INPUT') => {
    const place = await geolocation.current(true)
    const location = { latitude: place?.latitude, longitude: place?.longitude }
    const { latitude: lat, longitude: lng } = location
    const reply = await Apis.qrCode.scan({ qrcodeContent, lat, lng, scene, inputTypeEnum })
    return { ...reply, location, sourceComponent: 'SCANNER' as const }
  }

  const run = async (content: string, kind: 'SCAN' | 'INPUT') => {
    // Inside a hall a position takes its time: who doesn't want to wait may leave.
    const release = Loading.hold()
    const end = () => {
      last.current.isBusy = false
      release()
    }
    await ask(content, kind)
      .then((result) => isMounted() && onFound(result))
      .catch((error: unknown) => isMounted() && onFail(error))
      .finally(end)
  }

  /** False when it is too soon for another code. */
  return function resolve(content: string, kind: 'SCAN' | 'INPUT') {
    if (last.current.isBusy || isRecent(last.current.time, pause)) return false
    last.current = { isBusy: true, time: Date.now() }
    void run(content, kind)
    return true
  }
}
