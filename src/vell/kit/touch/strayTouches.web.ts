import { isStray, noteFrameMessage, notePress } from './strayPress'

/** The browser's clicks are heard before any view gets them. */
export const strayTouches = {}

const pressing = new Set(['Enter', ' ', 'Escape'])

/** Keeps stray presses from everything on the page. Moving, scrolling and typing go on. */
export function holdStrayPresses() {
  const stop = (event: Event) => {
    event.preventDefault()
    event.stopImmediatePropagation()
  }
  let isMouse = false
  const onPointerDown = ({
    isPrimary,
    pointerType,
    timeStamp: time,
    clientX: x,
    clientY: y,
  }: PointerEvent) => {
    if (!isPrimary) return
    isMouse = pointerType === 'mouse'
    if (!isMouse) notePress({ time, x, y })
  }
  // Browsers send it for fingers too, once they have left.
  const onMouseDown = (event: MouseEvent) => {
    const { timeStamp: time, clientX: x, clientY: y, detail: mouseClick } = event
    if (isMouse) notePress({ time, x, y, mouseClick })
    // A field would take the focus, and open the keyboard.
    if (isStray()) stop(event)
  }
  const onClick = (event: MouseEvent) => {
    const isByHand = event.detail > 0 // the keyboard and readers click without a pointer
    if (isByHand && isStray()) stop(event)
  }
  // A key that is held down presses once, and answers no question that it has opened. In notes it goes on writing.
  const onKeyDown = (event: KeyboardEvent) => {
    const isWriting =
      event.target instanceof Element && event.target.matches('input, textarea, [contenteditable]')
    if (event.repeat && pressing.has(event.key) && !isWriting) stop(event)
  }
  const onMessage = ({ source, timeStamp }: MessageEvent) => {
    if (source && source !== window && 'parent' in source && source.parent === window)
      noteFrameMessage(timeStamp)
  }

  const listeners = {
    pointerdown: onPointerDown,
    mousedown: onMouseDown,
    click: onClick,
    keydown: onKeyDown,
    message: onMessage,
  }
  for (const [name, listener] of Object.entries(listeners)) {
    window.addEventListener(name, listener as EventListener, true)
  }
  return () => {
    for (const [name, listener] of Object.entries(listeners)) {
      window.removeEventListener(name, listener as EventListener, true)
    }
  }
}
