import { report } from './listeners'
import type { Position, Reading } from './types'

export { onPosition } from './listeners'
export type { Point, Position } from './types'

const options = { enableHighAccuracy: true, timeout: 15_000, maximumAge: 5000 }

/**
 * While the user is followed, browsers tell a position only when it changes: whoever stands still would wait for ever. The
 * one that they keep is the newest then.
 */
const optionsNow = () => (watch === undefined ? options : { ...options, maximumAge: Infinity })

const messages = ['', '定位权限未开启', '暂时无法获取位置', '定位超时，请稍后再试']

export async function getPosition(): Promise<Position> {
  const reading = await new Promise<Reading>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      resolve,
      ({ code, message }) => reject(new Error(messages[code] ?? message)),
      optionsNow(),
    ),
  )
  const { toPosition } = await import('./coordinates')
  return toPosition(reading)
}

export const isLocationOn = async () => 'geolocation' in navigator

let isOn = false
let watch: number | undefined

export const arePositionsOn = () => isOn

/** Does nothing while it runs. */
export async function startPositions() {
  if (isOn) return
  isOn = true
  const { toPosition } = await import('./coordinates')
  if (!isOn || watch !== undefined) return
  watch = navigator.geolocation.watchPosition(
    (reading) => report(toPosition(reading)),
    () => undefined,
    options,
  )
}

export async function stopPositions() {
  isOn = false
  if (watch !== undefined) navigator.geolocation.clearWatch(watch)
  watch = undefined
}
