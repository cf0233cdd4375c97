import { Collection, ofMerchant, partOf, type Key, type Row } from '../store'
import { inDays } from '../time'
import { accounts, staffOf, type Account } from './accounts'
import { clues, type Clue } from './clues'
import { customers } from './customers'
import { excavatorRepairs, type ExcavatorRepair } from './excavatorRepairs'
import { machines } from './machines'
import { opportunities, type Opportunity } from './opportunities'
import { orders, type Order } from './orders'
import { projects } from './projects'
import { repairs, type Repair } from './repairs'

/** What a manager is asked, and once he has decided, his word. Whoever works for the merchant may read it. */
export type Approval = {
  id: Key
  merchantId: Key
  processName: string
  completeTime: string
  decision?: { isApproved: boolean; comment: string; operatorName: string }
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

const nameOf = ({ customerId, projectId }: Opportunity | Clue | Order, kind: string) =>
  `${customers.find(customerId)?.name ?? ''}-${projects.find(projectId)?.name ?? ''}-${kind}`

type Question = Omit<Approval, 'id'>

/** That an opportunity's offer may be made. */
export const offerApproval = (opportunity: Opportunity): Question => ({
  merchantId: opportunity.merchantId,
  processName: nameOf(opportunity, '商机报价审批'),
  completeTime: inDays(2, 18),
  opportunityId: opportunity.id,
})

/** That a lead may be given to another store. */
export const transferApproval = (clue: Clue): Question => ({
  merchantId: clue.merchantId,
  processName: nameOf(clue, '线索转派审批'),
  completeTime: inDays(2, 18),
  clueId: clue.id,
})

/** That an order counts as signed on paper. */
export const signingApproval = (order: Order): Question => ({
  merchantId: order.merchantId,
  processName: nameOf(order, '线下签约审批'),
  completeTime: inDays(2, 18),
  orderId: order.id,
})

/** That machines may come before an enterprise has taken a person's order over. */
export const entryApproval = (order: Order, enterprise: string): Question => ({
  merchantId: order.merchantId,
  processName: nameOf(order, `转${enterprise}进场审批`),
  completeTime: inDays(1, 18),
  entryOrderId: order.id,
})

/** That a machine may be repaired as planned, or was repaired well. */
export const repairApproval = ({ id, merchantId, machineId, status }: Repair): Question => ({
  merchantId,
  processName: `${machines.get(machineId).selfNo}-${status === 'CONFIRMING' ? '维修结果确认' : '维修方案审批'}`,
  completeTime: inDays(1, 18),
  repairId: id,
})

/** The same for an excavator. */
export const excavatorRepairApproval = ({
  id,
  merchantId,
  machineId,
  status,
}: ExcavatorRepair): Question => ({
  merchantId,
  processName: `${machines.get(machineId).factoryNo}-${status === 'CONFIRMING' ? '维修结果审批' : '维修方案审批'}`,
  completeTime: inDays(1, 18),
  excavatorRepairId: id,
})

export const isApprover = ({ role }: Account) =>
  role === 'manager' || role === 'excavator' || role === 'merchant'

/** Who is asked first; the first word counts. */
export const approverFor = ({ merchantId }: Pick<Approval, 'merchantId'>) =>
  staffOf(merchantId).find(isApprover)

/** The question, as somebody has answered it before the start. */
function decided(question: Question, refusal?: string): Question {
  const operatorName = approverFor(question)?.name ?? ''
  return { ...question, decision: { isApproved: !refusal, comment: refusal ?? '', operatorName } }
}

export const approvals = new Collection<Approval>(12001, ofMerchant, () => {
  const merchantIds = new Set(
    accounts
      .all()
      .filter(isApprover)
      .flatMap(({ merchantId }) => merchantId ?? []),
  )
  return [...merchantIds].flatMap((merchantId) => {
    const own = partOf(opportunities, merchantId)
    const offers = (status: Opportunity['status']) =>
      own.filter((row) => row.status === status).map(offerApproval)
    const signings = (status: Order['status']) =>
      partOf(orders, merchantId)
        .filter((row) => row.status === status)
        .map(signingApproval)
    const plans = (...statuses: Repair['status'][]) =>
      partOf(repairs, merchantId)
        .filter(({ status }) => statuses.includes(status))
        .map(repairApproval)
    return [
      ...offers('APPROVED').map((question) => decided(question)),
      ...offers('APPROVAL_FAILED').map((question) => decided(question, '报价低于门店底价，请重新核价')),
      ...signings('APPROVE_NO_PASS').map((question) =>
        decided(question, '签约文件缺少承租方签章，请重新上传'),
      ),
      ...plans('REJECT').map((question) => decided(question, '请补充控制手柄的故障照片')),
      ...offers('WAIT_APPROVAL'),
      ...partOf(clues, merchantId)
        .filter(({ transfer }) => transfer && !transfer.isApproved)
        .map(transferApproval),
      ...signings('APPROVE_IN'),
      ...plans('AUDITING', 'CONFIRMING'),
      ...partOf(excavatorRepairs, merchantId)
        .filter(({ status }) => status === 'AUDITING' || status === 'CONFIRMING')
        .map(excavatorRepairApproval),
    ]
  })
})

/** Whether an approval waits for this account's decision. */
export const waitsFor =
  (account: Account) =>
  ({ merchantId, decision }: Approval) =>
    !decision && merchantId === account.merchantId && isApprover(account)

const subjects = [
  'opportunityId',
  'clueId',
  'orderId',
  'entryOrderId',
  'repairId',
  'excavatorRepairId',
] as const

/** What was last asked about a record. */
export const lastApproval = (subject: (typeof subjects)[number], { id }: Row) =>
  approvals.all().findLast((approval) => approval[subject] === id)

/** Adds a question, unless the same one still waits for its answer. */
export function askOnce(question: Question) {
  const isSame = (approval: Approval) =>
    !approval.decision &&
    approval.processName === question.processName &&
    subjects.every((name) => approval[name] === question[name])
  return approvals.all().find(isSame) ?? approvals.add(question)
}

/** Nobody has to decide on what was given up. */
export function withdrawApprovals({ id }: Opportunity | Clue | Repair | Order) {
  for (const approval of approvals.all()) {
    if (!approval.decision && subjects.some((name) => approval[name] === id)) approvals.remove(approval)
  }
}
