import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import type { Amount } from '@/services/apis/types'
import { money } from '@/services/money'
import type { Endpoint } from '@/services/request/endpoint'
import { askAs } from '../../askAs'
import { pages } from '../../pages'
import { accountOf, type Account } from '../../records/accounts'
import { adjustments } from '../../records/adjustments'
import { customers, enterprises } from '../../records/customers'
import { damages } from '../../records/damages'
import { freeFunds, funds } from '../../records/funds'
import { opportunities } from '../../records/opportunities'
import { notices } from '../../records/notices'
import { orders, type Order } from '../../records/orders'
import { projects } from '../../records/projects'
import { startSession } from '../../sessions'
import { startAnew, type Key } from '../../store'
import { DAY, today } from '../../time'
import { lesseeOf } from '../orders/orderParties'
import { leasesOf } from '../notices/leases'
import { billDamage } from '../repairs/damageOrders'
import { receivableOf } from './billing'
import { estimateOf, ledgerOf, monthOf, standingOf, sumOf } from './reckoning'

const [manager, excavator] = ['13800000001', '13800000007'].map((phone) => accountOf(phone)!)

const ask = async <Reply>(endpoint: Endpoint<Reply>, data: object, account = manager!) =>
  (await askAs(account)(endpoint, data))!

afterEach(() => jest.useRealTimers())

const sum = (amounts: (Amount | null | undefined)[] = []) => money.print(money.add(...amounts))

/** Presses a button of one of the platform's pages. */
async function atPage(path: string, data: object, account: Account, action: string, values: object) {
  const params = { ...data, token: JSON.stringify({ value: startSession(account) }) }
  const body = JSON.stringify({ params, values, action })
  const response = await pages.request(`/dev/league${path}`, { method: 'POST', body })
  return ((await response.json()) as { error?: string }).error
}

// The sums of the tests below add up with these on the bills.
test.each([
  ['a store', manager, '/v2/pages/bill/fee'],
  ['an excavator merchant', excavator, '/league/receivable-reduction'],
])('%s takes something off a bill, but no more than is owed', async (_name, account, path) => {
  const list = account === manager ? Apis.projectBilling.projectPage : Apis.projectBilling.projectPageExc
  const { records } = await ask(list, { statisticsType: 1, sortUnpaidAmount: '1' }, account)
  const { bizCode: _, ...ids } = records![0]!
  const read = () => ask(Apis.projectBilling.detail, ids, account)
  const before = await read()
  const bills = (await ask(Apis.projectBilling.billingYear, ids, account)).flatMap((year) => year.billList!)
  const { billStartDate, amount2Pay } = bills.find((bill) => Number(bill.amount2Pay) > 1)!
  const reduce = (amount: string) =>
    atPage(path, { ...ids, type: 'reduce' }, account!, '提交', {
      month: billStartDate!.slice(0, 7),
      amount,
      note: '停工两天',
    })

  expect(await reduce(money.print(money.add(amount2Pay, '0.01')))).toContain('不能大于')
  expect(await reduce('0.01')).toBeUndefined()
  expect(await read()).toMatchObject({
    unpaidAmount: money.print(money.subtract(before.unpaidAmount, '0.01')),
    totalReductionAmount: '0.01',
  })
})

test('what a customer owes is the same on every screen, down to each machine', async () => {
  const { records } = await ask(Apis.projectBilling.projectPage, { size: 500, sortUnpaidAmount: '1' })
  const home = await ask(Apis.projectBilling.homeStatistics, {})
  expect(records!.length).toBeGreaterThan(10)
  expect(sum(records!.map(({ unpaidAmount }) => unpaidAmount))).toBe(home.totalAmount2Pay)
  expect(sum(records!.map(({ overdueAmount }) => overdueAmount))).toBe(home.overdueAmount)

  for (const record of records!) {
    const header = await ask(Apis.projectBilling.detail, record)
    const years = await ask(Apis.projectBilling.billingYear, record)
    expect(header).toMatchObject({ totalAmount: record.totalAmount, unpaidAmount: record.unpaidAmount })
    expect(sum([header.amountPaid, header.unWriteOffAmount])).toBe(header.totalAmount)
    expect(sum(years.map(({ amount2Pay }) => amount2Pay))).toBe(header.unWriteOffAmount)
    for (const { amount2Pay, billList } of years) {
      expect(sum(billList!.map((bill) => bill.amount2Pay))).toBe(amount2Pay)
      for (const { id, totalFee } of billList!) {
        const bill = await ask(Apis.projectBilling.billingDetail, { id })
        const models = bill.billDeviceAggregation!.map(({ totalAmount }) => totalAmount)
        expect(sum([...models, bill.totalOtherAdjustAmount])).toBe(totalFee)
        expect(sum(bill.adjustFeeItems!.map(({ amount }) => amount))).toBe(bill.totalOtherAdjustAmount)
      }
    }
  }
})

