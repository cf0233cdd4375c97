import dayjs from 'dayjs'
import type { FileRecord } from '@/services/apis/types'
import type { ORDER_STATUS } from '@/services/constants'
import { endOfLease } from '../business/money/rent'
import { drawnPhoto } from '../platform/photos'
import { Collection, ofMerchant, type Draft, type Key } from '../store'
import { inDays, TIME } from '../time'
import { authorizers } from './authorizers'
import { EXCAVATOR_MERCHANT } from './merchants'
import { opportunities, type Demand, type OpportunityStatus, type OpportunityTerms } from './opportunities'

export type OrderStatus = keyof typeof ORDER_STATUS

/** That one of an order's two papers is signed. */
export type SignedPaper = {
  date: string
  /** What was uploaded; without any it was signed online. */
  files?: FileRecord[]
}

/** A person signs first, his enterprise takes the order over afterwards. */
export type StagedSigning = {
  /** 0 the person has to sign, 1 the enterprise has to, 2 both have. */
  status: 0 | 1 | 2
  signerId: Key
  personalSignDate?: string
  /** By when the enterprise has to sign. */
  until: string
}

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
  /** Who answers for the store, where it is not the sales person. */
  contact?: { name: string; phone: string }
  /** The list of machines, and the framework contract, which may be older than the order. */
  signed: { order?: SignedPaper; contract?: SignedPaper }
  /** The signed contract has not come back yet: what the machines cost is an estimate. */
  isContractOut?: boolean
  /** Papers that wait for the manager's approval. */
  uploaded?: Order['signed']
  /** What was agreed after the order was made. */
  addenda?: {
    invoiceLimitDay: string
    specialContents: string
    /** By the id of their line. */
    accessories: Record<string, string>
  }
  /** The terms, once the contract has changed them. */
  contractTerms?: OpportunityTerms
  staged?: StagedSigning
  /** 0 the store's own, 1 sold by the platform's telephone sales, 2 handed over by the platform */
  sourceType: 0 | 1 | 2
  /** Ended because the money that was paid ahead was released for other orders. */
  isReleased?: boolean
  /** Why it was cancelled: the reason's id and the user's words. */
  cancelled?: { reasonId: string; remark: string }
}

/** Machines may come or have come for it. */
export const isSigned = ({ status }: Pick<Order, 'status'>) => status === 'COMPLETED_SIGN' || status === 'END'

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

const dayOf = (status: OrderStatus, index: number) => {
  if (status === 'COMPLETED_SIGN') return days[index % days.length]
  // No two have ended on the same day: the carrier could not have fetched all their machines.
  return status === 'END' ? (['end', 12 + index] as const) : undefined
}

type Beginning = Pick<Order, 'merchantId' | 'status' | 'authorizerIds' | 'createTime'>

/** What is signed already; of the open orders, half belong to customers who have a framework contract. */
function signedFor(order: Beginning, index: number): Order['signed'] {
  const date = order.createTime.slice(0, 10)
  if (isSigned(order)) return { order: { date }, contract: { date } }
  // Excavators' orders each have a contract of their own.
  return index % 2 && order.merchantId !== EXCAVATOR_MERCHANT
    ? { contract: { date: inDays(-90).slice(0, 10) } }
    : {}
}

/** What both have signed by hand, photographed for the manager. */
function uploadedFor({ status, createTime }: Beginning): Order['uploaded'] {
  if (status !== 'APPROVE_IN') return undefined
  const paper = { date: createTime.slice(0, 10), files: [drawnPhoto('file-signature'), drawnPhoto('stamp')] }
  return { order: paper, contract: paper }
}

/** Some of the store's customers sign in two steps. */
function stagedFor(order: Beginning, index: number): StagedSigning | undefined {
  const { merchantId, status, authorizerIds, createTime } = order
  const [signerId] = authorizerIds
  if (merchantId === EXCAVATOR_MERCHANT || !signerId) return undefined
  const until = inDays(15, 23, 59)
  if (status === 'WAIT_SIGN' && index % 2) return { status: 0, signerId, until }
  if (status !== 'COMPLETED_SIGN' || index % 6 !== 5) return undefined
  return { status: index % 12 === 5 ? 1 : 2, signerId, until, personalSignDate: createTime.slice(0, 10) }
}

/** The customer himself signs, and may have named another. */
function actingIn(customerId: Key) {
  const named = authorizers.all().find((person) => person.customerId === customerId)
  return named ? [customerId, named.id] : [customerId]
}

export const orders = new Collection<Order>(21001, ofMerchant, (random) => {
  const rows: Draft<Order>[] = []
  for (const opportunity of opportunities.all()) {
    const { id: opportunityId, merchantId, projectId, customerId, salesId, demands } = opportunity
    const possible = statuses[opportunity.status] ?? []
    const index = rows.filter(({ status }) => possible.includes(status)).length
    const status = opportunity.isAwaitingEntry ? 'COMPLETED_SIGN' : possible[index % possible.length]
    if (!status || !projectId || !customerId) continue

    const leasingDays = demands[0]?.leasingDays ?? 30
    const [event, passed] = opportunity.isAwaitingEntry
      ? (['entry', -8] as const)
      : (dayOf(status, index) ?? ['entry', -random.int(4, 15)])
    const entry = event === 'entry' ? -passed : 1 - passed - leasingDays
    const order = {
      contractId: String(22001 + rows.length),
      opportunityId,
      merchantId,
      projectId,
      customerId,
      salesId,
      status,
      lines: demands,
      authorizerIds: actingIn(customerId),
      isContractComplete: random.chance(0.7),
      entryDate: inDays(entry, 8),
      endDate: endOfLease(inDays(entry, 8), demands),
      createTime: inDays(Math.min(entry, 0) - random.int(3, 9), random.int(9, 18)),
    }
    const before = dayjs(order.createTime).subtract(1, 'day').format(TIME)
    if (before < opportunity.createTime) opportunity.createTime = before
    // The order is for the day for which its machines were wanted.
    opportunity.entryDate = order.entryDate.slice(0, 10)
    for (const { lease } of demands) if (lease) lease.entryDate = opportunity.entryDate
    const sameStatus = rows.filter((row) => row.status === status).length
    rows.push({
      ...order,
      signed: signedFor(order, sameStatus),
      uploaded: uploadedFor(order),
      isContractOut: merchantId === EXCAVATOR_MERCHANT && status === 'COMPLETED_SIGN' && sameStatus % 3 === 1,
      staged: stagedFor(order, sameStatus),
      ...(status === 'CANCEL' && { cancelled: opportunity.defeated }),
      sourceType: status === 'COMPLETED_SIGN' && sameStatus % 6 === 2 ? 1 : 0,
    })
  }
  return rows
})
