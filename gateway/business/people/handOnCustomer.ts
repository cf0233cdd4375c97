import { clues } from '../../records/clues'
import type { Customer } from '../../records/customers'
import { opportunities } from '../../records/opportunities'
import { orders } from '../../records/orders'
import { projects } from '../../records/projects'
import type { Key } from '../../store'
import { now } from '../../time'

/**
 * Gives a customer to another colleague, with all of his that the former one looks after. What the former one has done, as
 * a visit, stays his.
 */
export function handOnCustomer(customer: Customer, to: Key) {
  const { id, salesId: from, formerSales = [] } = customer
  if (from === to) return
  Object.assign(customer, { salesId: to, formerSales: [...formerSales, { salesId: from, until: now() }] })

  // A lead that came from another store has an owner in each of the two.
  const leads = clues.all().flatMap((clue) => [clue, clue.transfer?.owner ?? []].flat())
  for (const record of [...projects.all(), ...leads, ...opportunities.all(), ...orders.all()]) {
    if (record.customerId === id && record.salesId === from) record.salesId = to
  }
}
