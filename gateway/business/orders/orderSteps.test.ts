import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { accountOf } from '../../records/accounts'
import { authorizers } from '../../records/authorizers'
import { customers, enterprises } from '../../records/customers'
import { freeFunds, funds } from '../../records/funds'
import { merchantSubjects } from '../../records/merchantSubjects'
import { opportunities } from '../../records/opportunities'
import { orders } from '../../records/orders'
import { partOf, startAnew } from '../../store'
import { today } from '../../time'
import { hasEntered } from './orderSteps'
import { rentFor, type Priced } from '../money/rent'

const manager = accountOf('13800000001')!

const ask = askAs(manager)

const approved = () => {
  const opportunity = opportunities
    .all()
    .find(({ status, merchantId }) => status === 'APPROVED' && merchantId === manager.merchantId)!
  const { customerId, merchantId } = opportunity
  const person = { name: '同事', idCardNo: '1', phone: '2', verified: true }
  const other = authorizers.add({ merchantId, customerId: customerId!, ...person })
  return { opportunity, authorizerList: [other, { id: customerId }] }
}

test('an order is made once, signed after an approval, and paid with each sum once', async () => {
  const { opportunity, authorizerList } = approved()
  const contact = { lessorContactPersonName: '周建国', lessorContactPersonPhone: '13800000001' }
  const draft = { id: opportunity.id, authorizerList, ...contact }
  const { orderId } = (await ask(Apis.leagueOrder.createOrder, draft))!
  const other = { ...draft, lessorContactPersonName: '李晓彤' }
  await expect(ask(Apis.leagueOrder.createOrder, other)).rejects.toThrow('已创建订单')
  const order = (await ask(Apis.leagueOrder.detail, { orderId }))!
  expect(order.basic?.authorizers).toMatchObject([
    { authorizerName: customers.get(opportunity.customerId!).name, contractSignerFlag: true },
    { authorizerName: '同事', contractSignerFlag: false },
  ])
  // A person deleted from the customer's list stays on the order until somebody removes him there.
  await ask(Apis.leagueOrder.deleteAuthorizer, { id: authorizerList[0]!.id })
  const people = order.basic?.authorizers
  const contactChange = { partyAContacts: '李晓彤', partyAPhone: '13800000002' }
  await ask(Apis.leagueOrder.editOrder, { id: orderId, authorizers: people, ...contactChange })

  const paper = [{ url: 'a.pdf', name: 'a.pdf' }]
  const papers = {
    id: orderId,
    orderContractsType: 'STANDARD_ORDER_CONTRACTS',
    ...{ orderContracts: paper, signDate: today(), contracts: paper, contractSignDate: today() },
  }
  await ask(Apis.leagueOrder.offlineSign, papers)
  const otherPapers = { ...papers, contracts: [{ url: 'b.pdf', name: 'b.pdf' }] }
  await expect(ask(Apis.leagueOrder.offlineSign, otherPapers)).rejects.toThrow('不可签约')
  const waiting = (await ask(Apis.leagueOrder.detail, { orderId }))!
  expect(waiting).toMatchObject({ status: 'APPROVE_IN', orderAttachmentList: [] })

  const { id } = funds.add({
    merchantId: opportunity.merchantId,
    customerId: opportunity.customerId!,
    amount: 100.5,
    time: today(),
    way: '微信支付',
  })
  const payment = (payAmount: string) => ({ orderId, orderPaymentList: [{ billPayFlowId: id, payAmount }] })
  await expect(ask(Apis.leagueOrder.payUseFunds, payment('1000'))).rejects.toThrow('有变化')
  await ask(Apis.leagueOrder.payUseFunds, payment('100.50'))
  await expect(ask(Apis.leagueOrder.payUseFunds, payment('100.50'))).rejects.toThrow('已被使用')
})

test('a company signs on paper for the person who has signed before it, while his machines work', async () => {
  const order = orders.all().find(({ staged }) => staged?.status === 1)!
  const paper = [{ url: 'a.pdf', name: 'a.pdf' }]
  await ask(Apis.leagueOrder.offlineSign, { id: order.id, orderContracts: paper, signDate: today() })
  const { status, buttons } = (await ask(Apis.leagueOrder.detail, { orderId: order.id }))!
  expect(status).toBe('COMPLETED_SIGN')
  expect(buttons).toContain('BUTTON_ORDER_EXIT')
  expect(buttons).not.toContain('BUTTON_ORDER_UPLOAD_SIGN_FILE')
})

