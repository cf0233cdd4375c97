import { useLayoutEffect, useState } from 'react'
import { eventEmitter } from '@/services/events'
import { overlayEvents } from '@/services/overlays'
import type { LoadingEvent } from '@/services/overlays'
import { isModal, useLayers, watchScreen } from './layers'
import { useIsPickingFiles } from './useIsPickingFiles'

type Timer = ReturnType<typeof setTimeout>

const defaultText = '加载中...'

/**
 * The line of the loading overlay while anything holds it, or the phone's album is open; else nothing. `isSending`: the
 * user must not leave the form either.
 */
export function useLoadingText() {
  const isPicking = useIsPickingFiles()
  const [text, setText] = useState<string>()
  const [isSending, setIsSending] = useState(false)
  useLayoutEffect(
    () =>
      followHolds((hold) => {
        setText(hold?.text)
        setIsSending(hold?.isSending ?? false)
      }),
    [],
  )
  return {
    text: text ?? (isPicking ? defaultText : undefined),
    isPicking,
    isSending: isPicking || isSending,
  }
}

/** Something that keeps the overlay up. */
type Hold = {
  text: string
  isSending: boolean
  /** Its delay has run out. */
  isDue: boolean
  /** Whether the screen that waits is still there: what a closed one was waiting for doesn't block the next. */
  isOpen: () => boolean
  /** The newest dialog that was open when it began. */
  lastLayer: number
  timer?: Timer
}

/** Whether a dialog has opened in the midst of a sending: the overlay, which lies above, would keep the user from answering. */
const isInterrupted = ({ isSending, lastLayer }: Hold) =>
  isSending && useLayers.getState().layers.some((layer) => layer.id > lastLayer && isModal(layer))

/** Hands over which hold is to be seen, whenever that may have changed; returns the way to stop. */
function followHolds(show: (hold?: Hold) => void) {
  const holds = new Map<object | undefined, Hold>()
  let up: Hold[] = []
  let drawing: Timer | undefined
  const draw = () => {
    up = [...holds.values()].filter(({ isDue, isOpen }) => isDue && isOpen())
    const inSight = up.filter((hold) => !isInterrupted(hold))
    show(inSight.findLast(({ isSending }) => isSending) ?? inSight.at(-1))
  }
  /** What begins and ends in one go is never seen. */
  const drawSoon = () => {
    drawing ??= setTimeout(() => {
      drawing = undefined
      draw()
    })
  }

  const begin = ({ holder, text = defaultText, delay, isSending = false }: LoadingEvent) => {
    const hold: Hold = {
      text,
      isSending,
      // When one follows another, it joins the overlay that is still up, so that this doesn't flicker.
      isDue: !delay || up.some((other) => other.isSending === isSending),
      isOpen: watchScreen(),
      lastLayer: useLayers.getState().layers.at(-1)?.id ?? 0,
    }
    // A picker closes right after its answer, on which its form may send something: the overlay must outlast the picker.
    if (isSending) queueMicrotask(() => (hold.isOpen = watchScreen()))
    const fallDue = () => {
      hold.isDue = true
      draw()
    }
    if (!hold.isDue) hold.timer = setTimeout(fallDue, delay)
    holds.set(holder, hold)
  }
  const follow = (event: LoadingEvent) => {
    const { holder, visible, isUpdate, text, delay } = event
    const hold = holds.get(holder)
    if (isUpdate) {
      if (hold && text) hold.text = text
    } else {
      clearTimeout(hold?.timer)
      // Until the delay has run out, what is in sight stays as it is.
      if (delay && hold && up.includes(hold))
        hold.timer = setTimeout(() => hold.isOpen() && follow({ ...event, delay: 0 }), delay)
      else if (visible) begin(event)
      else holds.delete(holder)
    }
    drawSoon()
  }
  const subscription = eventEmitter.addListener(overlayEvents.loading, follow)
  const stopWatching = useLayers.subscribe(drawSoon)
  return () => {
    clearTimeout(drawing)
    holds.forEach(({ timer }) => clearTimeout(timer))
    subscription.remove()
    stopWatching()
  }
}
