import type { ORDER_STATUS } from '@/services/constants'
import { Collection } from '../store'
import { daysAgo, inDays } from '../time'
import { authorizers } from './authorizers'
import { EXCAVATOR_MERCHANT } from './merchants'
import { models } from './models'
import { projects } from './projects'

export type OrderStatus = keyof typeof ORDER_STATUS

/** A lease order: which machines a customer rents for a site, and how far its contract has come. */
export type Order = {
  id: string
  contractId: string
  merchantId: string
  projectId: string
  customerId: string
  salesId: string
  status: OrderStatus
  lines: { modelId: string; num: number; leasingDays: number; taxDayPrice: number; taxMonthPrice: number }[]
  /** Who may act for the customer on the site. */
  authorizerIds: string[]
  /** What a contract needs before it can be signed is there. */
  isContractComplete: boolean
  entryDate: string
  endDate: string
  createTime: string
  /** Why it was cancelled: the reason's id and the user's words. */
  cancelled?: { reasonId: string; remark: string }
}

// As often as they come in a store's list.
const statuses: OrderStatus[] = [
  'COMPLETED_SIGN',
  'WAIT_START_SIGN',
  'WAIT_SIGN',
  'COMPLETED_SIGN',
  'APPROVE_IN',
  'WAIT_START_SIGN',
  'COMPLETED_SIGN',
  'APPROVE_NO_PASS',
  'END',
  'CANCEL',
]

export const orders = new Collection<Order>(21001, (random) =>
  projects.all().map(({ id: projectId, merchantId, customerId, salesId }, index) => {
    const excavators = merchantId === EXCAVATOR_MERCHANT
    const offered = models.filter((model) => model.excavators === excavators)
    const status = statuses[index % statuses.length] ?? 'END'
    const age = random.int(3, 90)
    const leasingDays = random.pick([15, 30, 60, 90])
    return {
      contractId: String(22001 + index),
      merchantId,
      projectId,
      customerId,
      salesId,
      status,
      lines: Array.from({ length: random.int(1, 3) }, () => {
        const { id: modelId, dayRent, monthRent } = random.pick(offered)
        return { modelId, num: random.int(1, 4), leasingDays, taxDayPrice: dayRent, taxMonthPrice: monthRent }
      }),
      authorizerIds: authorizers
        .filter((person) => person.customerId === customerId)
        .slice(0, 2)
        .map(({ id }) => id),
      isContractComplete: random.chance(0.7),
      entryDate: inDays(7 - age, 8),
      endDate: inDays(7 - age + leasingDays, 18),
      createTime: daysAgo(age, random.int(9, 18)),
    }
  }),
)

export const ordersOf = (merchantId?: string) => orders.filter((order) => order.merchantId === merchantId)
