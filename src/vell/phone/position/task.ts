import { defineTask, isTaskRegisteredAsync } from 'expo-task-manager'
import { isAndroid } from '../platform'
import type { Reading } from './types'

/** Under this name the system brings positions, also while another app is in front. */
export const task = 'positions'

let hear: ((reading: Reading) => void) | undefined
export const hearTask = (listener?: typeof hear) => void (hear = listener)

async function endForgotten() {
  if (!(await isTaskRegisteredAsync(task))) return
  const { stopLocationUpdatesAsync } = await import('expo-location')
  if (!hear) await stopLocationUpdatesAsync(task)
}

// The task must be defined from the start: the system remembers it when the app is ended on the way, and goes on
// bringing positions to the next start, with the notice of a transport that nobody follows any more.
defineTask<{ locations?: Reading[] } | undefined>(task, async ({ data }) => {
  if (hear) return data?.locations?.forEach(hear)
  await endForgotten()
})

// Without Play services the system brings back the notice but never runs the task, so a forgotten one is ended here.
if (isAndroid) endForgotten().catch(() => undefined)
