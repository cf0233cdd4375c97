import { eventEmitter } from '@/services/events'

/** Another merchant may have been quicker, or the customer wants nothing any more: whoever shows the lead loads it anew. */
export function tellTaken() {
  eventEmitter.emit('update:lead-record')
  eventEmitter.emit('refresh:lead-hall')
}
