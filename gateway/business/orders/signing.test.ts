import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { askAs } from '../../askAs'
import { pages } from '../../pages'
import { accountOf } from '../../records/accounts'
import { authorityLetters } from '../../records/authorityLetters'
import { customers, enterprises } from '../../records/customers'
import { opportunities } from '../../records/opportunities'
import { orders, type Order } from '../../records/orders'
import { startSession } from '../../sessions'
import type { Key } from '../../store'
import { inDays, today } from '../../time'
import { lesseeOf } from './orderParties'
import { signSubjectsOf } from './signSubjects'

const manager = accountOf('13800000001')!
const merchantId = manager.merchantId!
const ask = askAs(manager)
const token = JSON.stringify({ value: startSession(manager) })

const signPage = '/v2/pages/common/sign'
const atPage = async (path: string, body: object) =>
  (await pages.request(path, { method: 'POST', body: JSON.stringify(body) })).text()

/** An order that nobody has signed, of a company whose customer is known. */
const example = orders
  .all()
  .find(
    (order) =>
      order.merchantId === merchantId &&
      order.status === 'WAIT_START_SIGN' &&
      lesseeOf(order).nature === 'ENTERPRISE' &&
      customers.get(order.customerId).verified,
  )!
// Since the company lets him, he can sign for it himself.
authorityLetters.add({
  merchantId,
  customerId: example.customerId,
  enterpriseId: customers.get(example.customerId).enterpriseIds[0]!,
  projectIds: [example.projectId],
  start: today(),
  end: today(),
  files: [],
})
const newOrder = () => orders.add({ ...example, id: undefined, status: 'WAIT_SIGN', signed: {} })

const decide = (action: string) => (order: Order) =>
  ask(Apis.leagueOrder.approvalResult, { orderId: order.id }).then((approval) =>
    atPage('/league/approval-process/detail', {
      params: { token, processInstanceId: approval?.processInstanceId },
      values: { remark: '缺少公章' },
      action,
    }),
  )

const paper = [{ url: 'a.pdf', name: 'a.pdf' }]
const steps = {
  'papers come': ({ id }: Order) =>
    ask(Apis.leagueOrder.offlineSign, {
      ...{ id, orderContractsType: 'STANDARD_ORDER_CONTRACTS', orderContracts: paper, signDate: today() },
      ...{ contracts: paper, contractSignDate: today() },
    }),
  refused: decide('驳回'),
  approved: decide('同意'),
  async online({ id }: Order) {
    await atPage(signPage, { params: { id } })
    await atPage(signPage, { params: { id }, action: '确认签署' })
  },
  staged: ({ id }: Order) => ask(Apis.leagueOrder.applyStageSigning, { orderId: id }),
}

type Case = [
  done: (keyof typeof steps)[],
  status: Order['status'],
  stage: number | undefined,
  page: string,
  buttons: string,
]

// prettier-ignore
const cases: Case[] = [
  [[], 'WAIT_SIGN', undefined, '待签署', 'UPLOAD_SIGN_FILE STAGE_SIGNING_APPLY'],
  [['online'], 'COMPLETED_SIGN', undefined, '已签署', ''],
  [['papers come'], 'APPROVE_IN', undefined, '线下签约审批中', 'APPROVE_PROGRESS'],
  [['papers come', 'approved'], 'COMPLETED_SIGN', undefined, '已签署', ''],
  [['papers come', 'refused'], 'APPROVE_NO_PASS', undefined, '待签署', 'UPLOAD_SIGN_FILE STAGE_SIGNING_APPLY APPROVE_RESULT'],
  [['papers come', 'refused', 'papers come'], 'APPROVE_IN', undefined, '线下签约审批中', 'APPROVE_PROGRESS'],
  [['papers come', 'refused', 'online'], 'COMPLETED_SIGN', undefined, '已签署', ''],
  [['papers come', 'refused', 'staged'], 'WAIT_SIGN', 0, '待签署', 'UPLOAD_SIGN_FILE STAGE_SIGNING_CANCEL'],
  [['staged', 'online'], 'COMPLETED_SIGN', 1, '待签署', 'UPLOAD_SIGN_FILE'],
  [['staged', 'online', 'online'], 'COMPLETED_SIGN', 2, '已签署', ''],
  [['staged', 'online', 'papers come'], 'COMPLETED_SIGN', 1, '线下签约审批中', 'APPROVE_PROGRESS'],
  [['staged', 'online', 'papers come', 'approved'], 'COMPLETED_SIGN', 2, '已签署', ''],
  [['staged', 'online', 'papers come', 'refused'], 'COMPLETED_SIGN', 1, '待签署', 'UPLOAD_SIGN_FILE APPROVE_RESULT'],
  [['staged', 'online', 'papers come', 'refused', 'online'], 'COMPLETED_SIGN', 2, '已签署', ''],
]

