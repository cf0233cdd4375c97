import { Collection, ofPerson, partOf, type Key } from '../store'
import { inDays } from '../time'
import { accounts } from './accounts'
import { customers } from './customers'
import { opportunities, type Opportunity } from './opportunities'
import { projects } from './projects'

/** Something that waits for a manager's word. */
export type Approval = {
  id: Key
  accountId: Key
  processName: string
  completeTime: string
  /** Whose offer it is about. */
  opportunityId?: Key
}

const kinds = ['合同用印审批', '客户信用审批', '费用减免审批']

const nameOf = ({ customerId, projectId }: Opportunity, kind: string) =>
  `${customers.get(customerId).name}-${projects.get(projectId).name}-${kind}`

/** That an opportunity's offer may be made. */
export const offerApproval = (opportunity: Opportunity, accountId: Key) => ({
  accountId,
  processName: nameOf(opportunity, '商机报价审批'),
  completeTime: inDays(2, 18),
  opportunityId: opportunity.id,
})

export const approvals = new Collection<Approval>(12001, ofPerson, (random) =>
  accounts
    .all()
    .filter(({ role }) => role === 'manager' || role === 'excavator')
    .flatMap(({ id: accountId, merchantId }) => {
      const own = partOf(opportunities, merchantId!)
      return [
        ...own.filter(({ status }) => status === 'WAIT_APPROVAL').map((row) => offerApproval(row, accountId)),
        ...kinds.map((kind, index) => ({
          accountId,
          processName: nameOf(random.pick(own), kind),
          completeTime: inDays(index + 1, 18),
        })),
      ]
    }),
)

/** The approval that an opportunity waits for, or the last one that it had. */
export const approvalIdOf = ({ id, approveId }: Opportunity) =>
  approvals.all().find(({ opportunityId }) => opportunityId === id)?.id ?? approveId
