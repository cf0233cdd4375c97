import { Collection } from '../store'
import { inDays } from '../time'
import { accounts } from './accounts'
import { customers } from './customers'
import { projects } from './projects'

/** Something that waits for a manager's word. */
export type Approval = { id: string; accountId: string; processName: string; completeTime: string }

const kinds = ['商机报价审批', '合同用印审批', '客户信用审批', '费用减免审批']

export const approvals = new Collection<Approval>(12001, (random) =>
  accounts
    .filter(({ role }) => role === 'manager' || role === 'excavator')
    .flatMap((account) => {
      const sites = projects.filter(({ merchantId }) => merchantId === account.merchantId)
      return kinds.map((kind, index) => {
        const site = random.pick(sites)
        return {
          accountId: account.id,
          processName: `${customers.get(site.customerId).name}-${site.name}-${kind}`,
          completeTime: inDays(index + 1, 18),
        }
      })
    }),
)

export const approvalsOf = (accountId: string) => approvals.filter((row) => row.accountId === accountId)