test("an excavator's fees add up by customer, project, month and machine", async () => {
  const [projects, customers] = await Promise.all(
    [1, 2].map((statisticsType) =>
      ask(Apis.projectBilling.projectPageExc, { size: 500, statisticsType }, excavator),
    ),
  )
  const total = (page = projects) => sum(page!.records!.map(({ totalAmount }) => totalAmount))
  expect(total()).toBe(total(customers))
  for (const record of [...projects!.records!, ...customers!.records!]) {
    const { items: years } = await ask(Apis.projectBilling.statisticsMonthly, record, excavator)
    const { items: machines } = await ask(Apis.projectBilling.statisticsDevice, record, excavator)
    expect(sum(years!.map(({ totalAmount }) => totalAmount))).toBe(record.totalAmount)
    expect(sum(machines!.map(({ totalAmount }) => totalAmount))).toBe(record.totalAmount)
    for (const { startDate, endDate, totalAmount } of years!.flatMap(({ items }) => items!)) {
      const scope = { ...record, startDate, endDate }
      const { items } = await ask(Apis.projectBilling.statisticsDevice, scope, excavator)
      expect(sum(items!.map((item) => item.totalAmount))).toBe(totalAmount)
    }
  }
})

test('a fund is put on projects once, whole and to the cent', async () => {
  const { records: unlinked } = await ask(Apis.projectBilling.unlinkedAmountList, { size: 50 })
  const { billPayFlowId, payFlowSeqId, payAmount } = unlinked![0]!
  const { records } = await ask(Apis.projectBilling.projectPage, { size: 50, sortUnpaidAmount: '1' })
  const [one, other] = records!
  const link = (...amounts: string[]) =>
    ask(Apis.projectBilling.linkAmountForProjects, {
      associateProjects: amounts.map((associateAmount, index) => {
        const { projectId, customerId: lesseesId } = [one!, other!][index]!
        return { billPayFlowId, lesseesId, projectId, associateAmount }
      }),
    })
  const rest = money.subtract(payAmount, '0.01')
  const before = funds.all().length
  for (const amounts of [
    [],
    [rest],
    [rest, '0.02'],
    [money.add(payAmount, 1), '-1'],
    [rest, '0.010'],
    ['一百'],
  ])
    await expect(link(...amounts)).rejects.toThrow()
  expect(funds.all()).toHaveLength(before)

  await link(rest, '0.01')
  await expect(link('0.01', rest)).rejects.toThrow('不可重复关联')
  expect(await ask(Apis.projectBilling.amountSplitList, { payFlowSeqId })).toMatchObject([
    { projectName: one!.projectName, splitAmount: money.print(rest) },
    { projectName: other!.projectName, splitAmount: '0.01' },
  ])
  const paid = await ask(Apis.projectBilling.detail, other!)
  expect(paid.unpaidAmount).toBe(money.print(money.subtract(other!.unpaidAmount, '0.01')))
  const { totalElements } = await ask(Apis.projectBilling.unlinkedAmountList, {})
  expect(totalElements).toBe(unlinked!.length - 1)
})

test('a fund serves an order until it is released; the order then owes nothing and takes no other', async () => {
  const tasks = async () => (await ask(Apis.projectBilling.collectionPage, { size: 500 })).records!
  const [task] = await tasks()
  const order = orders.all().find(({ id }) => id === task!.relateId)!
  const link = async () => {
    const { records } = await ask(Apis.projectBilling.unlinkedAmountList, {})
    const { billPayFlowId, payFlowSeqId, payAmount } = records![0]!
    const paymentAllocateAmountList = [{ specificBizDataId: order.id, allocateAmount: payAmount }]
    await ask(Apis.projectBilling.linkAmountForOrders, { billPayFlowId, paymentAllocateAmountList })
    return () => ask(Apis.projectBilling.amountSplitList, { payFlowSeqId })
  }
  const parts = await link()
  expect(await parts()).toMatchObject([{ associatedType: 1, orderId: order.id }])
  await expect(link()).rejects.toThrow('已付清')

  freeFunds(order)
  orders.update(order, { status: 'END', isReleased: true })
  expect(await parts()).toEqual([])
  expect((await tasks()).map(({ relateId }) => relateId)).not.toContain(order.id)
  await expect(link()).rejects.toThrow('已释放资金')
})

