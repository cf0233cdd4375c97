import { eventEmitter } from './events'
import { noteWriting } from './request/endpoint'
import { timeLockStore } from './stores/timeLockStore'

/**
 * For what may have changed any record without saying which: a web page that closes, a message. The screen in sight loads
 * its records anew, the others do once they are in sight again.
 */
export function tellOfChanges() {
  noteWriting()
  timeLockStore.markAllStale()
  eventEmitter.emit('change:records')
}
