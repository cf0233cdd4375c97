import { eventEmitter } from './events'
import { noteWriting } from './request/endpoint'
import { timeLockStore } from './stores/timeLockStore'

/**
 * For what may have changed any record without saying which: a web page that closes, a message about news. Whoever
 * shows records loads them anew, or once he is seen again.
 */
export function tellOfChanges() {
  noteWriting()
  timeLockStore.release()
  eventEmitter.emit('change:records')
}
