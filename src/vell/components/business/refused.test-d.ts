// What must not compile. `tsc` complains here as soon as one of these mistakes is let through.
import { eventEmitter } from '@/services/events'
import type { Signal } from '@/services/events'

export function misnamedEvents() {
  // @ts-expect-error no such event
  eventEmitter.emit('refresh:costumer')
  // @ts-expect-error the customer is missing
  eventEmitter.emit('pick:customer')
  // @ts-expect-error carries one customer, not several
  eventEmitter.addListener('pick:customer', (customers: unknown[]) => customers.length)
}

// @ts-expect-error a submit sends nothing along, and listeners wait for a customer
export const afterSubmit: Signal[] = ['pick:customer']
