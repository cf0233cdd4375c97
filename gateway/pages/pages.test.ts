import { Apis } from '@/services/apis'
import { MESSAGE_TYPE } from '@/services/bridge/messages'
import { listOf } from '@/services/listOf'
import { askAs } from '../askAs'
import { receivablesOf } from '../business/money/billing'
import { businessRecord } from '../business/sales/businessRecord'
import { accountOf, accounts, staffOf } from '../records/accounts'
import { approvals, waitsFor } from '../records/approvals'
import { permissionTree } from '../records/authorities'
import { damages } from '../records/damages'
import { deliveriesOf } from '../records/deliveries'
import { funds } from '../records/funds'
import { inspectionOf, inspections } from '../records/inspections'
import { machines } from '../records/machines'
import { entryContracts } from '../records/merchantSubjects'
import { merchants } from '../records/merchants'
import { notices } from '../records/notices'
import { opportunities } from '../records/opportunities'
import { orders } from '../records/orders'
import { startSession } from '../sessions'
import { pages } from '.'
import { Visit } from './pageForm'

const manager = accountOf('13800000001')!
const token = JSON.stringify({ value: startSession(manager) })
const machine = machines.all()[0]!
const visit = { token, deviceInstanceId: machine.id, noticeId: '77', spuId: '5' }

const post = async (path: string, body: object) =>
  (
    await pages.request(`/dev/league${path}`, { method: 'POST', body: JSON.stringify(body) })
  ).json() as Promise<{
    view?: string
    steps?: { type: string; data?: { key?: string } }[]
    error?: string
  }>

test('a page can send every message', async () => {
  const page = await (await pages.request('/dev/league/v2/pages/repair/list')).text()
  const offered = [...page.matchAll(/data-type="(\w+)"/g)].map(([, type]) => type)
  expect(offered.sort()).toEqual(Object.values(MESSAGE_TYPE).sort())
})

test('an outbound inspection is kept, handed to the screen and shown on its own page', async () => {
  const values = { 外观: 'normal', 轮胎履带: 'fault', remark: '<b>左前轮</b>', photos: ['7/tyre.jpg'] }
  const { steps } = await post('/v2/pages/outbound/check', { params: visit, values, action: '提交验机结果' })
  expect(steps?.map(({ type, data }) => data?.key ?? type)).toEqual([
    'CACHE_OUTBOUND_SPU_LIST_77',
    'REFRESH_STOCK_DEVICE_DETAIL',
    'back',
  ])
  expect(inspectionOf('outbound', '77', machine.id)).toMatchObject({ faults: ['轮胎履带'] })
  const { view } = await post('/v2/pages/outbound/check-detail', { params: visit })
  expect(view).toContain('轮胎履带异常')
  expect(view).toContain('&lt;b&gt;左前轮')
  expect(view).toMatch(/<img src="[^"]*tyre\.jpg/)
})

test("an excavator's entry leads to what was found in the yard, and on its site", async () => {
  const renter = accountOf('13800000007')!
  const found = inspections.seenBy(renter).find(({ kind }) => kind === 'enter')!
  const { machineId: deviceInstanceId, noticeId } = found
  inspections.update(found, { faults: ['液压系统'] })
  const params = { deviceInstanceId, noticeId, token: JSON.stringify({ value: startSession(renter) }) }
  const { view } = await post('/v2/pages/fulfillment/outboundinspectiondetail', { params })
  expect(view).toMatch(/>验机结果<[^]*全部正常[^]*>进场验机结果<[^]*液压系统异常/)
})

test('a page does what its buttons say and nothing else', async () => {
  for (const action of ['constructor', 'toString', '删除']) {
    expect(await post('/v2/pages/outbound/check', { params: visit, action })).toEqual({
      error: '页面已过期，请重新打开',
    })
  }
})

