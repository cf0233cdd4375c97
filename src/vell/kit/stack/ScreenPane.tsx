import { Activity, memo, useEffectEvent, useLayoutEffect, useRef } from 'react'
import type { CSSProperties, ReactNode } from 'react'
import { styleVariables } from '@/kit/css'
import { move } from '../motion/move.web'
import type { Motion } from '../motion/move.web'
import { scrollByKeys } from '../motion/scrollByKeys.web'

export type Place = 'top' | 'under' | 'hidden' | 'gone'

type Props = {
  place: Place
  isOpaque: boolean
  motion?: Motion
  onEnd: (motion: Motion) => void
  children?: ReactNode
}

const box: CSSProperties = {
  position: 'absolute',
  inset: 0,
  zIndex: 0,
  display: 'flex',
  flexDirection: 'column',
  outline: 'none',
}

const content: CSSProperties = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 }

/** The shadow shows only while the screen moves: at rest it lies outside of the stack. */
const ground = { backgroundColor: styleVariables.colorFill2, boxShadow: '0 0 12px rgba(0,0,0,0.12)' }

/** Keeps what a closed screen last showed. */
const Picture = memo(Content, (_, { isKept }) => isKept)
function Content({ children }: { isKept: boolean; children: ReactNode }) {
  return children
}

/**
 * The place of one screen in a browser's stack. A closed screen ends at once, as on a phone: only its picture goes
 * on to move out, and takes the touches that still meet it.
 */
export function ScreenPane({ place, isOpaque, motion, onEnd, children }: Props) {
  const node = useRef<HTMLDivElement>(null)
  const focused = useRef<HTMLElement>(null)
  const isTop = place === 'top'
  const isGone = place === 'gone'
  const isHidden = place === 'hidden'

  useLayoutEffect(() => (isGone && node.current ? keepInSight(node.current) : undefined), [isGone])

  const end = useEffectEvent(onEnd)
  useLayoutEffect(() => {
    if (motion && node.current) move(node.current, motion).onfinish = () => end(motion)
  }, [motion])

  // The screen on top gets the focus, where it had it last. Focusing makes the browser lay out the whole page, so it
  // waits for the next frame, when that happens anyway.
  useLayoutEffect(() => {
    const active = document.activeElement
    if (!isTop || active === document.body || node.current?.contains(active)) return
    const frame = requestAnimationFrame(() => {
      const isTaken = document.activeElement !== active && document.activeElement !== document.body
      if (isTaken) return
      const last = focused.current
      const target = last?.isConnected && !last.matches('input, textarea') ? last : node.current
      target?.focus({ preventScroll: true })
    })
    return () => cancelAnimationFrame(frame)
  }, [isTop])

  return (
    <div
      ref={node}
      tabIndex={-1}
      inert={place === 'under'}
      aria-hidden={!isTop}
      onFocus={({ target }) => void (focused.current = target)}
      onKeyDown={(event) => scrollByKeys(event, event.currentTarget)}
      style={{
        ...box,
        // Unlike `display: none` this keeps the screen's size, and with it a long list's scroll position.
        visibility: isHidden ? 'hidden' : undefined,
        ...(isOpaque && ground),
      }}
    >
      {/* Spares the browser the layout and the animations of a hidden screen. On the pane itself it would keep Chromium
          from ever drawing the next pane, when this one came to light and was covered again in one go. */}
      <div inert={isGone} style={{ ...content, contentVisibility: isHidden ? 'hidden' : undefined }}>
        <Activity mode={isGone ? 'hidden' : 'visible'}>
          <Picture isKept={isGone}>{children}</Picture>
        </Activity>
      </div>
    </div>
  )
}

/** React hides an ended screen by `display: none`, now and at later redraws: this shows it while it moves out. */
function keepInSight(pane: HTMLElement) {
  const show = () => {
    for (const part of pane.querySelectorAll<HTMLElement>(':scope > * > *'))
      part.style.removeProperty('display')
  }
  show()
  const observer = new MutationObserver(show)
  observer.observe(pane, { subtree: true, attributeFilter: ['style'] })
  return () => observer.disconnect()
}
