import { sleep } from '../sleep'

/** Milliseconds after which a page that stays (the user was asked, a file loaded, the dialler opened) is in use. */
const grace = 5000

let isWatched = false
let lastExit = -Infinity
const leave = () => void (lastExit = Date.now())

/**
 * Yields a way to wait while the page may be going: the browser then ends its calls, whatever the network does, and
 * nothing that comes after them is to run.
 */
export function watchPageExit() {
  if (!isWatched) {
    isWatched = true
    // The first comes in time for slow exits, the second also for a page that has hardly begun.
    window.addEventListener('beforeunload', leave)
    window.addEventListener('pagehide', leave)
  }
  return async () => {
    const rest = Math.min(lastExit + grace - Date.now(), grace)
    if (rest > 0) await sleep(rest)
  }
}