test('without a login nothing is written', async () => {
  const params = { ...visit, noticeId: '78', token: 'null' }
  const reply = await post('/v2/pages/enter/check', { params, action: '提交验机结果' })
  expect(reply).toEqual({ error: '登录已失效，请重新登录' })
  expect(inspectionOf('enter', '78', machine.id)).toBeUndefined()
})

test('whoever has asked for an approval reads why it was refused, and cannot decide himself', async () => {
  const offer = opportunities
    .all()
    .find(({ status, merchantId }) => status === 'WAIT_APPROVAL' && merchantId === manager.merchantId)!
  const path = '/league/approval-process/detail'
  const processInstanceId = businessRecord(offer).approveId
  const mine = {
    token: JSON.stringify({ value: startSession(accountOf('13800000002')!) }),
    processInstanceId,
  }
  expect(await post(path, { params: mine, action: '同意' })).toHaveProperty('error')
  const params = { token, processInstanceId }
  await post(path, { params, values: { remark: '日租低于底价' }, action: '驳回' })
  expect(offer.status).toBe('APPROVAL_FAILED')
  expect((await post(path, { params: mine })).view).toContain('日租低于底价')
  // Who looks after the customer finds it among his own.
  const seller = JSON.stringify({ value: startSession(accounts.get(offer.salesId)) })
  const { view } = await post('/v2/pages/approval/list', { params: { token: seller } })
  expect(view).toMatch(
    new RegExp(`<dt>已驳回</dt>\\s*<dd>\\s*<button[^>]*processInstanceId=${processInstanceId}&`),
  )
})

test('whoever decides sees what he decides on, with the way to its record', async () => {
  for (const { id, processName, ...approval } of approvals.all().filter(({ decision }) => !decision)) {
    const asked = staffOf(approval.merchantId).find((account) =>
      waitsFor(account)({ ...approval, id, processName }),
    )!
    const params = { token: JSON.stringify({ value: startSession(asked) }), processInstanceId: id }
    const { view } = await post('/v2/pages/approval/detail', { params })
    expect([processName, view]).toEqual([
      processName,
      expect.stringMatching(/uri&quot;:&quot;\/\w+\/[\w-]*detail/),
    ])
    if (/维修/.test(processName)) expect(view).toMatch(/ x\d[^]*<img/)
    if (/维修结果/.test(processName)) expect(view).toMatch(/总费用[^]*\d元/)
    if (/线下签约/.test(processName)) expect(view).toMatch(/签约文件[^]*<img/)
  }
})

test('who was sent the link to a contract signs it without a login', async () => {
  const entry = entryContracts.all()[0]!
  entryContracts.update(entry, { isSigned: false })
  const path = '/v2/pages/common/sign'
  const params = { id: entry.id }
  expect((await post(path, { params })).view).toContain('待签署')
  await post(path, { params, action: '确认签署' })
  expect(entry.isSigned).toBe(true)
  expect((await post(path, { params })).view).toContain('已签署')
})

test("a fee that staff put on a bill of one of the customer's sites counts there", async () => {
  const receivables = () => receivablesOf(new Visit('http://127.0.0.1/', {}, {}, manager))
  const { project, customer, bills, total } = receivables().find((row) => row.bills.length)!
  const params = { token, customerId: customer.id, projectId: '' }
  const values = { billId: bills[0]!.id, name: '吊装费', amount: '120.5' }
  expect(await post('/v2/pages/bill/add', { params, values, action: '提交' })).toEqual({
    steps: [{ type: 'back' }],
  })
  expect(receivables().find((row) => row.project === project && row.customer === customer)?.total).toBe(
    total + 12050,
  )
})

