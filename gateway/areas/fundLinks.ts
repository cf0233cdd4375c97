// Money that came in without saying what for, and what it is put on.
import { Apis } from '@/services/apis'
import type { Amount, Id, UnlinkedFund } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { isSameId } from '@/services/isSameId'
import { money } from '@/services/money'
import { receivableFor } from '../business/money/billing'
import { receivableRecord } from '../business/money/billRecords'
import { allowPayment, owedFor } from '../business/money/reckoning'
import { yuan } from '../business/money/rent'
import { on, onCreate, type Call } from '../endpoints'
import { lesseeOf } from '../business/orders/orderParties'
import { Refusal } from '../refusal'
import { funds, isUsed, type Fund } from '../records/funds'
import { opportunities } from '../records/opportunities'
import { orders } from '../records/orders'
import { projects } from '../records/projects'
import { transfers, type Transfer } from '../records/transfers'
import { now } from '../time'

const unlinkedFund = (transfer: Transfer): UnlinkedFund => ({
  billPayFlowId: transfer.id,
  payFlowSeqId: transfer.id,
  payAmount: money.print(transfer.amount),
  payAccountName: transfer.payer,
  payAccountNo: transfer.accountNo,
  postscript: transfer.postscript,
  lessorSubjectId: transfer.subjectId,
  associableLessees: transfer.lessees.map((lesseeName) => ({ lesseeName })),
  associableLesseeTip: transfer.lessees.length ? `可关联承租方：${transfer.lessees.join('、')}` : '',
})

on(Apis.projectBilling.unlinkedAmountList, (call) =>
  call.page(
    call
      .list(transfers)
      .filter(({ isLinked }) => !isLinked)
      .sort((one, other) => other.time.localeCompare(one.time))
      .map(unlinkedFund),
  ),
)

on(Apis.projectBilling.orderFeesList, (call) => {
  call.need('lesseeId')
  const { orders: own } = receivableFor(call, call.need('projectId'), call.text('lesseeId'))
  return own.flatMap((order) => {
    const owed = owedFor(order)
    if (!owed) return []
    return [
      {
        orderId: order.id,
        orderCode: `DD${order.id}`,
        unPaidAmount: yuan(owed),
        lessorSubjectId: opportunities.get(order.opportunityId).terms.sign?.storeSignSubjectId,
        lesseeId: order.customerId,
      },
    ]
  })
})

type Part = Pick<Fund, 'customerId' | 'orderId' | 'projectId'> & { amount: string }

const isSum = (text: string) => /^\d+\.?\d{0,2}$/.test(text)

/** Puts all of a transfer on what it was paid for, once and to the cent. */
function link(call: Call, flowId: unknown, parts: Part[]) {
  const transfer = call.find(transfers, String(flowId))
  if (!transfer) throw new Refusal(404, '资金不存在')
  if (transfer.isLinked) throw new Refusal(400, '该笔资金已关联，不可重复关联')
  if (!parts.every(({ amount }) => isSum(amount))) throw new Refusal(400, '关联金额有误，请重新填写')
  if (!parts.length || money.compare(money.add(...parts.map(({ amount }) => amount)), transfer.amount))
    throw new Refusal(400, '关联金额之和与转入金额不一致')

  const { merchantId, id: transferId } = transfer
  const added = parts
    .filter(({ amount }) => money.compare(amount, 0) > 0)
    .map(({ amount, ...target }) =>
      funds.add({
        ...target,
        ...{ merchantId, transferId, way: '银行转账', time: now() },
        amount: Number(money.print(amount)),
      }),
    )
  transfers.update(transfer, { isLinked: true })
  return { customerId: added[0]?.customerId, accountBalanceFlowId: added[0]?.id }
}

type Sent = Record<string, Amount | null | undefined>
const rowsOf = (value: unknown) => (Array.isArray(value) ? value.filter(isRecord) : []) as Sent[]

onCreate(Apis.projectBilling.linkAmountForProjects, (call) => {
  const rows = rowsOf(call.data.associateProjects)
  const flowId: Id = rows[0]?.billPayFlowId ?? ''
  if (!rows.every(({ billPayFlowId }) => isSameId(billPayFlowId, flowId)))
    throw new Refusal(400, '一次只能关联一笔资金')
  const parts = rows.map(({ projectId, lesseesId, associateAmount }) => {
    const { project, customer } = receivableFor(call, String(projectId), String(lesseesId))
    return { projectId: project.id, customerId: customer.id, amount: String(associateAmount) }
  })
  return link(call, flowId, parts)
})

onCreate(Apis.projectBilling.linkAmountForOrders, (call) => {
  const parts = rowsOf(call.data.paymentAllocateAmountList).map(({ specificBizDataId, allocateAmount }) => {
    const order = call.find(orders, specificBizDataId)
    if (!order) throw new Refusal(404, '订单不存在')
    // A transfer is put on something as a whole, though it be more than the order needs.
    allowPayment(order)
    return { orderId: order.id, customerId: order.customerId, amount: String(allocateAmount) }
  })
  return link(call, call.need('billPayFlowId'), parts)
})

on(Apis.projectBilling.amountSplitList, (call) => {
  const transfer = call.record(transfers, 'payFlowSeqId', '资金不存在')
  return call
    .list(funds)
    .filter((fund) => fund.transferId === transfer.id && isUsed(fund))
    .map((fund) => {
      const order = orders.find(fund.orderId)
      const project = projects.get(order?.projectId ?? fund.projectId!)
      const { lessee, ...ids } = receivableRecord(receivableFor(call, project.id, fund.customerId))
      return {
        associatedType: order ? 1 : 3,
        projectName: project.name,
        lesseeName: order ? lesseeOf(order).name : lessee,
        projectId: project.id,
        lesseeId: fund.customerId,
        lessorSubjectId: ids.merchantSignSubjectId,
        bizCode: ids.bizCode,
        orderId: order?.id,
        orderCode: order && `DD${order.id}`,
        accountFlowId: fund.id,
        splitAmount: money.print(fund.amount),
      }
    })
})
