import type { ORDER_STATUS } from '@/services/constants'
import { Collection, ofMerchant, type Draft, type Key } from '../store'
import { inDays } from '../time'
import { authorizers } from './authorizers'
import { opportunities, type Demand, type OpportunityStatus } from './opportunities'

export type OrderStatus = keyof typeof ORDER_STATUS

/** A lease order: which machines a customer rents for a site, and how far its contract has come. */
export type Order = {
  id: Key
  contractId: string
  opportunityId: Key
  merchantId: Key
  projectId: Key
  customerId: Key
  salesId: Key
  status: OrderStatus
  lines: Demand[]
  /** Who may act for the customer on the site. */
  authorizerIds: Key[]
  /** What a contract needs before it can be signed is there. */
  isContractComplete: boolean
  entryDate: string
  endDate: string
  createTime: string
  /** Why it was cancelled: the reason's id and the user's words. */
  cancelled?: { reasonId: string; remark: string }
}

/** How the orders stand that came of opportunities. */
const statuses: Partial<Record<OpportunityStatus, OrderStatus[]>> = {
  WAIT_SIGN: ['WAIT_START_SIGN', 'WAIT_SIGN', 'APPROVE_IN', 'WAIT_START_SIGN', 'APPROVE_NO_PASS'],
  SIGNED: [...Array<OrderStatus>(6).fill('COMPLETED_SIGN'), 'END'],
  DEFEAT: ['CANCEL'],
}

/** Where signed orders stand today: so many days after their entry or their end. */
// prettier-ignore
const days: ['entry' | 'end', number][] = [
  ['entry', -1], ['entry', 12], ['entry', 8], ['end', -1], ['entry', 9], ['entry', 0], ['entry', 14], ['end', 1],
  ['entry', 6], ['entry', -3], ['entry', 10], ['end', 0], ['entry', 1], ['entry', 5], ['entry', 11], ['end', 2],
]

const dayOf = (status: OrderStatus, place: number) => {
  if (status === 'COMPLETED_SIGN') return days[place % days.length]
  return status === 'END' ? (['end', 12] as const) : undefined
}

export const orders = new Collection<Order>(21001, ofMerchant, (random) => {
  const rows: Draft<Order>[] = []
  for (const opportunity of opportunities.all()) {
    const { id: opportunityId, merchantId, projectId, customerId, salesId, demands } = opportunity
    const possible = statuses[opportunity.status] ?? []
    const place = rows.filter(({ status }) => possible.includes(status)).length
    const status = possible[place % possible.length]
    if (!status || !projectId || !customerId) continue

    const leasingDays = demands[0]?.leasingDays ?? 30
    const [event, passed] = dayOf(status, place) ?? ['entry', -random.int(4, 15)]
    const entry = event === 'entry' ? -passed : -passed - leasingDays
    rows.push({
      contractId: String(22001 + rows.length),
      opportunityId,
      merchantId,
      projectId,
      customerId,
      salesId,
      status,
      lines: demands,
      authorizerIds: authorizers
        .all()
        .filter((person) => person.customerId === customerId)
        .slice(0, 2)
        .map(({ id }) => id),
      isContractComplete: random.chance(0.7),
      entryDate: inDays(entry, 8),
      endDate: inDays(entry + leasingDays, 18),
      createTime: inDays(Math.min(entry, 0) - random.int(3, 9), random.int(9, 18)),
    })
  }
  return rows
})