/** Pages on which somebody agrees, each with what a colleague changes while it is open. */
test.each<[string, () => { path: string; params: object; action: string; change: () => unknown }]>([
  [
    'a customer his entry, by the time from which he pays',
    () => {
      const entry = notices.all().find(({ kind, stage }) => kind === 'ENTER_NOTICE' && stage === 'confirm')!
      const change = () => {
        for (const delivery of deliveriesOf(entry)) delivery.leaseTime = '2026-01-02 10:00:00'
      }
      return { path: '/pages/jump/jump', params: { enterId: entry.id }, action: '确认单据', change }
    },
  ],
  [
    'a leader a damage, by what it costs',
    () => {
      const damage = damages.all().find(({ billedOn, merchantId }) => {
        return !billedOn && merchantId === manager.merchantId
      })!
      damages.update(damage, { amount: 100 })
      const change = () => damages.update(damage, { amount: 900 })
      return {
        path: '/v2/pages/repair/identify-damage-detail',
        params: { id: damage.id },
        action: '确认定损',
        change,
      }
    },
  ],
])('nobody agrees to what he has not read: %s', async (_, prepare) => {
  const { path, action, change, ...asked } = prepare()
  const params = { token, ...asked.params }
  const read = async () => (await post(path, { params })).view
  const seen = await read()
  change()
  expect(await post(path, { params, action, seen })).toEqual({ error: '内容已更新，请核对后再操作' })
  expect(await post(path, { params, action, seen: await read() })).toHaveProperty('steps')
  expect(await read()).toMatch(/已确认/)
})

test('who presses again since the answer got lost pays once, and once more after he has seen it', async () => {
  const { project, customer } = receivablesOf(new Visit('http://127.0.0.1/', {}, {}, manager))[0]!
  const path = `/pay-code/project/${project.id}`
  const params = { token, customerId: customer.id }
  const pay = () => post(path, { params, values: { amount: '300' }, action: '模拟客户付款' })
  const before = funds.all().length
  const first = await pay()
  await post(path, { params, isUnanswered: true }) // the page draws itself anew
  const second = await pay()
  expect(second).toEqual(first)
  expect(funds.all()).toHaveLength(before + 1)
  await post(path, { params })
  await pay()
  expect(funds.all()).toHaveLength(before + 2)
})

test('what the manager hides is gone from the workbench of the whole store', async () => {
  const values = { CRM_MARKETING_RANK: 'hidden', CRM_MARKETING_PRICE: 'shown' }
  await post('/v2/pages/module/manage', { params: { token }, values, action: '保存' })
  const menu = JSON.stringify(permissionTree('sales', merchants.get(manager.merchantId!).hiddenMenu))
  expect(menu).toContain('CRM_MARKETING_PRICE')
  expect(menu).not.toContain('CRM_MARKETING_RANK')
})

test.each([
  ['模拟平台同意退款', '已退款', false],
  ['模拟平台拒绝退款', '申请未通过', true],
])('a payment that was asked back stays in sight, and after %s reads %s', async (action, state, isFree) => {
  const order = orders
    .all()
    .find(({ merchantId, status }) => merchantId === manager.merchantId && status === 'WAIT_SIGN')!
  const { merchantId, customerId } = order
  const { id } = funds.add({
    merchantId,
    customerId,
    amount: 321,
    time: '2026-01-02 10:00:00',
    way: '微信支付',
  })
  const ask = askAs(manager)
  const canBeUsed = async () => {
    const found = await ask(Apis.leagueOrder.availablePaymentList, { orderId: order.id })
    return listOf(found?.orderAvailablePaymentList).some(({ billPayFlowId }) => billPayFlowId === id)
  }
  const shown = async () => (await post('/v2/pages/bill/finance', { params: { token } })).view
  expect(await canBeUsed()).toBe(true)
  await post('/v2/pages/bill/refund', { params: { token }, values: { fundId: id }, action: '提交申请' })
  expect(await shown()).toContain('321.00 元，申请退款：等待平台处理')
  expect(await canBeUsed()).toBe(false)
  await post(`/league/finance/account/${id}`, { params: { token }, action })
  expect(await shown()).toContain(`321.00 元，申请退款：${state}`)
  expect(await canBeUsed()).toBe(isFree)
})
