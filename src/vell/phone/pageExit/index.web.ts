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
  if (!isWatched) {
    isWatched = true
    // The first comes in time for slow exits, the second also for a page that has hardly begun.
    window.addEventListener('beforeunload', leave)
    window.addEventListener('pagehide', leave)
  }
  return () => isLeaving
}
