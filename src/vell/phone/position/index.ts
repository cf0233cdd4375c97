import { comeToFront } from '../appState'
import { report } from './listeners'
import { drive, startTask, stopTask } from './task'
import type { Position, Reading } from './types'

export { onPosition } from './listeners'
export type { Point, Position } from './types'

/** Milliseconds after which an older position will do: screens that need one wait 10 s at most. */
const patience = 8000
/** Where there is no older one, satellites may take this much longer. */
const extension = 7000

const within = (time: number, reading: Promise<Reading | null>) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<null>((resolve) => {
    timer = setTimeout(resolve, time, null)
  })
  return Promise.race([reading, late]).finally(() => clearTimeout(timer))
}

/** One fresh reading; when none comes, as inside of a hall, the phone's last one of the past minutes. */
export async function getPosition(): Promise<Position> {
  const [source, { toPosition }] = await Promise.all([import('./source'), import('./coordinates')])
  const none = () => null
  const fresh = source.getCurrentPositionAsync().catch(none)
  const last = () => source.getLastKnownPositionAsync({ maxAge: 300_000 }).catch(none)
  const reading =
    (await within(patience, fresh)) ?? (await last()) ?? (await within(extension, fresh)) ?? (await last())
  if (reading) return toPosition(reading)
  throw new Error((await isLocationOn()) ? '暂时无法获取位置，请稍后再试' : '手机的定位服务未开启')
}

/** Whether the phone's location service is switched on at all. */
export async function isLocationOn() {
  const { hasServicesEnabledAsync } = await import('expo-location')
  return hasServicesEnabledAsync()
}

/** Least milliseconds between two positions: iOS brings one each second, too many to keep while there is no network. */
const closest = 4000

let endWatch: (() => void) | undefined

export const arePositionsOn = () => drive.isOn

async function end() {
  endWatch?.()
  endWatch = undefined
  await stopTask()
}

/**
 * Starts recording a drive; `services/workManager.ts` sends the positions, and ends the drive. They also come while another
 * app is in front, such as the driver's map. Phones allow that without a permission for the background if this app is in
 * front at the start: so it waits until it is. Fails without permission to locate.
 */
export async function startPositions() {
  if (drive.isOn) return
  drive.isOn = true
  try {
    await comeToFront()
    const [{ watch }, { toPosition }] = await Promise.all([import('./source'), import('./coordinates')])
    // With the service off Android would begin, and bring nothing even once it is switched on.
    if (!(await isLocationOn())) throw new Error('手机的定位服务未开启')
    let last = 0
    const hear = (reading: Reading) => {
      // Satellites have a time of their own: on a phone whose clock is ahead they seem older than the network's.
      if (Math.abs(reading.timestamp - last) < closest) return
      last = reading.timestamp
      report(toPosition(reading))
    }
    await startTask()
    endWatch?.()
    endWatch = watch(hear)
  } catch (error) {
    drive.isOn = false
    throw error
  }
  if (!drive.isOn) await end()
}

/** Safe to call when no drive is on, as before a restart of the app. */
export async function stopPositions() {
  if (!drive.isOn) return
  drive.isOn = false
  await end()
}