test.each(cases)('an order after %j', async (done, status, stage, page, buttons) => {
  const order = newOrder()
  for (const step of done) await steps[step](order)
  const shown = await ask(Apis.leagueOrder.detail, { orderId: order.id })
  const own = listOf(shown?.buttons).filter((code) => /SIGN|APPROVE/.test(code))
  expect([shown?.status, shown?.stageSigning?.stageSigningStatus]).toEqual([status, stage])
  expect(own.map((code) => code.replace('BUTTON_ORDER_', '')).join(' ')).toBe(buttons)
  expect(await atPage(signPage, { params: { id: order.id } })).toContain(page)
})

test.each([
  ['a company', 'ENTERPRISE'],
  ['a person who also has a company', 'PERSONAL'],
])('%s rents an excavator, and signs anew when his papers were refused', async (_, nature) => {
  const merchant = accountOf('13800000007')!
  const own = askAs(merchant)
  const { terms, ...offer } = opportunities.get(
    orders.seenBy(merchant).find(({ status }) => status === 'WAIT_START_SIGN')!.opportunityId,
  )
  const customer = customers.seenBy(merchant).find(({ enterpriseIds }) => enterpriseIds.length)!
  const subjects = signSubjectsOf(customer)
  const [subject] = nature === 'PERSONAL' ? subjects.personalSubjectList! : subjects.enterpriseSubjectList!
  const sign = { ...terms.sign, customerSignSubjectId: subject!.id }
  const { id: opportunityId } = opportunities.add({ ...offer, id: undefined, terms: { ...terms, sign } })
  const { merchantId, id: customerId } = { ...customer, merchantId: merchant.merchantId! }
  const contractId = `22${nature}`
  const order = orders.add({
    ...{ ...example, id: undefined, contractId, opportunityId, merchantId, customerId },
    ...{ projectId: offer.projectId!, lines: offer.demands, status: 'WAIT_START_SIGN', signed: {} },
  })
  const read = async () => (await own(Apis.excavator.order.detail, { orderId: order.id }))!
  expect((await read()).orderCustomerInfoVo?.nature).toBe(nature)
  for (const [action, status] of [
    ['驳回', 'APPROVE_NO_PASS'],
    ['同意', 'COMPLETED_SIGN'],
  ] as const) {
    expect((await read()).buttons).toContain('BUTTON_LAUNCH_SIGN')
    const sent = { contractId, contractFiles: paper, signDate: today() }
    await own(Apis.excavator.contract.offlineSign, sent)
    const { processInstanceId } = (await own(Apis.excavator.contract.approvalProcess, { contractId }))!
    const params = { token: JSON.stringify({ value: startSession(merchant) }), processInstanceId }
    await atPage('/league/approval-process/detail', { params, values: {}, action })
    expect(order.status).toBe(status)
  }
})

test("a company's refused papers come back with the manager's word, and threaten no machine before", async () => {
  const order = newOrder()
  const stage = async () => (await ask(Apis.leagueOrder.detail, { orderId: order.id }))?.stageSigning
  for (const step of ['staged', 'online', 'papers come'] as const) await steps[step](order)
  expect(await stage()).toMatchObject({
    enterpriseSigningStatusDesc: '企业签约文件审批中',
    changeSignExpDate: undefined,
  })
  await steps.refused(order)
  expect((await stage())?.changeSignExpDate).toBeTruthy()
  expect((await stage())?.enterpriseSigningStatusDesc).toContain('审批不通过')
  expect(await ask(Apis.leagueOrder.approvalResult, { orderId: order.id })).toMatchObject({
    appProgress: 'REJECT',
    content: '缺少公章',
  })
})

