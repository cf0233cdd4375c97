import { Apis } from '@/services/apis'
import { leaseOrder } from '../business/orders/leaseOrder'
import { peopleForm } from '../business/orders/orderPeople'
import { allow, hasEntered } from '../business/orders/orderSteps'
import { isExportOf, overflowPaper, paperOf, signExport } from '../business/orders/orderExports'
import { orderRow } from '../business/orders/orderRow'
import {
  collectionOf,
  estimateOf,
  firstDayOf,
  owedFor,
  paidUntil,
  standingOf,
} from '../business/money/reckoning'
import { yuan } from '../business/money/rent'
import { signingProgress } from '../business/orders/signingProgress'
import { prepaymentOf } from '../business/orders/terms'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { cameToNothing, freeFunds } from '../records/funds'
import { orders, type Order } from '../records/orders'
import { overflowOrders } from '../records/overflowOrders'
import { inDays, today } from '../time'

const orderOf = <Name extends string>(call: Call<Name>, name: Name) => call.record(orders, name, '订单不存在')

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

on(Apis.leagueOrder.detail, (call) => {
  const order = orderOf(call, 'orderId')
  peopleForm.open(call, order)
  return leaseOrder(order, call)
})

on(Apis.leagueOrder.pdfSign, (call) => {
  const id = call.need('id')
  const template = call.need('pdfTemplate')
  const handedOver = call.find(overflowOrders, id)
  if (handedOver) return signExport(overflowPaper(handedOver), id, template)
  const order = call.list(orders).find((one) => isExportOf(one, id, template))
  if (!order) throw new Refusal(404, '订单不存在')
  return signExport(paperOf(order, template), id, template)
})

on(Apis.leagueOrder.approvalResult, (call) => signingProgress(orderOf(call, 'orderId'), '订单'))

on(Apis.leagueOrder.checkEnterPrepay, (call) => {
  const order = orderOf(call, 'orderId')
  const owed = owedFor(order)
  return {
    verifyResult: owed > 0,
    totalPrepayment: yuan(estimateOf(order)),
    prepayment: yuan(owed),
  }
})

on(Apis.leagueOrder.enableReleaseAmount, (call) => !hasEntered(orderOf(call, 'orderId')))

on(Apis.leagueOrder.releaseAmount, (call) => {
  const order = orderOf(call, 'id')
  allow(order, 'BUTTON_RELEASE_AMOUNT', '该订单没有可释放的预付资金')
  if (hasEntered(order)) throw new Refusal(400, '该订单已发起过进场，不能释放预付资金')
  freeFunds(order)
  orders.update(order, { status: 'END', isReleased: true })
  return null
})

on(Apis.leagueOrder.cancelStageSigning, (call) => {
  const order = orderOf(call, 'orderId')
  allow(order, 'BUTTON_ORDER_STAGE_SIGNING_CANCEL', '该订单没有进行中的代签')
  orders.update(order, { staged: undefined })
  return null
})

/**
 * How a prepaid order's money stands. It is a task with a type only while there is something to collect for machines that
 * have come: before that, the entry itself asks for it.
 */
on(Apis.projectBilling.checkCollectionTask, (call) => {
  const order = call.text('relateType') === '1' ? orderOf(call, 'relateId') : undefined
  if (!order || !prepaymentOf(order) || cameToNothing(order)) return null
  const { paid, used, owed } = standingOf(order)
  const task = collectionOf(order)
  const share = `${Math.floor((paid * 100) / (paid + owed))}%`
  const until = paidUntil(order)
  const firstRentStartDate = firstDayOf(order)
  return {
    debtCollectionType: task && firstRentStartDate ? (task.isRunning ? 1 : 2) : undefined,
    expectDate: task?.isRunning && until && until > today() ? until : inDays(3),
    balancePayment: yuan(owed),
    prepayBalance: yuan(paid - used),
    payAmount: yuan(owed),
    prepaymentNotEnoughTips: owed ? `已付金额仅为应付金额的${share}，请尽快补足` : '目前应付的金额已付清',
    prepaymentBalanceRate: share,
    firstRentStartDate,
  }
})
