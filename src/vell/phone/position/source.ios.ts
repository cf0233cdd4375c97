import { Accuracy, getLastKnownPositionAsync, watchPositionAsync } from 'expo-location'
import { isGood } from './isGood'
import type { Reading } from './types'

export { getLastKnownPositionAsync }
/** On iPhones the system's task itself brings a drive's positions, also in the background. */
export { watchTask as watch } from './task'

/** The first good reading, null when none comes. Asked for a single one, iPhones take seconds to get it sharper still. */
export async function getCurrentPositionAsync() {
  const last = await getLastKnownPositionAsync()
  if (last && isGood(last)) return last
  return new Promise<Reading | null>((resolve) => {
    const end = (reading: Reading | null) => {
      clearTimeout(timer)
      resolve(reading)
      void watch.then((begun) => begun?.remove())
    }
    const none = () => end(null)
    const timer = setTimeout(none, 15_000)
    const hear = (reading: Reading) => isGood(reading) && end(reading)
    const watch = watchPositionAsync({ accuracy: Accuracy.High }, hear, none).catch(none)
  })
}
