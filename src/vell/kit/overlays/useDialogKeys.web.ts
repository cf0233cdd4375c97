import { useEffect, useState } from 'react'
import type { RefObject } from 'react'
import type { View } from 'react-native'
import { askHandlers } from '@/phone/backButton/index.web'
import { scrollByKeys } from '../motion/scrollByKeys.web'
import type { DialogKeys } from './DialogKeys'

const focusable = 'a[href], button, input, textarea, select, [tabindex]:not([tabindex="-1"])'
const ownsEnter = 'a, button, input, textarea, select, [role~="button"], [contenteditable]'

// Gets the focus back when a dialog closes whose opener stood in another dialog that is gone already.
let lastOutside: HTMLElement | null = null

function focused() {
  const element = document.activeElement
  return element instanceof HTMLElement ? element : null
}

/** Moves the focus into the dialog and back, keeps Tab inside, and hears Escape and Enter. */
export function useDialogKeys(frame: RefObject<View | null>, keys: DialogKeys) {
  const { isOpen, isTop, keepsFocus, onEscape = askHandlers, onEnter } = keys
  const [opener] = useState(focused) // read before an input inside takes the focus

  useEffect(() => {
    const node = frame.current as unknown as HTMLElement | null
    if (!node || !isOpen || keepsFocus) return
    if (!opener?.closest('[role="dialog"]')) lastOutside = opener
    if (!node.contains(document.activeElement)) node.focus({ preventScroll: true })
    return () => {
      // Beside a panel the screen can still be used: a user who has gone on to an input there keeps the focus.
      const hasGoneOn = focused() !== document.body && !node.contains(document.activeElement)
      if (!hasGoneOn) (opener?.isConnected ? opener : lastOutside)?.focus({ preventScroll: true })
    }
  }, [frame, isOpen, keepsFocus, opener])

  useEffect(() => {
    if (!isTop) return
    const onKeyDown = (event: KeyboardEvent) => {
      const node = frame.current as unknown as HTMLElement | null
      // Safari tells only by the code that a key was for what is being composed.
      if (!node || event.defaultPrevented || event.isComposing || event.keyCode === 229) return
      const target = event.target instanceof Element ? event.target : null
      if (event.key === 'Escape') {
        event.preventDefault()
        onEscape()
      } else if (event.key === 'Enter' && onEnter && !target?.closest(ownsEnter)) {
        event.preventDefault()
        onEnter()
      } else if (event.key === 'Tab' && !keepsFocus) {
        const stops = [...node.querySelectorAll<HTMLElement>(focusable)].filter(
          (stop) => stop.tabIndex >= 0 && !stop.hasAttribute('disabled') && stop.getClientRects().length > 0,
        )
        const at = stops.indexOf(focused() ?? node)
        const leaves = event.shiftKey ? at <= 0 : at === -1 || at === stops.length - 1
        if (!leaves) return
        event.preventDefault()
        ;(event.shiftKey ? stops.at(-1) : stops[0])?.focus()
      } else scrollByKeys(event, node)
    }
    // React Native's inputs stop the events of their keys from bubbling: those are caught on the way in.
    const onInputKeyDown = (event: KeyboardEvent) => {
      if (event.target instanceof Element && event.target.matches('input, textarea')) onKeyDown(event)
    }
    document.addEventListener('keydown', onKeyDown)
    document.addEventListener('keydown', onInputKeyDown, true)
    return () => {
      document.removeEventListener('keydown', onKeyDown)
      document.removeEventListener('keydown', onInputKeyDown, true)
    }
  }, [frame, isTop, keepsFocus, onEscape, onEnter])
}
