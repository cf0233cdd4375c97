import { onPosition } from '../position'

/**
 * Runs again and again, also in the background. There the system holds back the app's timers, but still brings
 * positions: a position that finds a run overdue makes up for it. Returns the way to stop.
 */
export function repeatInBackground(period: number, run: () => void) {
  let last = Date.now()
  const beat = () => {
    last = Date.now()
    run()
  }
  const timer = setInterval(beat, period)
  const stopListening = onPosition(() => {
    // The network may set the phone's clock back, by hours if it was wrong.
    if (Math.abs(Date.now() - last) > period * 1.2) beat()
  })
  return () => {
    clearInterval(timer)
    stopListening()
  }
}
