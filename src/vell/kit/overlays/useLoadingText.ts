import { useLayoutEffect, useState } from 'react'
import { eventEmitter } from '@/services/events'
import { overlayEvents } from '@/services/overlays'
import { useLayers, watchScreen } from './layers'
import { useIsPickingFiles } from './useIsPickingFiles'

type Timer = ReturnType<typeof setTimeout>

const defaultText = '加载中...'

/**
 * The line of the loading overlay while a screen, a running call or the phone's album holds it, else nothing. What a
 * closed screen was waiting for doesn't block the next one. `isAction`: a screen sends something, it doesn't only read.
 */
export function useLoadingText() {
  const isPicking = useIsPickingFiles()
  const screenText = useScreenHold()
  const callText = useCallHolds()
  const text = screenText ?? callText ?? (isPicking ? defaultText : undefined)
  return { text, isPicking, isAction: isPicking || screenText !== undefined }
}

/** The last command wins, also over one whose delay has not passed yet. */
function useScreenHold() {
  const [text, setText] = useState<string>()
  useLayoutEffect(() => {
    let pending: Timer | undefined
    let isOpen = () => true
    const subscription = eventEmitter.addListener(overlayEvents.loading, (event) => {
      if (event.isUpdate) return setText((shown) => (shown === undefined ? shown : event.text))
      clearTimeout(pending)
      const next = event.visible ? (event.text ?? defaultText) : undefined
      pending = setTimeout(() => setText(next), event.delay ?? 0)
      isOpen = () => true
      // A picker answers its form, which shows the overlay, and closes at once: the overlay must outlast it.
      queueMicrotask(() => (isOpen = watchScreen()))
    })
    const stopWatching = useLayers.subscribe(() => {
      if (isOpen()) return
      clearTimeout(pending)
      setText(undefined)
    })
    return () => {
      clearTimeout(pending)
      subscription.remove()
      stopWatching()
    }
  }, [])
  return text
}

type Hold = { text: string; isShown: boolean; isOpen: () => boolean; timer?: Timer }

function useCallHolds() {
  const [text, setText] = useState<string>()
  useLayoutEffect(() => {
    const holds = new Map<object, Hold>()
    const shown = () => [...holds.values()].filter(({ isShown }) => isShown)
    const draw = () => setText(shown().at(-1)?.text)
    const end = (holder: object) => {
      clearTimeout(holds.get(holder)?.timer)
      holds.delete(holder)
      draw()
    }
    const subscription = eventEmitter.addListener(overlayEvents.loadingHold, (event) => {
      const { holder, isHeld, delay = 0 } = event
      const known = holds.get(holder)
      if (!isHeld) {
        clearTimeout(known?.timer)
        if (known) known.timer = setTimeout(() => end(holder), delay)
        return
      }
      // When one call follows another, it joins the overlay that is still up, so that this doesn't flicker.
      const isShown = shown().length > 0
      const hold: Hold = { text: event.text ?? defaultText, isShown, isOpen: watchScreen() }
      const show = () => {
        hold.isShown = true
        draw()
      }
      if (!isShown) hold.timer = setTimeout(show, delay)
      holds.set(holder, hold)
      draw()
    })
    const stopWatching = useLayers.subscribe(() => {
      holds.forEach(({ isOpen }, holder) => {
        if (!isOpen()) end(holder)
      })
    })
    return () => {
      holds.forEach(({ timer }) => clearTimeout(timer))
      subscription.remove()
      stopWatching()
    }
  }, [])
  return text
}
