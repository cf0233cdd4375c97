import { money } from '@/services/money'
import { receivableFor } from '../../business/money/billing'
import { receivableRecord } from '../../business/money/billRecords'
import { allowPayment, allowSitePayment, estimateOf, standingOf } from '../../business/money/reckoning'
import { yuan } from '../../business/money/rent'
import { Refusal } from '../../refusal'
import { funds, type Fund } from '../../records/funds'
import { orders, type Order } from '../../records/orders'
import { receipts } from '../../records/receipts'
import { now } from '../../time'
import { back, type Field, type PageForm, type Visit } from '../pageForm'

type Paid = Pick<Fund, 'merchantId' | 'customerId' | 'orderId' | 'projectId'>

/** The sum above zero that was typed, in yuan. */
export function sumIn(visit: Visit) {
  const text = visit.value('amount')
  if (money.compare(text, 0) <= 0) throw new Refusal(400, '请输入大于0的金额')
  if (!/^\d+\.?\d{0,2}$/.test(text)) throw new Refusal(400, '金额最多到小数点后2位')
  return Number(text)
}

/** Puts a payment on the order, or on the bills of the site. */
const pay = (visit: Visit, target: Paid, way: string) =>
  funds.add({ ...target, amount: sumIn(visit), way, time: now() })

function payOrder(visit: Visit, order: Order, way: string) {
  allowPayment(order, sumIn(visit), visit.param('amount2Received'))
  const { id: orderId, merchantId, customerId } = order
  pay(visit, { merchantId, customerId, orderId }, way)
  return [back]
}

/** Where an order stands, in words. */
export function moneyOf(order: Order | undefined): [string, string][] {
  if (!order) return [['订单', '订单不存在']]
  const { paid, owed } = standingOf(order)
  return [
    ['订单', `DD${order.id}`],
    ['订单预估费用', `${yuan(estimateOf(order))} 元`],
    ['已付', `${yuan(paid)} 元`],
    ['待付', `${yuan(owed)} 元`],
  ]
}

const orderOf = (visit: Visit) => visit.find(orders, visit.path.split('/').at(-1))

/** The sum to collect, as the app proposes it. */
const amountField = (wanted = ''): Field => ({
  ...{ name: 'amount', label: '收款金额（元）', type: 'number' },
  value: money.compare(wanted, 0) > 0 ? wanted : '',
})

function payProject(visit: Visit, projectId: string, customerId: string, way: string) {
  const { project, customer } = receivableFor(visit, projectId, customerId)
  const { id, merchantId } = project
  allowSitePayment({ projectId: id, customerId: customer.id }, sumIn(visit))
  pay(visit, { merchantId, projectId: id, customerId: customer.id }, way)
  return [back]
}

type ProjectPayment = {
  title: string
  path: string
  /** The name of the page's parameter that holds the sum. */
  amount: string
  button: string
  way: string
}

/** Collects what a site has cost. */
const projectPayment = ({ title, path, amount, button, way }: ProjectPayment): PageForm => {
  const idsOf = (visit: Visit) => [visit.path.slice(path.length), visit.param('customerId')] as const
  return {
    title,
    paths: [path],
    about(visit) {
      const { projectName, lessee, unpaidAmount } = receivableRecord(receivableFor(visit, ...idsOf(visit)))
      return [
        ['工程', projectName ?? ''],
        ['承租方', lessee ?? ''],
        ['待收款', `${unpaidAmount} 元`],
      ]
    },
    fields: (visit) => [amountField(visit.param(amount))],
    actions: () => ({ [button]: (visit) => payProject(visit, ...idsOf(visit), way) }),
  }
}

export const paymentForms: PageForm[] = [
  projectPayment({
    title: '收款码',
    path: '/pay-code/project/',
    amount: 'amount2Received',
    button: '模拟客户付款',
    way: '微信支付',
  }),
  projectPayment({
    title: '对公转账',
    path: '/league/bill/bank-transfer/customer/project/',
    amount: 'billNeedPayAmount',
    button: '模拟转账到账',
    way: '对公转账',
  }),
  {
    title: '收款码',
    paths: ['/pay-code/order/'],
    about: (visit) => moneyOf(orderOf(visit)),
    fields: (visit) => [amountField(visit.param('amount2Received'))],
    actions(visit) {
      const order = orderOf(visit)
      return order ? { 模拟客户付款: () => payOrder(visit, order, '微信支付') } : {}
    },
  },
  {
    title: '收款录入',
    paths: ['/v2/pages/bill/private-account-pay'],
    about: (visit) => [['付款方', visit.param('payAccountName')]],
    fields: (visit) => [
      amountField(),
      { name: 'photos', label: '付款凭证', type: 'photos', isOptional: true },
    ],
    actions: () => ({
      提交(visit) {
        const objectId = visit.param('associatedObjectId')
        const order = visit.find(orders, objectId)
        if (order) payOrder(visit, order, '个人账户收款')
        else if (visit.param('associatedType') === '3')
          payProject(visit, objectId, visit.param('associatedCustomerId'), '个人账户收款')
        receipts.add({
          kind: 'private',
          objectId: visit.param('associatedObjectId'),
          payer: visit.param('payAccountName'),
          amount: Number(visit.value('amount')),
          photos: visit.photos(),
          accountId: visit.account.id,
          time: now(),
        })
        return [back]
      },
    }),
  },
]
