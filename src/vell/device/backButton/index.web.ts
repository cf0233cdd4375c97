import type { BackHandler } from './types'

const mark = 'underApp'
const handlers: BackHandler[] = []
let isListening = false
let isLeaving = false

const isGuarded = () => (history.state as Record<string, unknown> | null)?.[mark] === true

/** The browser's Back button then only takes this entry away: the address and the page stay. */
function putEntry() {
  if (!isGuarded()) history.pushState({ [mark]: true }, '')
}

function pressed() {
  if (isLeaving || isGuarded()) return // on the way out, or come by the Forward button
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
    putEntry()
    window.addEventListener('popstate', pressed)
  }
  const own: BackHandler = () => handler()
  handlers.push(own)
  return () => {
    const place = handlers.indexOf(own)
    if (place >= 0) handlers.splice(place, 1)
  }
}
