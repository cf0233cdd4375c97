import { money } from '@/services/money'
import { Refusal } from '../../refusal'
import { funds, paidFor, prepaymentOf } from '../../seed/funds'
import { orders, type Order } from '../../seed/orders'
import { receipts } from '../../seed/receipts'
import { now } from '../../time'
import { back, type PageForm, type Visit } from '../pageForm'

/** What comes in for an order serves it from then on. */
function pay({ id: orderId, merchantId, customerId }: Order, amount: string, way: string) {
  if (money.compare(amount, 0) <= 0) throw new Refusal(400, '请输入大于0的金额')
  funds.add({ merchantId, customerId, orderId, amount: Number(money.print(amount)), way, time: now() })
}

const orderOf = (visit: Visit) => visit.find(orders, visit.path.split('/').at(-1))

const isSum = (text: string) => money.compare(text, 0) > 0

export const paymentForms: PageForm[] = [
  {
    title: '收款码',
    paths: ['/pay-code/order/'],
    about(visit) {
      const order = orderOf(visit)
      if (!order) return [['订单', '订单不存在']]
      return [
        ['订单', order.id],
        ['订单预估费用', `${money.print(prepaymentOf(order))} 元`],
        ['已预付', `${money.print(paidFor(order))} 元`],
      ]
    },
    fields(visit) {
      const wanted = visit.param('amount2Received')
      return [{ name: 'amount', label: '收款金额（元）', type: 'number', value: isSum(wanted) ? wanted : '' }]
    },
    actions: (visit) =>
      orderOf(visit)
        ? {
            模拟客户付款(visit) {
              const order = orderOf(visit)
              if (order) pay(order, visit.value('amount'), '微信支付')
              return [back]
            },
          }
        : {},
  },
  {
    title: '收款录入',
    paths: ['/v2/pages/bill/private-account-pay'],
    about: (visit) => [['付款方', visit.param('payAccountName')]],
    fields: () => [
      { name: 'amount', label: '收款金额（元）', type: 'number' },
      { name: 'photos', label: '付款凭证', type: 'photos', isOptional: true },
    ],
    actions: () => ({
      提交(visit) {
        const order = visit.find(orders, visit.param('associatedObjectId'))
        if (order) pay(order, visit.value('amount'), '个人账户收款')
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
