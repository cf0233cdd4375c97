import { useRef, useState } from 'react'
import type { View } from 'react-native'
import { measureAnchor } from './anchor'
import type { ModalHandle } from './ModalElement'

/** For a `modal` whose content stands right under its `trigger`: `show` opens it, `anchor` is where the trigger lies. */
export function useBubble() {
  const trigger = useRef<View>(null)
  const modal = useRef<ModalHandle>(null)
  const [anchor, setAnchor] = useState({ x: 0, y: 0, width: 0, height: 0 })
  const show = () => {
    if (!trigger.current) return
    measureAnchor(trigger.current, undefined, (rect) => {
      setAnchor(rect)
      modal.current?.show()
    })
  }
  return { trigger, modal, anchor, show }
}
