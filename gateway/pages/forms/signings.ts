import { awaitsCompany, completeSigning, isUnsigned } from '../../business/orders/completeSigning'
import { needsLetter } from '../../business/orders/orderSteps'
import { Refusal } from '../../refusal'
import { entryContracts } from '../../records/merchantSubjects'
import { orders, type Order } from '../../records/orders'
import { overflowOrders } from '../../records/overflowOrders'
import { signings, type Signing } from '../../records/signings'
import type { Key } from '../../store'
import { now } from '../../time'
import { back, type PageForm, type Visit } from '../pageForm'

/** The signer has no login here: the address alone decides which paper he sees, whichever merchant's it is. */
function paperAt(visit: Visit) {
  const id = visit.need('id') as Key
  const [order, handedOver, entry] = [orders.find(id), overflowOrders.find(id), entryContracts.find(id)]
  const paper = order ?? handedOver ?? entry
  if (!paper) throw new Refusal(404, '合同不存在')
  return { id, merchantId: paper.merchantId, order, handedOver, entry, signing: signings.find(id) }
}

/** How a paper stands for its signer. An order also waits for the company of a person who has signed already. */
function statusOf({ order, signing }: { order?: Order; signing?: Signing }) {
  // When a person signs first and his company later (`staged`), he needs no permission from it.
  if (order && order.staged?.status !== 0 && needsLetter(order)) return '待企业授权'
  if (order ? isUnsigned(order) || awaitsCompany(order) : !signing) return '待签署'
  if (order?.uploaded) return '线下签约审批中'
  return order?.status === 'CANCEL' ? '已取消' : '已签署'
}

export const signingForms: PageForm[] = [
  {
    title: '签署合同',
    playsOthers: true,
    paths: ['/v2/pages/common/sign'],
    about(visit) {
      const paper = paperAt(visit)
      const status = statusOf(paper)
      return [
        ['合同编号', paper.id],
        ['签署状态', status],
        ['签署时间', status === '已签署' ? paper.signing?.time : undefined],
      ]
    },
    actions(visit) {
      const paper = paperAt(visit)
      if (statusOf(paper) !== '待签署') return {}
      const { id, merchantId, order, handedOver, entry } = paper
      return {
        确认签署() {
          signings.add({ id, merchantId, time: now() })
          if (handedOver) overflowOrders.update(handedOver, { status: 'COMPLETED_SIGN' })
          if (order) completeSigning(order)
          if (entry) entryContracts.update(entry, { isSigned: true })
          const next = visit.param('redirectUrl')
          return [{ type: 'open', data: /^https?:/.test(next) ? next : 'exit-webview' }]
        },
      }
    },
  },
  { title: '签署完成', paths: ['/v2/pages/common/exit-webview'], arrival: () => [back] },
]
