import { eventEmitter } from '@/services/events'

/** Has the lead loaded anew wherever it shows: somebody else may have taken it, or the customer given up. */
export function tellTaken() {
  eventEmitter.emit('update:lead-record')
  eventEmitter.emit('refresh:lead-hall')
}
