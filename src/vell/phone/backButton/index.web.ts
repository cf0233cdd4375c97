import type { BackHandler } from './types'

const mark = 'underApp'
const handlers: BackHandler[] = []
let isListening = false
let isLeaving = false

/** Milliseconds before the first entry is added: the browser's work on it must not delay the first screen. */
const startTime = 50

/** The number of the entry that lies over the app; any other one is reached only by the Back button. */
let cover = 0

const entryNumber = () => Number((history.state as Record<string, unknown> | null)?.[mark] ?? 0)
const isGuarded = () => cover > 0 && entryNumber() === cover

const putOne = () => history.pushState({ [mark]: ++cover }, '')

/**
 * Lays an entry over the app, so that the browser's Back button only takes that away: the address and the page stay. A
 * second one lies beneath, for a press that follows before the first has been heard.
 */
function putEntry() {
  if (isGuarded()) return
  if (!entryNumber()) putOne()
  putOne()
}

/**
 * Frames put their pages among the browser's entries, and those stay when a frame is gone. Covered again, the
 * app hears the next press.
 */
export function coverFrameEntries() {
  if (isListening) putOne()
}

function pressed() {
  if (isLeaving) return history.back() // past the entries that still lie over the app
  if (isGuarded()) return // come by the Forward button
  if ([...handlers].reverse().some((handler) => handler())) return putEntry()
  isLeaving = true
  history.back()
  // Without an earlier page the browser stays here, and the next press must reach the app again.
  setTimeout(() => {
    isLeaving = false
    putEntry()
  }, 500)
}

/** The newest handler is asked first; a press that none takes goes back to the page before the app. */
export function onBackPress(handler: BackHandler) {
  if (!isListening) {
    isListening = true
    cover = entryNumber()
    window.addEventListener('popstate', pressed)
    setTimeout(() => {
      // Who reloads while the first ones are being laid stands beneath them, whatever their number says.
      if (isGuarded()) putOne()
      putEntry()
    }, startTime)
  }
  const own: BackHandler = () => handler()
  handlers.push(own)
  return () => {
    const index = handlers.indexOf(own)
    if (index >= 0) handlers.splice(index, 1)
  }
}
