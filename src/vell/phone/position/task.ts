import { defineTask, isTaskRegisteredAsync } from 'expo-task-manager'
import type { Reading } from './types'

/** Under this name the system brings positions, also while another app is in front. */
const task = 'positions'

/**
 * Whether `startPositions` has begun a drive. Positions that come while none is on belong to one of an earlier run of the app.
 */
export const drive = { isOn: false }

let hear: ((reading: Reading) => void) | undefined

/** For iPhones: on Android another source brings the positions (`source.ts`), and the task's are left out. */
export function watchTask(listener: (reading: Reading) => void) {
  hear = listener
  return () => void (hear = undefined)
}

export async function startTask() {
  const { startLocationUpdatesAsync, Accuracy, ActivityType } = await import('expo-location')
  await startLocationUpdatesAsync(task, {
    accuracy: Accuracy.High,
    timeInterval: 5000,
    distanceInterval: 0, // a lorry that stands is followed too
    // iOS would take a long stop for the end of the drive.
    pausesUpdatesAutomatically: false,
    activityType: ActivityType.AutomotiveNavigation,
    showsBackgroundLocationIndicator: true,
    foregroundService: {
      notificationTitle: '运输定位中',
      notificationBody: '正在记录运输位置',
    },
  })
}

export async function stopTask() {
  const { stopLocationUpdatesAsync } = await import('expo-location')
  await stopLocationUpdatesAsync(task)
}

async function endForgotten() {
  if ((await isTaskRegisteredAsync(task)) && !drive.isOn) await stopTask()
}

// The task must be defined at each start of the app. If the app was ended during a drive, the system goes on bringing
// positions to the next start, and shows the notification of a drive that nobody follows: this ends both.
defineTask<{ locations?: Reading[] } | undefined>(task, async ({ data }) => {
  if (drive.isOn) data?.locations?.forEach((reading) => hear?.(reading))
  else await endForgotten()
})

// Android may show that notification without ever running the task: so this looks for it, too.
endForgotten().catch(() => undefined)
