import { completeSigning } from '../../business/completeSigning'
import { decideExcavatorRepair } from '../../business/excavatorRepairing'
import { decideRepair } from '../../business/repairing'
import { Refusal } from '../../refusal'
import { approvals, openRepairApproval } from '../../seed/approvals'
import { clues } from '../../seed/clues'
import { excavatorRepairs } from '../../seed/excavatorRepairs'
import { opportunities, type OpportunityStatus } from '../../seed/opportunities'
import { orders } from '../../seed/orders'
import { repairs } from '../../seed/repairs'
import { back, tell, type Field, type PageForm, type Visit } from '../pageForm'

/** Screens name an approval by its process, or by its task; in the list it is chosen. */
const approvalOf = (visit: Visit) =>
  ['processInstanceId', 'approveTaskId', 'id']
    .map((name) => visit.find(approvals, visit.param(name)))
    .find(Boolean) ?? visit.find(approvals, visit.value('approval'))

const decide = (status: OpportunityStatus) => (visit: Visit) => {
  const approval = approvalOf(visit)
  if (!approval) throw new Refusal(409, '该审批已处理，请重新打开')
  const opportunity = opportunities.find(approval.opportunityId)
  if (opportunity) opportunities.update(opportunity, { status })
  const clue = clues.find(approval.clueId)
  if (clue?.transfer) {
    const isApproved = status === 'APPROVED'
    clues.update(clue, { transfer: isApproved ? { ...clue.transfer, isApproved } : undefined })
  }
  const order = orders.find(approval.orderId)
  if (order && status === 'APPROVED') {
    completeSigning(order)
    if (order.staged) orders.update(order, { staged: { ...order.staged, status: 2 } })
  } else if (order) {
    orders.update(order, { status: order.staged ? order.status : 'APPROVE_NO_PASS', uploaded: undefined })
  }
  const repair = repairs.find(approval.repairId)
  if (repair) decideRepair(repair, status === 'APPROVED', visit.value('remark'), visit.account)
  const excavatorRepair = excavatorRepairs.find(approval.excavatorRepairId)
  if (excavatorRepair) {
    decideExcavatorRepair(excavatorRepair, status === 'APPROVED', visit.value('remark'))
  }
  approvals.remove(approval)
  return [tell('REFRESH_APPROVAL_LIST'), tell('REFRESH_HOME'), back]
}

const decisions = { 同意: decide('APPROVED'), 驳回: decide('APPROVAL_FAILED') }
const opinion: Field = { name: 'remark', label: '审批意见', type: 'textarea', isOptional: true }

/** Whoever repairs may read how far his plan is. */
const isWithManager = (visit: Visit) =>
  visit.list(repairs).some((repair) => openRepairApproval(repair)?.id === visit.param('processInstanceId'))

export const approvalForms: PageForm[] = [
  {
    title: '审批详情',
    paths: ['/league/approval-process/detail', '/v2/pages/approval/detail'],
    about(visit) {
      const approval = approvalOf(visit)
      if (!approval) return [['审批状态', isWithManager(visit) ? '等待店长审批' : '已处理']]
      return [
        ['审批事项', approval.processName],
        ['审批状态', '待审批'],
        ['截止时间', approval.completeTime],
      ]
    },
    fields: (visit) => (approvalOf(visit) ? [opinion] : []),
    actions: (visit) => (approvalOf(visit) ? decisions : {}),
  },
  {
    title: '待我审批',
    paths: ['/v2/pages/approval/list'],
    about: (visit) => [['待审批', `${visit.list(approvals).length}条`]],
    fields: (visit) =>
      visit.list(approvals).length
        ? [
            {
              name: 'approval',
              label: '审批事项',
              options: visit
                .list(approvals)
                .toReversed()
                .map(({ id, processName }) => [id, processName]),
            },
            opinion,
          ]
        : [],
    actions: (visit) => (visit.list(approvals).length ? decisions : {}),
  },
]
