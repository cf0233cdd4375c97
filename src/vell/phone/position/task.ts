import { defineTask } from 'expo-task-manager'
import type { Reading } from './types'

/** Under this name the system brings positions, also while another app is in front. */
export const task = 'positions'

let hear: ((reading: Reading) => void) | undefined
export const hearTask = (listener?: typeof hear) => void (hear = listener)

// It must be there from the start: the system remembers the task when the app is ended on the way, and goes on bringing
// positions to the next start, with the notice of a transport that nobody follows any more.
defineTask<{ locations?: Reading[] } | undefined>(task, async ({ data }) => {
  if (hear) return data?.locations?.forEach(hear)
  const { stopLocationUpdatesAsync } = await import('expo-location')
  await stopLocationUpdatesAsync(task)
})
