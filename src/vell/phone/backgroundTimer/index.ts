import { onPosition } from '../position'

/**
 * Runs again and again, also in the background. Phones stop the app's timers there, but still bring positions: one that
 * comes when a run is overdue starts it. Returns the way to stop.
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
