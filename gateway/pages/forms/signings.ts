import { signOnline } from '../../business/completeSigning'
import { Refusal } from '../../refusal'
import { entryContracts } from '../../seed/merchantSubjects'
import { orders } from '../../seed/orders'
import { overflowOrders } from '../../seed/overflowOrders'
import { signings, type Signing } from '../../seed/signings'
import { now } from '../../time'
import { back, type PageForm, type Visit } from '../pageForm'

const signingOf = (objectId: string, visit: Visit) =>
  visit.list(signings).findLast((row) => row.objectId === objectId)

const sign = (objectId: string, visit: Visit) =>
  signings.add({
    objectId,
    merchantId: visit.merchant.id,
    signer: visit.account.name,
    remark: visit.value('remark'),
    photos: visit.photos(),
    time: now(),
  })

const signedRows = (signing?: Signing): [string, string | undefined][] =>
  signing
    ? [
        ['签署状态', '已签署'],
        ['签署人', signing.signer],
        ['签署时间', signing.time],
        ['备注', signing.remark],
      ]
    : [['签署状态', '待签署']]

/** The customer has signed himself, his company has still to. */
const waitsForCompany = (visit: Visit) => visit.find(orders, visit.param('id'))?.staged?.status === 1

export const signingForms: PageForm[] = [
  {
    // Signing services ask for a login of their own, so the address alone must do.
    title: '签署合同',
    paths: ['/v2/pages/common/sign'],
    about: (visit) => [['合同编号', visit.param('id')], ...signedRows(signingOf(visit.param('id'), visit))],
    actions: (visit) =>
      signingOf(visit.param('id'), visit) && !waitsForCompany(visit)
        ? {}
        : {
            确认签署(visit) {
              const own = visit.find(orders, visit.param('id'))
              if (own?.status === 'CANCEL') throw new Refusal(400, '该订单已取消，不能签署')
              if (own?.status === 'APPROVE_IN') throw new Refusal(400, '该订单已线下签约，正在审批')
              sign(visit.param('id'), visit)
              const order = visit.find(overflowOrders, visit.param('id'))
              if (order) overflowOrders.update(order, { status: 'COMPLETED_SIGN', signTime: now() })
              if (own) signOnline(own)
              const entry = visit.find(entryContracts, visit.param('id'))
              if (entry) entryContracts.update(entry, { isSigned: true })
              const next = visit.param('redirectUrl')
              return /^https?:/.test(next) ? [{ type: 'open', data: next }] : [back]
            },
          },
  },
  { title: '签署完成', paths: ['/v2/pages/common/exit-webview'], arrival: () => [back] },
]
