import { callsOf, orderOf } from '../../business/shop/leadRecord'
import { refundCheck, settleRefund, waysOf } from '../../business/shop/leadRefund'
import { Refusal } from '../../refusal'
import { leadOrders, leadRefunds, leads, type LeadOrder, type LeadRefund } from '../../records/leads'
import { now } from '../../time'
import { back, type PageForm, type Visit } from '../pageForm'

const reasons = ['电话无人接听', '电话停机或空号', '需求不匹配']

const found = (visit: Visit) => {
  const lead = visit.find(leads, visit.param('id'))
  const order = lead && orderOf(visit, lead)
  return { lead, order }
}

function apply(visit: Visit) {
  const { lead, order } = found(visit)
  if (!lead || order?.status !== 10) throw new Refusal(400, '该线索不能申请退款')
  const { refundEnable, title } = refundCheck(order, callsOf(visit, lead))
  if (!refundEnable) throw new Refusal(400, title ?? '该线索不能申请退款')
  if (visit.list(leadRefunds).some(({ orderId, status }) => orderId === order.id && status === 0))
    throw new Refusal(400, '退款申请正在处理中')
  leadRefunds.add({
    merchantId: visit.merchant.id,
    orderId: order.id,
    status: 0,
    reason: visit.value('reason'),
    note: visit.value('note'),
    time: now(),
  })
}

export const refundStates = { 0: '等待平台处理', 10: '已退款', 20: '申请未通过' }

const destinationOf = (order: LeadOrder) =>
  Object.entries(waysOf(order))
    .flatMap(([way, amount]) => (amount ? `${way} ${amount} 元` : []))
    .join('，')

const refundOf = (visit: Visit) => visit.find(leadRefunds, visit.param('id'))

const answer = (isGranted: boolean) => (visit: Visit) => {
  const refund: LeadRefund | undefined = refundOf(visit)
  if (refund) settleRefund(refund, isGranted)
  return [back]
}

export const leadRefundForms: PageForm[] = [
  {
    title: '申请退款',
    paths: ['/v2/pages/merchant/refund'],
    about(visit) {
      const { lead, order } = found(visit)
      return order
        ? [
            ['线索', lead?.title],
            ['退款金额', `${order.paid} 元`],
          ]
        : [['线索', '没有可退款的订单']]
    },
    fields: () => [
      { name: 'reason', label: '退款原因', options: reasons.map((reason) => [reason, reason]) },
      { name: 'note', label: '补充说明', type: 'textarea', isOptional: true },
    ],
    actions: (visit) =>
      found(visit).order
        ? {
            提交申请(visit) {
              apply(visit)
              return [back]
            },
          }
        : {},
  },
  {
    title: '退款详情',
    playsOthers: true,
    paths: ['/v2/pages/merchant/refund-detail'],
    about(visit) {
      const refund = refundOf(visit)
      if (!refund) return [['退款申请', '申请不存在']]
      const order = leadOrders.get(refund.orderId)
      return [
        ['退款状态', refundStates[refund.status]],
        ['退款金额', `${order.paid} 元`],
        ['退款去向', destinationOf(order)],
        ['退款原因', refund.reason],
        ['补充说明', refund.note],
        ['申请时间', refund.time],
      ]
    },
    actions: (visit) =>
      refundOf(visit)?.status === 0
        ? { 模拟平台同意退款: answer(true), 模拟平台拒绝退款: answer(false) }
        : {},
  },
]