test('who pays more than he owes has the rest in stock, and no debt below nothing', async () => {
  const { records } = await ask(Apis.projectBilling.projectPage, { size: 50, sortUnpaidAmount: '1' })
  const debt = records!.at(2)!
  const project = { ...(debt as { projectId: Key; customerId: Key }), merchantId: manager!.merchantId! }
  const { merchantId, projectId, customerId } = project
  const amount = Number(money.add(debt.unpaidAmount, '0.1'))
  funds.add({ merchantId, projectId, customerId, amount, way: '微信支付', time: today() })
  expect(await ask(Apis.projectBilling.detail, debt)).toMatchObject({
    ...{ unpaidAmount: '0.00', unWriteOffAmount: '0.00', projectBalance: '0.10', dangerLevel: 0 },
    amountPaid: debt.totalAmount,
  })
})

test('what is to be collected is found by all that its card shows of the order and its customer', async () => {
  const find = async (searchStr?: string) =>
    (await ask(Apis.projectBilling.collectionPage, { size: 500, searchStr })).records!
  for (const { relateId, projectName, lesseeName, lesseeSignerName } of await find())
    for (const shown of [`DD${relateId}`, projectName, lesseeName, lesseeSignerName])
      expect((await find(shown!)).map((row) => row.relateId)).toContain(relateId)
})

test('a prepaid order that has ended owes what its bill says, however much was to be paid ahead', async () => {
  const { records } = await ask(Apis.projectBilling.collectionPage, { size: 500 })
  const dues = await Promise.all(
    records!.map(async ({ relateId }) => {
      const order = orders.all().find(({ id }) => id === relateId)!
      orders.update(order, { status: 'END' })
      const { unpaidAmount } = await ask(Apis.projectBilling.detail, order)
      const task = await askAs(manager!)(Apis.projectBilling.checkCollectionTask, { relateType: 1, relateId })
      return [task?.balancePayment ?? '0.00', unpaidAmount]
    }),
  )
  for (const [balance, unpaid] of dues) expect(balance).toBe(unpaid)
  const isPaid = ([balance]: (typeof dues)[number]) => balance === '0.00'
  expect([dues.some(isPaid), dues.every(isPaid)]).toEqual([true, false])
})

test('money waits in the feed until all of it is linked, and whoever it may be for has a site', async () => {
  startAnew()
  const isAsked = async () =>
    (await ask(Apis.message.list, { page: 1, size: 100 })).records!.some(
      (task) => task?.title === '有资金待关联',
    )
  const { records: unlinked } = await ask(Apis.projectBilling.unlinkedAmountList, { size: 50 })
  const [site] = (await ask(Apis.projectBilling.projectPage, {})).records!
  for (const { billPayFlowId, payAmount, associableLessees } of unlinked!) {
    expect(await isAsked()).toBe(true)
    for (const lessee of associableLessees!) {
      const found = await ask(Apis.projectBilling.projectPage, { keyword: lessee!.lesseeName })
      expect(found.totalElements).toBeGreaterThan(0)
    }
    const { projectId, customerId: lesseesId } = site!
    const associateProjects = [{ billPayFlowId, lesseesId, projectId, associateAmount: payAmount }]
    await ask(Apis.projectBilling.linkAmountForProjects, { associateProjects })
  }
  expect(await isAsked()).toBe(false)
})

test('what an excavator merchant has to collect leads him to the transfers that he can put on it', async () => {
  const { records } = await ask(Apis.projectBilling.collectionPage, {}, excavator)
  expect(records).not.toHaveLength(0)
  for (const { relateId: orderId, debtTips } of records!) {
    const { statusPrompt } = await ask(Apis.excavator.order.detail, { orderId }, excavator)
    expect(debtTips).toContain(/需收取.+元/.exec(statusPrompt!.content!)![0])
    expect(statusPrompt!.button?.pageName).toBe('/project-billing/unlinked-amount-list')
  }
})

