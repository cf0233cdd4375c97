import { completeSigning } from '../../business/orders/completeSigning'
import { decideExcavatorRepair } from '../../business/repairs/excavatorRepairing'
import { decideRepair } from '../../business/repairs/repairing'
import { Refusal } from '../../refusal'
import type { Account } from '../../records/accounts'
import { approvals, approverFor, isApprover, waitsFor, type Approval } from '../../records/approvals'
import { clues } from '../../records/clues'
import { excavatorRepairs } from '../../records/excavatorRepairs'
import { opportunities, type OpportunityStatus } from '../../records/opportunities'
import { orders } from '../../records/orders'
import { repairs } from '../../records/repairs'
import { minuteOf } from '../../time'
import { linkTo } from '../links'
import { back, tell, type Field, type PageForm, type Row, type Visit } from '../pageForm'
import { matterOf } from './approvalMatters'

/** Screens name an approval by its process, or by its task. */
const approvalOf = (visit: Visit) =>
  ['processInstanceId', 'approveTaskId', 'id']
    .map((name) => visit.find(approvals, visit.param(name)))
    .find(Boolean)

const isAsked = (visit: Visit, approval?: Approval): approval is Approval =>
  Boolean(approval && waitsFor(visit.account)(approval))

const decide = (status: OpportunityStatus) => (visit: Visit) => {
  const approval = approvalOf(visit)
  if (!isAsked(visit, approval)) throw new Refusal(409, '该审批已处理，请重新打开')
  const [isApproved, comment] = [status === 'APPROVED', visit.value('remark')]
  approvals.update(approval, { decision: { isApproved, comment, operatorName: visit.account.name } })
  const opportunity = opportunities.find(approval.opportunityId)
  if (opportunity) opportunities.update(opportunity, { status })
  const clue = clues.find(approval.clueId)
  if (clue?.transfer) {
    clues.update(clue, { transfer: isApproved ? { ...clue.transfer, isApproved } : undefined })
  }
  const order = orders.find(approval.orderId)
  if (order && isApproved) completeSigning(order)
  else if (order) {
    orders.update(order, { status: order.staged ? order.status : 'APPROVE_NO_PASS', uploaded: undefined })
  }
  const repair = repairs.find(approval.repairId)
  if (repair) decideRepair(repair, isApproved, comment)
  const excavatorRepair = excavatorRepairs.find(approval.excavatorRepairId)
  if (excavatorRepair) decideExcavatorRepair(excavatorRepair, isApproved, comment)
  return [tell('REFRESH_APPROVAL_LIST'), back]
}

const decisions = { 同意: decide('APPROVED'), 驳回: decide('APPROVAL_FAILED') }
const opinion: Field = { name: 'remark', label: '审批意见', type: 'textarea', isOptional: true }

const verdictOf = ({ decision }: Approval) => {
  if (!decision) return '待审批'
  return decision.isApproved ? '已通过' : '已驳回'
}

/** Whether a question is about what a seller looks after. */
const isAskedBy =
  ({ id }: Account) =>
  ({ clueId, opportunityId, orderId, entryOrderId }: Approval) =>
    [clues.find(clueId), opportunities.find(opportunityId), orders.find(orderId ?? entryOrderId)].some(
      (row) => row?.salesId === id,
    )

const detailPath = '/v2/pages/approval/detail'

export const approvalForms: PageForm[] = [
  {
    title: '审批详情',
    paths: ['/league/approval-process/detail', detailPath],
    about(visit) {
      const approval = approvalOf(visit)
      if (!approval) return [['审批状态', '已处理']]
      const { processName, completeTime, decision } = approval
      return [
        ['审批事项', processName],
        ['审批状态', verdictOf(approval)],
        ['审批人', decision?.operatorName ?? approverFor(approval)?.name],
        decision ? ['审批意见', decision.comment] : ['截止时间', completeTime],
        ...matterOf(visit, approval),
      ]
    },
    fields: (visit) => (isAsked(visit, approvalOf(visit)) ? [opinion] : []),
    actions: (visit) => (isAsked(visit, approvalOf(visit)) ? decisions : {}),
  },
  {
    title: '我的审批',
    paths: ['/v2/pages/approval/list'],
    about(visit) {
      const { account } = visit
      const decides = isApprover(account)
      const own = visit.list(approvals).filter(decides ? waitsFor(account) : isAskedBy(account))
      if (!own.length) return [['待审批', '暂无']]
      return own.toReversed().map((approval): Row => {
        const uri = `${detailPath}?processInstanceId=${approval.id}`
        return [
          decides ? `${minuteOf(approval.completeTime).slice(5)}前` : verdictOf(approval),
          linkTo({ uri, webview: '/single-webview' }, approval.processName),
        ]
      })
    },
  },
]
