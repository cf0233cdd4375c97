import { Platform } from 'react-native'
import { report } from './listeners'
import type { Position, Reading } from './types'

export { onPosition } from './listeners'
export type { Point, Position } from './types'

const patience = 15_000

/** One fresh reading; when none comes, as inside of a hall, the phone's last one of the past minutes. */
export async function getPosition(): Promise<Position> {
  const [Location, { toPosition }] = await Promise.all([import('expo-location'), import('./coordinates')])
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<null>((resolve) => {
    timer = setTimeout(resolve, patience, null)
  })
  const none = () => null
  const fresh = Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High }).catch(none)
  const inTime = await Promise.race([fresh, late]).finally(() => clearTimeout(timer))
  const reading = inTime ?? (await Location.getLastKnownPositionAsync({ maxAge: 300_000 }).catch(none))
  if (reading) return toPosition(reading)
  throw new Error((await isLocationOn()) ? '暂时无法获取位置，请稍后再试' : '手机的定位服务未开启')
}

/** Whether the phone's location service is switched on at all. */
export async function isLocationOn() {
  const { hasServicesEnabledAsync } = await import('expo-location')
  return hasServicesEnabledAsync()
}

const task = 'positions'
let isOn = false
let stop: (() => Promise<void>) | undefined

export const arePositionsOn = () => isOn

/** A task of the system also brings the positions while another app is in front. */
async function startTask(hear: (reading: Reading) => void) {
  const [Location, TaskManager] = await Promise.all([import('expo-location'), import('expo-task-manager')])
  if (!TaskManager.isTaskDefined(task)) {
    TaskManager.defineTask<{ locations?: Reading[] } | undefined>(task, async ({ data }) =>
      data?.locations?.forEach(hear),
    )
  }
  await Location.startLocationUpdatesAsync(task, {
    accuracy: Location.Accuracy.High,
    timeInterval: 5000,
    foregroundService: {
      notificationTitle: '运输定位中',
      notificationBody: '正在记录运输位置',
      killServiceOnDestroy: true,
    },
  })
  return () => Location.stopLocationUpdatesAsync(task)
}

async function startWatch(hear: (reading: Reading) => void) {
  const Location = await import('expo-location')
  const options = { accuracy: Location.Accuracy.High, timeInterval: 5000 }
  const subscription = await Location.watchPositionAsync(options, hear)
  return async () => subscription.remove()
}

/** Does nothing while it runs. Refused permissions fail it. */
export async function startPositions() {
  if (isOn) return
  isOn = true
  try {
    const { toPosition } = await import('./coordinates')
    const { getBackgroundPermissionsAsync } = await import('expo-location')
    const hear = (reading: Reading) => report(toPosition(reading))
    // iOS runs the task only with the permission for the background; Android shows a notification instead.
    const mayRunBehind = Platform.OS === 'android' || (await getBackgroundPermissionsAsync()).granted
    const end = await (mayRunBehind ? startTask(hear) : startWatch(hear))
    if (isOn) stop = end
    else await end()
  } catch (error) {
    isOn = false
    throw error
  }
}

export async function stopPositions() {
  isOn = false
  const end = stop
  stop = undefined
  await end?.()
}
