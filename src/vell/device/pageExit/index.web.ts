/** A page that stays after all (the user was asked, or a file was loaded) is in use again by then. */
const grace = 5000

let isWatched = false
let isLeaving = false

function leave() {
  isLeaving = true
  setTimeout(() => (isLeaving = false), grace)
}

/** Yields whether the page is being left by now: the browser then ends its calls, whatever the network does. */
export function watchPageExit() {
  if (!isWatched) window.addEventListener('beforeunload', leave)
  isWatched = true
  return () => isLeaving
}
