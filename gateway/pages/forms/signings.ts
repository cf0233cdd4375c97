import { signOnline } from '../../completeSigning'
import { orders } from '../../seed/orders'
import { overflowOrders } from '../../seed/overflowOrders'
import { signings, type Signing } from '../../seed/signings'
import { now } from '../../time'
import { back, tell, type PageForm, type Visit } from '../pageForm'

const signingOf = (kind: Signing['kind'], objectId: string, visit: Visit) =>
  visit.list(signings).findLast((row) => row.kind === kind && row.objectId === objectId)

const sign = (kind: Signing['kind'], objectId: string, visit: Visit) =>
  signings.add({
    kind,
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

const noticeOf = (visit: Visit) => visit.param('noticeId') || visit.param('ticketId')

export const signingForms: PageForm[] = [
  {
    // Signing services ask for a login of their own, so the address alone must do.
    title: '签署合同',
    paths: ['/v2/pages/common/sign'],
    about: (visit) => [
      ['合同编号', visit.param('id')],
      ...signedRows(signingOf('contract', visit.param('id'), visit)),
    ],
    actions: (visit) =>
      signingOf('contract', visit.param('id'), visit) && !waitsForCompany(visit)
        ? {}
        : {
            确认签署(visit) {
              sign('contract', visit.param('id'), visit)
              const order = visit.find(overflowOrders, visit.param('id'))
              if (order) overflowOrders.update(order, { status: 'COMPLETED_SIGN', signTime: now() })
              const own = visit.find(orders, visit.param('id'))
              if (own) signOnline(own)
              const next = visit.param('redirectUrl')
              return /^https?:/.test(next) ? [{ type: 'open', data: next }] : [back]
            },
          },
  },
  { title: '签署完成', paths: ['/v2/pages/common/exit-webview'], arrival: () => [back] },
  {
    title: '签收入库',
    paths: ['/v2/pages/warehousing/enter-warehouse'],
    about: (visit) => [['退场单号', noticeOf(visit)]],
    fields: () => [
      { name: 'photos', label: '入库照片', type: 'photos', isOptional: true },
      { name: 'remark', label: '备注', type: 'textarea', isOptional: true },
    ],
    actions: () => ({
      确认签收(visit) {
        sign('warehousing', noticeOf(visit), visit)
        return [
          tell('REFRESH_WAREHOUSING_DEVICE_DETAIL'),
          tell('EXIT_NOTICE_DETAIL_REFRESH'),
          tell('refresh:list:order'),
          back,
        ]
      },
    }),
  },
  {
    title: '签收详情',
    paths: ['/v2/pages/warehousing/sign-detail', '/warehousing/sign-detail'],
    about: (visit) => [
      ['退场单号', noticeOf(visit)],
      ...signedRows(signingOf('warehousing', noticeOf(visit), visit)),
    ],
  },
]
