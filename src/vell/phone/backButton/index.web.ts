import type { BackHandler } from './types'

const mark = 'overApp'
const handlers: BackHandler[] = []

/** Milliseconds before the first entries are added: the browser's work on them must not delay the first screen. */
const startTime = 50

/** How many entries the app has laid over its own, up to the one on which the browser stands. */
const readHeight = () => Number((history.state as Record<string, unknown> | null)?.[mark] ?? 0)
let height = readHeight()

/** The height that presses keep up. */
let cover: number | undefined
let cameBack = false

const layEntry = () => history.pushState({ [mark]: ++height }, '')

/**
 * The browser's Back button then only takes an entry away: the address and the page stay. It passes over entries that no
 * press has brought, so the first press brings two: the second is for a Back that follows before the first was heard.
 */
function pressed() {
  cameBack = false
  cover ??= height + 2
  while (height < cover) layEntry()
}

/**
 * Frames put their pages among the browser's entries, and those stay when a frame is gone. Covered again, the app hears
 * the next Back. Who has left the frame by Back has them ahead, not beneath.
 */
export function coverFrameEntries() {
  if (!cameBack) layEntry()
}

function moved() {
  const steps = height - readHeight()
  height = readHeight()
  if (steps <= 0) return // forward
  cameBack = true
  // Forward again onto what a press has brought: an entry laid now would be passed over.
  const isTaken = [...handlers].reverse().some((handler) => handler())
  history.go(isTaken ? steps : -height - 1)
}

// Until something is pressed, these serve the browsers that pass over none.
setTimeout(() => {
  layEntry()
  layEntry()
}, startTime)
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
