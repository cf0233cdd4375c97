import { Apis } from '@/services/apis'
import { billFor, receivablesOf } from '../business/money/billing'
import {
  billDetail,
  billYears,
  chargesOf,
  contractFees,
  receivableRecord,
  totalsOf,
} from '../business/money/billRecords'
import { orderOfDamage } from '../business/repairs/damageOrders'
import { lesseeOf, lessorOf } from '../business/orders/orderParties'
import { receivableIn, receivablesAsked } from '../business/money/receivables'
import { collectionOf } from '../business/money/reckoning'
import { yuan } from '../business/money/rent'
import { on, type Call } from '../endpoints'
import { accounts } from '../records/accounts'
import { damages } from '../records/damages'
import { orders } from '../records/orders'
import { projects } from '../records/projects'

on(Apis.projectBilling.homeStatistics, (call) => {
  const rows = receivablesOf(call)
  const { total, open, late } = totalsOf(rows)
  return {
    projectNum: rows.length,
    totalAmount: yuan(total),
    totalAmount2Pay: yuan(open),
    overdueAmount: yuan(late),
    ...contractFees(chargesOf(rows)),
  }
})

on(Apis.projectBilling.projectPage, (call) =>
  call.page(receivablesAsked(call).map(({ first }) => receivableRecord(first))),
)

on(Apis.projectBilling.detail, (call) => receivableRecord(receivableIn(call)))

on(Apis.projectBilling.billingYear, (call) => billYears(receivableIn(call)))

on(Apis.projectBilling.billingDetail, (call) => billDetail(billFor(call, call.need('id'))))

on(Apis.projectBilling.billTips, (call) =>
  receivableIn(call).bills.length
    ? { billRuleTip: '账单按自然月生成，当月账单为预估费用；请在账期结束后7日内付清。' }
    : null,
)

/** A damage that nobody has confirmed yet may still come onto the bill. */
on(Apis.projectBilling.checkCustomBill, (call) => {
  const { orders: own } = receivableIn(call)
  const open = call
    .list(damages)
    .find((damage) => !damage.billedOn && own.some(({ id }) => id === orderOfDamage(damage)?.id))
  return open ? { countingFeeId: open.id } : null
})

const collectionsOf = (call: Call) =>
  call.list(orders).flatMap((order) => {
    const collection = collectionOf(order)
    return collection ? [{ order, ...collection }] : []
  })

on(Apis.projectBilling.collectionCount, (call) => ({ count: collectionsOf(call).length }))

on(Apis.projectBilling.collectionPage, (call) => {
  const search = call.text('searchStr')
  const staff = call.texts('salesBdIds')
  const rows = collectionsOf(call)
    .filter(({ order }) => !staff.length || staff.includes(order.salesId))
    .map(({ order, owed, isRunning }) => {
      const lessee = lesseeOf(order)
      return {
        relateId: order.id,
        projectName: projects.get(order.projectId).name,
        lesseeName: lessee.name,
        lesseeSignerName: lessee.customer.name,
        lessorName: lessorOf(order).name,
        salesBdName: accounts.find(order.salesId)?.name,
        debtCollectionTypeDesc: isRunning ? '预付款不足' : '订单尾款未付清',
        debtTips: `订单 DD${order.id} 还需收取${yuan(owed)}元`,
      }
    })
  return call.page(
    rows.filter(({ projectName, lesseeName, lesseeSignerName, relateId }) =>
      [projectName, lesseeName, lesseeSignerName, `DD${relateId}`].some((text) => text.includes(search)),
    ),
  )
})
