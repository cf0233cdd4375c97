import { Apis } from '@/services/apis'
import { collectionOf, paidUntil } from '../business/collecting'
import { leaseOrder } from '../business/leaseOrder'
import { allow, hasEntered } from '../business/orderSteps'
import { isExportOf, overflowPaper, paperOf, signExport } from '../business/orderExports'
import { orderRow } from '../business/orderRow'
import { signingProgress } from '../business/signingProgress'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { costOf, freeFunds, funds, isFree, owedFor, paidFor, prepaymentOf } from '../seed/funds'
import { orders, type Order } from '../seed/orders'
import { overflowOrders } from '../seed/overflowOrders'
import { inDays, today } from '../time'

const orderOf = (call: Call, name = 'orderId') => call.record(orders, name, '订单不存在')

/** The status "to be signed" also covers orders that were not sent to the customer yet. */
const isIn = ({ status }: Order, wanted: string) =>
  !wanted || status === wanted || (wanted === 'WAIT_SIGN' && status === 'WAIT_START_SIGN')

on(Apis.order.signOrder.list, (call) => {
  const status = call.text('status')
  const customerId = call.text('custId')
  const search = call.text('unionSearch')
  const rows = call
    .list(orders)
    .filter((order) => isIn(order, status))
    .filter((order) => !customerId || order.customerId === customerId)
    .sort((one, other) => other.createTime.localeCompare(one.createTime))
    .map(orderRow)
    .filter(({ projectName, tenantry, lessor }) =>
      [projectName, tenantry, lessor].some((text) => text?.includes(search)),
    )
  return call.page(rows)
})

on(Apis.leagueOrder.detail, (call) => leaseOrder(orderOf(call), call))

on(Apis.leagueOrder.pdfSign, (call) => {
  const id = call.need('id')
  const template = call.need('pdfTemplate')
  const handedOver = call.find(overflowOrders, id)
  if (handedOver) return signExport(overflowPaper(handedOver), id, template)
  const order = call.list(orders).find((one) => isExportOf(one, id, template))
  if (!order) throw new Refusal(404, '订单不存在')
  return signExport(paperOf(order, template), id, template)
})

on(Apis.leagueOrder.approvalResult, (call) => signingProgress(orderOf(call), '订单'))

/** The customer's payments that are not used for any order yet. */
on(Apis.leagueOrder.availablePaymentList, (call) => {
  const order = orderOf(call)
  return {
    estimatedOrderAmount: costOf(order),
    orderAvailablePaymentList: call
      .list(funds)
      .filter((fund) => fund.customerId === order.customerId && isFree(fund))
      .map(({ id, amount, time, way }) => ({
        billPayFlowId: id,
        payAmount: amount,
        payDate: time.slice(0, 10),
        payWayDesc: way,
      })),
  }
})

on(Apis.leagueOrder.checkEnterPrepay, (call) => {
  const order = orderOf(call)
  const owed = owedFor(order)
  return {
    verifyResult: owed > 0,
    totalPrepayment: prepaymentOf(order).toFixed(2),
    prepayment: owed.toFixed(2),
  }
})

on(Apis.leagueOrder.enableReleaseAmount, (call) => !hasEntered(orderOf(call)))

on(Apis.leagueOrder.releaseAmount, (call) => {
  const order = orderOf(call, 'id')
  allow(order, 'BUTTON_RELEASE_AMOUNT', '该订单没有可释放的预付资金')
  if (hasEntered(order)) throw new Refusal(400, '该订单已发起过进场，不能释放预付资金')
  freeFunds(order)
  orders.update(order, { status: 'END', isReleased: true })
  return null
})

on(Apis.leagueOrder.cancelStageSigning, (call) => {
  const order = orderOf(call)
  allow(order, 'BUTTON_ORDER_STAGE_SIGNING_CANCEL', '该订单没有进行中的代签')
  orders.update(order, { staged: undefined })
  return null
})

/** What the customer still has to pay ahead once the machines are on the site, or has left unpaid at the end. */
on(Apis.projectBilling.checkCollectionTask, (call) => {
  const order = call.text('relateType') === '1' ? orderOf(call, 'relateId') : undefined
  const collection = order && collectionOf(order)
  if (!collection) return null
  const { owed, isRunning } = collection
  const share = `${Math.round((paidFor(order) / prepaymentOf(order)) * 100)}%`
  return {
    debtCollectionType: isRunning ? 1 : 2,
    expectDate: isRunning && paidUntil(order) > today() ? paidUntil(order) : inDays(3),
    balancePayment: owed.toFixed(2),
    prepayBalance: paidFor(order),
    payAmount: owed,
    prepaymentNotEnoughTips: `预付金额仅为订单金额的${share}，请尽快补足`,
    prepaymentBalanceRate: share,
    firstRentStartDate: order.entryDate.slice(0, 10),
  }
})
