import type { LeaseOrder } from '@/services/apis/types'
import { lastApproval } from '../../records/approvals'
import { customers } from '../../records/customers'
import type { Order } from '../../records/orders'
import { actingPerson } from './orderParties'

/** How far the manager is with an order's signed papers, and what he has said of them. */
export function signingProgress(order: Order, name: string) {
  const approval = lastApproval('orderId', order)
  const decision = approval?.decision
  const [result, appProgress] = !decision
    ? ['审批中', 'PROCESSING']
    : decision.isApproved
      ? ['审批通过', 'PASS']
      : ['审批不通过', 'REJECT']
  return {
    appProgressDesc: `${name}${result}`,
    progress: '店长审批',
    content: decision?.comment,
    appProgress,
    apId: approval?.id,
    processInstanceId: approval?.id,
  }
}

const stages = ['分段签约，待个人签约', '分段签约，待企业换签', '分段签约完成']

/** What the company has still to do, and what has become of the papers that it has signed. */
function takeoverOf(order: Order, { status, until }: NonNullable<Order['staged']>) {
  if (status === 2) return '企业已换签'
  if (order.uploaded) return '企业签约文件审批中'
  const isRefused = status === 1 && lastApproval('orderId', order)
  return `${isRefused ? '企业签约文件审批不通过，' : '企业'}需在 ${until.slice(0, 10)} 前完成换签`
}

/** How far an order is that a person signs first and his company afterwards. */
export function stageOf(order: Order): Pick<LeaseOrder, 'stageSigningFlag' | 'stageSigning'> {
  const { staged, customerId, uploaded } = order
  if (!staged) return { stageSigningFlag: false }
  const { status, signerId, personalSignDate, until } = staged
  const signer = actingPerson(signerId)
  return {
    stageSigningFlag: true,
    stageSigning: {
      stageSigningStatus: status,
      stageSigningStatusDesc: stages[status],
      personalSigningStatusDesc: status
        ? `个人已签约（${personalSignDate}）`
        : '待个人签约，签约后可安排进场',
      enterpriseSigningStatusDesc: takeoverOf(order, staged),
      personalSignerName: signer?.name,
      personalSignerPhone: signer?.phone,
      personalSignerIdNumber: signer?.idCardNo,
      personalSignerAddress: customers.get(customerId).place.fullAddress,
      personalSignDate,
      // Once the company has sent its papers back, no machine is threatened any more.
      changeSignExpDate: uploaded ? undefined : until,
    },
  }
}
