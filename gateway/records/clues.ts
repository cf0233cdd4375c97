import { Collection, partOf, type Key, type Viewer } from '../store'
import { daysAgo, inDays } from '../time'
import { isSeller, staffOf } from './accounts'
import { customers } from './customers'
import { defeatReasons } from './defeatReasons'
import { EXCAVATOR_MERCHANT, SETTLED_MERCHANT, STORE_MERCHANT } from './merchants'
import { classes } from './models'
import type { Demand, Opportunity } from './opportunities'
import { projects } from './projects'

/** Who looks after a lead, and the customer and the site as his store keeps them. */
export type ClueOwner = { salesId: Key; customerId: Key; projectId: Key }

/** A lead's way to another store. */
export type ClueTransfer = {
  receiverId: Key
  /** By the manager of the store that gives the lead away; the receiving store sees it only then. */
  isApproved: boolean
  /** The receiving store's member of staff, once the lead was given to one. */
  owner?: ClueOwner
}

/** What the sales staff have heard of a customer's demand, until an opportunity comes of it. */
export type Clue = ClueOwner & {
  id: Key
  merchantId: Key
  demands: Demand[]
  entryDate: string
  createTime: string
  source?: string
  /** An opportunity bears the id of the lead from which it comes. */
  stage: 'OPEN' | 'DEFEAT' | 'CONVERTED'
  defeated?: Opportunity['defeated']
  transfer?: ClueTransfer
}

const ofItsStores = ({ merchantId, transfer }: Clue, viewer: Viewer) =>
  merchantId === viewer.merchantId ||
  Boolean(transfer?.isApproved && transfer.receiverId === viewer.merchantId)

/** The states of leads, in the proportion in which the store's list has them. */
const kinds: { stage?: Clue['stage']; isLate?: boolean; transfer?: 'asked' | 'given' }[] = [
  {},
  {},
  { isLate: true },
  {},
  { stage: 'DEFEAT' },
  {},
  { transfer: 'asked' },
  {},
  { isLate: true },
  { transfer: 'given' },
]

// Opportunities start at 20001: the ids of leads have to stay below.
export const clues = new Collection<Clue>(18001, ofItsStores, (random) => {
  const types = classes.all().filter(({ level, excavators }) => level === 3 && !excavators)
  const demands = (): Demand[] =>
    [...new Set([random.pick(types).id, random.pick(types).id])].map((spuId) => ({
      spuId,
      num: random.int(1, 4),
      leasingDays: 0,
      taxDayPrice: 0,
      taxMonthPrice: 0,
    }))
  const clueOn = (
    { id: projectId, merchantId, customerId, salesId }: (typeof sites)[number],
    age: number,
  ) => ({
    merchantId,
    projectId,
    customerId: customerId ?? random.pick(partOf(customers, merchantId)).id,
    salesId,
    demands: demands(),
    entryDate: inDays(random.int(3, 25)).slice(0, 10),
    createTime: daysAgo(age, random.int(9, 18)),
    stage: 'OPEN' as const,
  })

  const losses = defeatReasons
    .flatMap(({ children }) => children)
    .filter(({ forceCauseDesc }) => !forceCauseDesc)
  const sites = partOf(projects, STORE_MERCHANT)
  const [buyer] = staffOf(SETTLED_MERCHANT)
  const own = sites.slice(4, 40).map((site, index) => {
    const { stage = 'OPEN', isLate, transfer } = kinds[index % kinds.length]!
    const clue = clueOn(site, 1 + Math.floor(index / 2))
    const { customerId, projectId } = clue
    return {
      ...clue,
      stage,
      ...(isLate && { entryDate: daysAgo(random.int(1, 9)).slice(0, 10) }),
      ...(stage === 'DEFEAT' && { defeated: { reasonId: random.pick(losses).id, remark: '' } }),
      ...(transfer && {
        transfer: {
          receiverId: SETTLED_MERCHANT,
          isApproved: transfer === 'given',
          owner: transfer === 'given' && buyer ? { salesId: buyer.id, customerId, projectId } : undefined,
        },
      }),
    }
  })
  // Excavator stores pass on what they hear of other machines.
  const [giver] = staffOf(EXCAVATOR_MERCHANT).filter(isSeller)
  const received = partOf(projects, EXCAVATOR_MERCHANT)
    .slice(0, 4)
    .map((site, index) => ({
      ...clueOn(site, 2 * index),
      salesId: giver?.id ?? site.salesId,
      transfer: { receiverId: STORE_MERCHANT, isApproved: true },
    }))
  return [...own, ...received]
})
