import { signOnline } from '../../business/completeSigning'
import { Refusal } from '../../refusal'
import { entryContracts } from '../../seed/merchantSubjects'
import { orders } from '../../seed/orders'
import { overflowOrders } from '../../seed/overflowOrders'
import { signings } from '../../seed/signings'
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

export const signingForms: PageForm[] = [
  {
    title: '签署合同',
    paths: ['/v2/pages/common/sign'],
    about(visit) {
      const { id, signing } = paperAt(visit)
      return [
        ['合同编号', id],
        ['签署状态', signing ? '已签署' : '待签署'],
        ['签署时间', signing?.time],
      ]
    },
    actions(visit) {
      const { id, merchantId, order, handedOver, entry, signing } = paperAt(visit)
      // The customer has signed himself, his company has still to.
      const waitsForCompany = order?.staged?.status === 1
      if (signing && !waitsForCompany) return {}
      return {
        确认签署() {
          if (order?.status === 'CANCEL') throw new Refusal(400, '该订单已取消，不能签署')
          if (order?.status === 'APPROVE_IN') throw new Refusal(400, '该订单已线下签约，正在审批')
          signings.add({ id, merchantId, time: now() })
          if (handedOver) overflowOrders.update(handedOver, { status: 'COMPLETED_SIGN' })
          if (order) signOnline(order)
          if (entry) entryContracts.update(entry, { isSigned: true })
          const next = visit.param('redirectUrl')
          return [{ type: 'open', data: /^https?:/.test(next) ? next : 'exit-webview' }]
        },
      }
    },
  },
  { title: '签署完成', paths: ['/v2/pages/common/exit-webview'], arrival: () => [back] },
]
