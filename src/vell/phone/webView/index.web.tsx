import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { coverFrameEntries } from '../backButton/index.web'
import type { WebViewProps } from './types'

export type * from './types'

/** Everything that a page wants, except taking the place of the app. */
const allowed = [
  'allow-scripts',
  'allow-same-origin',
  'allow-forms',
  'allow-modals',
  'allow-popups',
  'allow-popups-to-escape-sandbox',
  'allow-downloads',
].join(' ')

const uses = {
  none: 'autoplay; fullscreen',
  own: 'autoplay; fullscreen; camera; microphone',
  all: 'autoplay; fullscreen; camera *; microphone *',
}

const NOT_CONNECTED = -1009
const NOT_REACHED = -6

/** Frames don't tell that their page failed to load, so its server is asked whether it is there. */
async function isReached(address: string, signal: AbortSignal) {
  try {
    await fetch(address, { method: 'HEAD', mode: 'no-cors', credentials: 'omit', signal })
    return true
  } catch {
    return signal.aborted
  }
}

/** Shows a web page in a frame of its own. The browser's Back button leads through the frame's pages first. */
export function WebView({
  ref,
  address,
  lendsCamera,
  onMessage,
  onLoadStart,
  onLoadEnd,
  onLoadFailure,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  /** A page may ask, and wants its answer, before all of it has loaded. */
  const isThere = useRef(false)
  const [load, setLoad] = useState(0)

  useImperativeHandle(ref, () => ({
    post(text, origin) {
      if (isThere.current) frame.current?.contentWindow?.postMessage(text, origin)
    },
    goBack: () => false,
    reload: () => setLoad((count) => count + 1),
  }))

  // Frames within the page, and other windows, have no say.
  const hear = useEffectEvent(({ source, data, origin }: MessageEvent<unknown>) => {
    if (!source || source !== frame.current?.contentWindow || typeof data !== 'string') return
    isThere.current = true
    onMessage(data, origin)
  })
  useEffect(() => {
    const listener = (event: MessageEvent<unknown>) => hear(event)
    window.addEventListener('message', listener)
    return () => window.removeEventListener('message', listener)
  }, [])

  const start = useEffectEvent(async (shown: string, signal: AbortSignal) => {
    isThere.current = false
    onLoadStart?.(shown)
    if (await isReached(shown, signal)) return
    onLoadFailure({ code: navigator.onLine ? NOT_REACHED : NOT_CONNECTED })
  })
  useEffect(() => {
    const controller = new AbortController()
    if (address) void start(address, controller.signal)
    return () => controller.abort()
  }, [address, load])

  const loads = useRef(0)
  useEffect(
    () => () => {
      if (loads.current > 1) coverFrameEntries()
    },
    [],
  )

  if (!address) return null
  return (
    <iframe
      key={load}
      ref={frame}
      title="网页"
      src={address}
      sandbox={allowed}
      allow={uses[lendsCamera ?? 'none']}
      onLoad={() => {
        isThere.current = true
        loads.current += 1
        onLoadEnd?.(address)
      }}
      style={{ flex: 1, width: '100%', border: 0, background: '#fff' }}
    />
  )
}
