import { Collection, ofPerson, type Key } from '../store'
import { inDays } from '../time'
import { accounts } from './accounts'
import { customers } from './customers'
import { opportunities } from './opportunities'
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

const kinds = ['商机报价审批', '合同用印审批', '客户信用审批', '费用减免审批']

export const approvals = new Collection<Approval>(12001, ofPerson, (random) =>
  accounts
    .all()
    .filter(({ role }) => role === 'manager' || role === 'excavator')
    .flatMap(({ id: accountId, merchantId }) =>
      kinds.map((kind, index) => {
        const { customerId, projectId } = random.pick(
          opportunities.all().filter((row) => row.merchantId === merchantId),
        )
        return {
          accountId,
          processName: `${customers.get(customerId).name}-${projects.get(projectId).name}-${kind}`,
          completeTime: inDays(index + 1, 18),
        }
      }),
    ),
)
