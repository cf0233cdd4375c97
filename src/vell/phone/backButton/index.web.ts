import type { BackHandler } from './types'

const mark = 'overApp'
const handlers: BackHandler[] = []

/** Milliseconds before the first entries are added: the browser's work on them must not delay the first screen. */
const startTime = 50

/** How many entries the app has laid over its own, up to the one with this state. */
const heightOf = (state: unknown) => Number((state as Record<string, unknown> | null)?.[mark] ?? 0)
let height = heightOf(history.state)

/** Where the browser stands as long as nobody goes back. */
let top = 0
let wasPressed = false
let cameBack = false

function fillUp() {
  while (height < top) history.pushState({ [mark]: ++height }, '')
}

/**
 * Adds history entries for the same page: the browser's Back button takes one away, and the app stays. There are several
 * for presses that follow before the first was heard.
 */
function layEntries() {
  top = height + 3
  fillUp()
}

/** Back skips history entries that were added without a press of the user, as those of the start are. */
function pressed() {
  cameBack = false
  if (wasPressed) return fillUp()
  wasPressed = true
  layEntries()
}

/**
 * Pages in a frame add history entries of their own, which stay when the frame is gone: the app adds new ones after them, to
 * hear the next Back. If the user left the frame by Back, its entries lie ahead, and do no harm.
 */
export function coverFrameEntries() {
  if (!cameBack) layEntries()
}

/** Also for the Escape key of an open dialog, whose handler takes the press at the latest. */
export const askHandlers = () => [...handlers].reverse().some((handler) => handler())

/** In Safari `history.state` may still be the last entry's then. */
function moved({ state }: PopStateEvent) {
  const isBack = heightOf(state) < height
  height = heightOf(state)
  if (!isBack) return
  cameBack = true
  if (!askHandlers()) {
    // Firefox keeps the page: who returns to it by Forward begins at the lowest entry.
    window.addEventListener('pagehide', () => (height = 0), { once: true })
    history.go(-height - 1)
  } // Only a press can add entries, but those that were left are still there.
  else if (height < top - 1) history.go(top - height)
}

setTimeout(layEntries, startTime)
window.addEventListener('click', pressed, true)
window.addEventListener('popstate', moved)

/** The newest handler is asked first; a Back that none takes leads to the page before the app. */
export function onBackPress(handler: BackHandler) {
  const own: BackHandler = () => handler()
  handlers.push(own)
  return () => {
    const index = handlers.indexOf(own)
    if (index >= 0) handlers.splice(index, 1)
  }
}