/** An order that stands alone on its site, without any payment, and what it costs in all. */
function aloneAndUnpaid(fits = ({ status }: Order) => status === 'COMPLETED_SIGN') {
  startAnew()
  const order = orders
    .seenBy(manager!)
    .find((row) => fits(row) && leasesOf(row).length && ledgerOf(row).orders.length === 1)!
  for (const fund of funds.all()) if (fund.customerId === order.customerId) funds.remove(fund)
  const { id: orderId, projectId, customerId, merchantId } = order
  const pay = (amount: number, of: { orderId: Key } | { projectId: Key }) =>
    funds.add({ merchantId, customerId, amount: amount / 100, way: '微信支付', time: today(), ...of })
  return { order, orderId, merchantId, projectId, customerId, pay }
}

test.each<[what: string, status: 'END' | 'COMPLETED_SIGN', forOrder: number, forSite: number, left: number]>([
  ['has paid too much for an order', 'END', 155000, 0, 155000],
  ['has paid the rest for the site', 'END', -50000, 70000, 20000],
  ['still owes something', 'END', -50000, 0, 0],
  ['still has the machines', 'COMPLETED_SIGN', 155000, 0, 0],
])(
  'what is left of the money of who %s pays for another order, or goes back',
  async (_, status, forOrder, forSite, left) => {
    const { order, orderId, projectId, customerId, pay } = aloneAndUnpaid()
    orders.update(order, { status })
    pay(sumOf(ledgerOf(order).charges) + forOrder, { orderId })
    if (forSite) pay(forSite, { projectId })
    const other = orders.seenBy(manager!).find((row) => row.status === 'WAIT_SIGN' && estimateOf(row) > left)!
    orders.update(other, { customerId })
    const available = async () => {
      const found = await ask(Apis.leagueOrder.availablePaymentList, { orderId: other.id })
      return found.orderAvailablePaymentList!.map(({ billPayFlowId, payAmount }) => ({
        billPayFlowId,
        payAmount,
      }))
    }
    const orderPaymentList = await available()
    expect(orderPaymentList.map(({ payAmount }) => payAmount)).toEqual(left ? [left / 100] : [])
    if (!left) return
    const fundId = orderPaymentList[0]!.billPayFlowId
    const refund = () => atPage('/v2/pages/bill/refund', {}, manager!, '提交申请', { fundId })
    await ask(Apis.leagueOrder.payUseFunds, { orderId: other.id, orderPaymentList })
    expect(standingOf(other).paid).toBe(left)
    expect(ledgerOf(order).open).toBe(0)
    expect(await refund()).toContain('已被使用')
    freeFunds(other)
    const [{ billPayFlowId } = {}] = await available()
    expect(
      await atPage('/v2/pages/bill/refund', {}, manager!, '提交申请', { fundId: billPayFlowId }),
    ).toBeUndefined()
    expect(await available()).toEqual([])
  },
)

test.each<[of: string, data: (ids: { orderId: Key; projectId: Key; customerId: Key }) => object]>([
  ['an order', ({ orderId }) => ({ associatedObjectId: orderId })],
  [
    'a site',
    ({ projectId: associatedObjectId, customerId: associatedCustomerId }) => ({
      ...{ associatedType: 3, associatedObjectId, associatedCustomerId },
    }),
  ],
])('no more is booked for %s than is still to come', async (_, data) => {
  const { order, ...ids } = aloneAndUnpaid()
  const { toCome } = standingOf(order)
  const pay = (sum: number) =>
    atPage('/v2/pages/bill/private-account-pay', data(ids), manager!, '提交', { amount: `${sum / 100}` })
  expect(await pay(toCome + 1)).toContain(`还需支付的 ${(toCome / 100).toFixed(2)} 元`)
  expect(await pay(toCome)).toBeUndefined()
  expect(await pay(1)).toContain('已付清')
})

