import { Collection, ofPerson, partOf, type Key } from '../store'
import { inDays } from '../time'
import { accounts } from './accounts'
import { clues, type Clue } from './clues'
import { customers } from './customers'
import { excavatorRepairs, type ExcavatorRepair } from './excavatorRepairs'
import { machines } from './machines'
import { opportunities, type Opportunity } from './opportunities'
import { orders, type Order } from './orders'
import { projects } from './projects'
import { repairs, type Repair } from './repairs'

/** Something that waits for a manager's word. */
export type Approval = {
  id: Key
  accountId: Key
  processName: string
  completeTime: string
  /** Whose offer it is about. */
  opportunityId?: Key
  /** Which lead another store is to get. */
  clueId?: Key
  /** Whose signed papers were uploaded. */
  orderId?: Key
  /** Whose machines are to come before an enterprise has signed. */
  entryOrderId?: Key
  /** Whose plan or result was handed in. */
  repairId?: Key
  excavatorRepairId?: Key
}

const kinds = ['合同用印审批', '客户信用审批', '费用减免审批']

const nameOf = ({ customerId, projectId }: Opportunity | Clue | Order, kind: string) =>
  `${customers.find(customerId)?.name ?? ''}-${projects.find(projectId)?.name ?? ''}-${kind}`

/** That an opportunity's offer may be made. */
export const offerApproval = (opportunity: Opportunity, accountId: Key) => ({
  accountId,
  processName: nameOf(opportunity, '商机报价审批'),
  completeTime: inDays(2, 18),
  opportunityId: opportunity.id,
})

/** That a lead may be given to another store. */
export const transferApproval = (clue: Clue, accountId: Key) => ({
  accountId,
  processName: nameOf(clue, '线索转派审批'),
  completeTime: inDays(2, 18),
  clueId: clue.id,
})

/** That an order counts as signed on paper. */
export const signingApproval = (order: Order, accountId: Key) => ({
  accountId,
  processName: nameOf(order, '线下签约审批'),
  completeTime: inDays(2, 18),
  orderId: order.id,
})

/** That machines may come before an enterprise has taken a person's order over. */
export const entryApproval = (order: Order, accountId: Key, enterprise: string) => ({
  accountId,
  processName: nameOf(order, `转${enterprise}进场审批`),
  completeTime: inDays(1, 18),
  entryOrderId: order.id,
})

/** That a machine may be repaired as planned, or was repaired well. */
export const repairApproval = ({ id, machineId, status }: Repair, accountId: Key) => ({
  accountId,
  processName: `${machines.get(machineId).selfNo}-${status === 'CONFIRMING' ? '维修结果确认' : '维修方案审批'}`,
  completeTime: inDays(1, 18),
  repairId: id,
})

/** The same for an excavator. */
export const excavatorRepairApproval = (
  { id, machineId, status }: ExcavatorRepair,
  accountId: Key,
): Omit<Approval, 'id'> => ({
  accountId,
  processName: `${machines.get(machineId).factoryNo}-${status === 'CONFIRMING' ? '维修结果审批' : '维修方案审批'}`,
  completeTime: inDays(1, 18),
  excavatorRepairId: id,
})

export const approvals = new Collection<Approval>(12001, ofPerson, (random) =>
  accounts
    .all()
    .filter(({ role }) => role === 'manager' || role === 'excavator')
    .flatMap(({ id: accountId, merchantId }) => {
      const own = partOf(opportunities, merchantId!)
      return [
        ...own.filter(({ status }) => status === 'WAIT_APPROVAL').map((row) => offerApproval(row, accountId)),
        ...partOf(clues, merchantId!)
          .filter(({ transfer }) => transfer && !transfer.isApproved)
          .map((clue) => transferApproval(clue, accountId)),
        ...partOf(orders, merchantId!)
          .filter(({ status }) => status === 'APPROVE_IN')
          .map((order) => signingApproval(order, accountId)),
        ...(own.length ? kinds : []).map((kind, index) => ({
          accountId,
          processName: nameOf(random.pick(own), kind),
          completeTime: inDays(index + 1, 18),
        })),
        ...partOf(repairs, merchantId!)
          .filter(({ status }) => status === 'AUDITING' || status === 'CONFIRMING')
          .map((repair) => repairApproval(repair, accountId)),
        ...partOf(excavatorRepairs, merchantId!)
          .filter(({ status }) => status === 'AUDITING' || status === 'CONFIRMING')
          .map((repair) => excavatorRepairApproval(repair, accountId)),
      ]
    }),
)

/** What is asked again, since the first answer got lost, is the same question. */
export const askOnce = (asked: Omit<Approval, 'id'>) =>
  approvals
    .all()
    .find(
      ({ processName, entryOrderId }) =>
        processName === asked.processName && entryOrderId === asked.entryOrderId,
    ) ?? approvals.add(asked)

/** The approval that an opportunity waits for, or the last one that it had. */
export const approvalIdOf = ({ id, approveId }: Opportunity) =>
  approvals.all().find(({ opportunityId }) => opportunityId === id)?.id ?? approveId

/** The approval that an order's signed papers wait for; a decided one keeps the order's number. */
export const signingApprovalIdOf = ({ id }: Order) =>
  approvals.all().find(({ orderId }) => orderId === id)?.id ?? id

/** Nobody has to decide on an offer or a lead that was given up. */
export function withdrawApprovals({ id }: Opportunity | Clue) {
  for (const approval of approvals.all())
    if (approval.opportunityId === id || approval.clueId === id) approvals.remove(approval)
}

/** What a repair's plan or result waits for. */
export const openRepairApproval = ({ id }: Repair) => approvals.all().find(({ repairId }) => repairId === id)