test('the framework contract is signed once for all orders of two parties', async () => {
  const company = enterprises.add({ ...enterprises.all()[0]!, id: undefined })
  const { terms, ...offer } = opportunities.get(example.opportunityId)
  const sign = { ...terms.sign, customerSignSubjectId: company.id }
  const next = () =>
    opportunities.add({ ...offer, id: undefined, status: 'APPROVED', terms: { ...terms, sign } })
  const statusOf = async ({ id }: { id: Key }) =>
    (await ask(Apis.leagueOrder.getCreateOrderPreInfo, { id }))?.contractStatus
  expect(await statusOf(next())).toBe('WAIT_SIGN')
  const order = orders.add({ ...example, id: undefined, opportunityId: next().id, signed: {} })
  await steps['papers come'](order)
  await steps.approved(order)
  expect(await ask(Apis.leagueOrder.approvalResult, { orderId: order.id })).toMatchObject({
    appProgressDesc: '订单审批通过',
  })
  expect(await statusOf(next())).toBe('HAVE_SIGN')
})

test('a customer gets his order once his name and number belong together', async () => {
  const customer = customers.all().find((one) => one.merchantId === merchantId && !one.verified)!
  const { id } = opportunities.add({
    ...opportunities.get(example.opportunityId),
    ...{ id: undefined, status: 'APPROVED', customerId: customer.id },
  })
  const create = async () =>
    ask(Apis.leagueOrder.createOrder, {
      id,
      authorizerList: (await ask(Apis.leagueOrder.authorizerList, { id: customer.id }))?.slice(0, 1),
      ...{ lessorContactPersonName: '周建国', lessorContactPersonPhone: '13800000001' },
    })
  const save = async (change: object) =>
    ask(Apis.customer.edit, { ...(await ask(Apis.customer.get, { id: customer.id })), ...change })
  await save({ keyCustomer: 1 })
  expect(await create()).toMatchObject({ toastContent: `授权人${customer.name}的身份信息有误，请修改后提交` })
  const taken = customers.get(example.customerId).idCardNo
  await save({ idCardNo: taken })
  expect(await create()).toHaveProperty('toastContent')
  await save({ name: '梁伟东', idCardNo: '420106198001012315' })
  expect((await create())?.orderId).toBeTruthy()
})

// When letters begin and end, in days from today, and whether a company's customer may sign online by them.
const letters: [days: [number, number][], mayNot: boolean | undefined, reminder: RegExp][] = [
  [[], undefined, /^$/],
  [[[-20, 300]], false, /^$/],
  [[[-300, 14]], false, /14天后到期/],
  [
    [
      [-300, 14],
      [15, 300],
    ],
    false,
    /^$/,
  ],
  [[[-300, -1]], true, /已过期/],
  [[[200, 500]], true, /起生效/],
]

test.each(letters)('letters for the days %j', async (days, mayNot, reminder) => {
  // The store has entered the site by itself: it names no customer.
  const projectId = (await ask(Apis.project.addProject, { projectName: `新工程${days}` })) as Key
  const customer = customers.get(example.customerId)
  const enterpriseId = customer.enterpriseIds[0]!
  const demand = { ...opportunities.get(example.opportunityId), id: undefined, projectId }
  const order = { ...example, id: undefined, opportunityId: opportunities.add(demand).id, projectId }
  for (const [start, end] of days.map((pair) => pair.map((day) => inDays(day).slice(0, 10)))) {
    const letter = { merchantId, customerId: customer.id, enterpriseId, projectIds: [projectId], files: [] }
    authorityLetters.add({ ...letter, start: start!, end: end! })
  }
  const query = { projectId, merchantCustomerIdentityId: customer.id }
  const shown = await ask(Apis.customer.getEnterpriseExpWarnInfo, query)
  expect(shown?.expWarn).toBe(mayNot)
  const site = shown?.authorizeProjects?.find((one) => one.projectId === projectId)
  expect(site?.expWarnContent ?? '').toMatch(reminder)
  const page = await atPage(signPage, { params: { id: orders.add(order).id } })
  expect(page).toContain(mayNot === false ? '待签署' : '待企业授权')
})
