import { eventEmitter } from './events'

/** Counts logins and logouts, so that a late reply can tell that its login has ended. */
let session = 0

export const currentSession = () => session

export function nextSession() {
  session++
  eventEmitter.emit('session:next')
}
