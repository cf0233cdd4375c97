import { footerCodes } from '@/components/business/order/orderButtons'
import { deviceBadges } from '@/components/business/order/deviceBadges'
import type { CollectionTask, LeaseOrder, OrderDevice } from '@/services/apis/types'
import { accountPaymentPage } from './accountPayment'
import { prepayReminder } from './prepayReminder'
import { signedFiles } from './signedFiles'

test.each<[string, LeaseOrder, string[]]>([
  ['the first one at the right', { buttons: ['ENTER', null, 'EXIT'] }, ['EXIT', 'ENTER']],
  ['none', { buttons: null }, []],
  [
    'two at most where the platform has sold it',
    { sourceType: 1, buttons: ['BUTTON_ORDER_EDIT', 'BUTTON_ORDER_LOOK_ATTACHMENT'] },
    ['BUTTON_ORDER_LOOK_ATTACHMENT'],
  ],
])("an order's buttons: %s", (_, order, expected) => {
  const sent = JSON.stringify(order)
  expect(footerCodes(order)).toEqual(expected)
  expect(JSON.stringify(order)).toBe(sent)
})

test.each<[CollectionTask, string | undefined]>([
  [
    { debtCollectionType: 1, expectDate: '2026-03-05' },
    '该订单的预付金额已不足，需在 2026年03月05日前 足额预付',
  ],
  [{ debtCollectionType: 1 }, '该订单的预付金额已不足，需在 - 足额预付'],
  [
    { debtCollectionType: 2, expectDate: '2026-03-05', balancePayment: '80.50' },
    '2026年03月05日前 支付尾款80.50元',
  ],
  [{ debtCollectionType: 2, expectDate: '2026-03-05' }, '支付尾款0.00元'],
  [{ debtCollectionType: 3 }, undefined],
  [{}, undefined],
])('what is owed as %j is told as %s', (task, text) =>
  text ? expect(prepayReminder(task)?.text).toContain(text) : expect(prepayReminder(task)).toBeUndefined(),
)

test('signed papers carry the kind of their file and the day of their signing', () => {
  const files = signedFiles({
    signDate: '2026-03-05',
    orderAttachmentList: [{ url: 'a', extension: 'JPG', fileName: 'x' }, { url: 'b' }],
    contractAttachmentList: null,
  })
  expect(files.map(({ fileName, pdfFile }) => [fileName, pdfFile.tips])).toEqual([
    ['订单附件.jpg', '您与承租方于 2026-03-05，完成租赁订单的签署。'],
    ['订单附件.pdf', '您与承租方于 2026-03-05，完成租赁订单的签署。'],
  ])
})

test.each<[OrderDevice, LeaseOrder, string[]]>([
  [{ leasingModel: 'WET_LEASE', taxMonthPrice: 0, taxDayPrice: '' }, {}, ['湿租']],
  [{ leasingModel: 'NEW', taxDayPrice: '35.5', taxRate: 13 }, {}, ['35.50元/台/日', '税率13%']],
  [{ taxPrice: 8, valuationWay: 'CUBIC' }, {}, ['8.00元/方']],
  [{ taxPrice: 8, unit: '米', valuationWay: 'CUBIC' }, {}, ['8.00元/米']],
  [{ hitLogisticsExemption: true }, { settlementTerm: { logisticsExemptionRule: 5 } }, ['双月免运费']],
  [{ hitLogisticsExemption: true }, { settlementInvoiceTerms: {} }, []],
])('a machine line %j on %j says %j', (line, order, badges) =>
  expect(deviceBadges(line, order)).toEqual(badges),
)

test('a payment page gets what is known, and null as nothing', () => {
  const basic = { partyBNature: 'PERSONAL', partyBName: '周 & 周', partyBId: null }
  expect(accountPaymentPage({ id: 7, basic })).toBe(
    `/v2/pages/bill/private-account-pay?payAccountType=1&payAccountName=${encodeURIComponent('周 & 周')}&associatedType=1&associatedObjectId=7&associatedCustomerId=`,
  )
})