test('an order is cancelled while nobody has signed it', async () => {
  const { defeatId, defeatSubId } = { defeatId: '14001', defeatSubId: '14002' }
  const idOf = (wanted: string) =>
    orders.all().find(({ status, merchantId }) => status === wanted && merchantId === manager.merchantId)!.id
  const cancel = (customerOrderId: string) =>
    ask(Apis.leagueOrder.cancel, { customerOrderId, defeatId, defeatSubId })
  const open = idOf('WAIT_SIGN')
  const { merchantId, customerId } = orders.get(open)
  const paid = { merchantId, customerId, orderId: open, amount: 500, time: today(), way: '微信支付' }
  const { id: billPayFlowId } = funds.add(paid)
  await cancel(open)
  // The customer's money can be used for another order, but no longer for this one.
  const payment = { orderId: open, orderPaymentList: [{ billPayFlowId, payAmount: 500 }] }
  await expect(ask(Apis.leagueOrder.payUseFunds, payment)).rejects.toThrow('不能收款')
  const { orderAvailablePaymentList } = (await ask(Apis.leagueOrder.availablePaymentList, { orderId: open }))!
  expect(orderAvailablePaymentList).toContainEqual(expect.objectContaining({ billPayFlowId }))
  expect(await ask(Apis.leagueOrder.detail, { orderId: open })).toMatchObject({
    status: 'CANCEL',
    cancelReason: '客户认为租金过高',
  })
  await expect(cancel(idOf('COMPLETED_SIGN'))).rejects.toThrow('不可取消')
})

test("an order's lines tell both prices where the lower one counts", async () => {
  for (const order of orders.seenBy(manager)) {
    const { devices } = (await ask(Apis.leagueOrder.detail, { orderId: order.id }))!
    const rentsOf = (lines: Priced[]) => lines.map((line) => rentFor(line, line.leasingDays))
    expect(rentsOf(devices as Priced[])).toEqual(rentsOf(order.lines))
  }
})

const [cancel, release] = ['BUTTON_ORDER_CANCEL', 'BUTTON_RELEASE_AMOUNT']

test.each<[phone: string, isPaid: boolean, isLaunched: boolean, ways: string[]]>([
  ['13800000001', false, false, [cancel]],
  ['13800000001', true, false, [release]],
  ['13800000001', false, true, []],
  ['13800000007', false, false, [cancel]],
  ['13800000007', true, false, [cancel]],
  ['13800000007', true, true, []],
])(
  'a signed order of %s, paid: %s, launched: %s, can be ended by %j',
  async (phone, isPaid, isLaunched, ways) => {
    startAnew()
    const account = accountOf(phone)!
    const order = orders
      .seenBy(account)
      .find((row) => row.status === 'COMPLETED_SIGN' && hasEntered(row) === isLaunched)!
    if (!isPaid) freeFunds(order)
    const of = { store: Apis.leagueOrder.detail, excavator: Apis.excavator.order.detail }
    const endpoint = account.role === 'excavator' ? of.excavator : of.store
    const { buttons } = (await askAs(account)<{ buttons?: unknown } | null>(endpoint, { orderId: order.id }))!
    expect([buttons].flat().filter((code) => code === cancel || code === release)).toEqual(ways)
  },
)

test('before an order is made, its user reads who rents on which terms, and a warning where he should', async () => {
  const { opportunity } = approved()
  const customer = customers.get(opportunity.customerId!)
  customers.update(customer, { creditRating: 'R' })
  const { terms } = opportunity
  const agreedPlace = { fullAddress: '湖北省武汉市解放大道1号' }
  const [, second] = partOf(merchantSubjects, manager.merchantId!)
  const sign = { customerSignSubjectId: `P${customer.id}`, storeSignSubjectId: second!.id }
  opportunities.update(opportunity, {
    terms: {
      ...terms,
      sign: { ...sign, customerAddress: agreedPlace },
      settlementTerm: { ...terms.settlementTerm, logisticsExemptionRule: 2 },
      specialReplenish: { constructionContentTypes: ['STEEL_WORK'], constructionContentOther: '夜间吊装' },
    },
  })
  const { id } = opportunity
  const { subject, basic, construction, devices } = (await ask(Apis.leagueOrder.getCreateOrderPreInfo, {
    id,
  }))!
  expect(JSON.stringify(subject)).not.toContain(customer.idCardNo)
  expect(subject).toMatchObject({
    lessor: { name: second!.name, unifiedSocialCreditCode: enterprises.get(second!.enterpriseId).creditCode },
    lessee: { name: customer.name, dishonestFlag: true },
  })
  expect(basic?.partyBAddress).toBe(agreedPlace.fullAddress)
  expect(construction).toMatchObject({
    constructionContentTypeDescList: ['钢结构安装'],
    projectContent: '夜间吊装',
  })
  expect(construction).not.toHaveProperty('constructionContent') // it would stand in their place
  expect(devices![0]!.tags).toEqual(['六免三减半'])
})