test('fees name who has signed, though the first order of the site came to nothing', async () => {
  const [signed, other] = orders.seenBy(manager!).filter((row) => {
    return row.status === 'COMPLETED_SIGN' && lesseeOf(row).nature === 'ENTERPRISE' && leasesOf(row).length
  })
  const { projectId, customerId, opportunityId } = signed!
  const { terms, ...offer } = opportunities.get(opportunityId)
  const sign = { ...terms.sign, customerSignSubjectId: `P${customerId}` }
  const own = opportunities.add({ ...offer, id: undefined, terms: { ...terms, sign } })
  orders.update(signed!, { opportunityId: own.id, status: 'CANCEL' })
  orders.add({ ...other!, id: undefined, projectId, customerId, opportunityId })
  const { customerName } = await ask(Apis.projectBilling.detail, { projectId, customerId })
  expect(customerName).toBe(enterprises.find(customers.get(customerId).enterpriseIds[0])!.name)
})

test('a damage puts off no rent: only who has paid that has until a week after it', () => {
  const daysOf = (order: Order) =>
    ledgerOf(order).charges.toSorted((one, other) => one.to.localeCompare(other.to))
  const after = (day: string, days: number) => dayjs(day).add(days, 'day').format(DAY)
  // The last month ends with its rent, and has room for another day.
  const { order, orderId, merchantId, projectId, customerId, pay } = aloneAndUnpaid((row) => {
    const last = daysOf(row).at(-1)
    return row.status === 'END' && last?.kind === 'rent' && after(last.to, 1).startsWith(monthOf(last))
  })
  const { to, machineId } = daysOf(order).at(-1)!
  const dueDay = () => receivableOf(projects.get(projectId), customers.get(customerId)).bills.at(-1)!.due
  const { id: noticeId } = notices.all().find((notice) => notice.orderId === orderId)!
  const cost = sumOf(ledgerOf(order).charges)
  damages.add({ merchantId, machineId, noticeId, amount: 500, billedOn: after(to, 1) })
  expect(dueDay()).toBe(after(to, 7))
  pay(cost, { orderId })
  expect(dueDay()).toBe(after(to, 8))
})

/** Days after the last of the rent. */
test.each<[when: string, confirmed: number, asked: number, isLate: boolean]>([
  ['by the due day of the rent is late with it', 7, 8, true],
  ['later is not late at once', 8, 8, false],
  ['later is not late within a week', 8, 15, false],
  ['later is late after a week', 8, 16, true],
])('a damage that came %s, on every screen', async (_, confirmed, asked, isLate) => {
  jest.useFakeTimers({ now: new Date('2026-12-31 09:00') })
  const { order, orderId, pay, ...ids } = aloneAndUnpaid(({ status }) => status === 'END')
  const lastDay = ledgerOf(order)
    .charges.map(({ to }) => to)
    .sort()
    .at(-1)!
  const wait = (days: number) => jest.setSystemTime(dayjs(lastDay).add(days, 'day').hour(9).toDate())
  adjustments.add({ ...ids, month: lastDay.slice(0, 7), name: '费用补录', amount: 300, note: '' })
  const cost = sumOf(ledgerOf(order).charges)

  wait(confirmed)
  const { id: noticeId } = notices.all().find((notice) => notice.orderId === orderId)!
  const { machineId } = leasesOf(order)[0]!
  billDamage(damages.add({ merchantId: ids.merchantId, machineId, noticeId, amount: 500 }))
  wait(asked)

  /** What every screen says of it. */
  const late = async () => {
    const isSame = (row: object) => 'projectId' in row && row.projectId === ids.projectId
    const { records } = await ask(Apis.projectBilling.projectPage, { size: 500 })
    const debts = await ask(Apis.project.receivableProjectList, ids)
    const years = await ask(Apis.projectBilling.billingYear, ids)
    const { overdueAmount, overdueDetail } = await ask(Apis.projectBilling.detail, ids)
    const home = await ask(Apis.projectBilling.homeStatistics, {})
    expect(home.overdueAmount).toBe(sum(records!.map((row) => row.overdueAmount)))
    return [
      overdueAmount,
      records!.find(isSame)?.overdueAmount,
      debts.find(isSame)?.amount2Overdue,
      sum(overdueDetail!.map((row) => row.overdueAmount)),
      sum(years.flatMap(({ billList }) => billList!).map((bill) => bill.overdueAmount)),
    ]
  }
  const everywhere = (amount: number) => Array(5).fill(money.print((amount + (isLate ? 50000 : 0)) / 100))
  expect(await late()).toEqual(everywhere(cost))
  pay(10000, { orderId })
  expect(await late()).toEqual(everywhere(cost - 10000))
})
