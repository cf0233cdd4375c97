import Geolocation, { type GeolocationOptions } from '@react-native-community/geolocation'
import { sleep } from '../sleep'
import { isGood } from './isGood'
import { report } from './listeners'
import type { Reading } from './types'

// Android's source of positions; that of iPhones is `source.ios.ts`. On Android expo-location asks Google's services alone.
// Most phones sold in China lack them, and none reaches them there.

// The app asks for the permission itself.
Geolocation.setRNConfiguration({ skipPermissionRequests: true, locationProvider: 'android' })

/** Milliseconds for which a rough position by the network waits for one by satellite; under a roof none comes. */
const headStart = 5000
/** Where satellites gave nothing, as under a metal roof, nobody waits for them again until then. */
let blindUntil = 0

const ask = (options: GeolocationOptions) =>
  new Promise<Reading | null>((resolve) =>
    Geolocation.getCurrentPosition(resolve, () => resolve(null), options),
  )

/** The first good one, by satellite or by the network, else whatever comes first; null when nothing does. */
export function getCurrentPositionAsync() {
  const start = Date.now()
  const late = sleep(start < blindUntil ? 0 : headStart)
  const options = { timeout: 15_000, maximumAge: 2000 }
  const bySatellite = ask({ ...options, enableHighAccuracy: true })
  void bySatellite.then((reading) => {
    if (reading) blindUntil = 0
    // Whoever is refused at once, as while the location service is off, hasn't waited for them.
    else if (Date.now() - start >= headStart) blindUntil = Date.now() + 120_000
  })
  const answers = [
    bySatellite,
    ask({ ...options, enableHighAccuracy: false }).then((reading) =>
      reading && !isGood(reading) ? late.then(() => reading) : reading,
    ),
  ]
  return new Promise<Reading | null>((resolve) => {
    for (const answer of answers) void answer.then((reading) => reading && resolve(reading))
    void Promise.all(answers).then(() => resolve(null))
  })
}

export async function getLastKnownPositionAsync({ maxAge }: { maxAge: number }) {
  const options = { timeout: 0, maximumAge: maxAge }
  return (
    (await ask({ ...options, enableHighAccuracy: true })) ?? ask({ ...options, enableHighAccuracy: false })
  )
}

/**
 * Hears the positions of a drive until the returned function is called. On Android the task (`task.ts`) only keeps the app
 * awake, by its notification: without Google's services it brings no positions, and with them some come minutes late, so
 * that the lorry would jump back on the map.
 */
export function watch(hear: (reading: Reading) => void) {
  const silence = () => report() // as in a tunnel or a hall: they come again by themselves
  const id = Geolocation.watchPosition(hear, silence, { enableHighAccuracy: true, distanceFilter: 0 })
  return () => Geolocation.clearWatch(id)
}
