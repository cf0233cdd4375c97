import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import type { Endpoint } from '@/services/request/endpoint'
import { askAs } from '../../askAs'
import { pages } from '../../pages'
import { accountOf } from '../../records/accounts'
import { beginDelivery } from '../../records/deliveries'
import { freeFunds, funds } from '../../records/funds'
import { EXCAVATOR_MERCHANT, STORE_MERCHANT } from '../../records/merchants'
import { notices } from '../../records/notices'
import { orders, type Order } from '../../records/orders'
import { overflowOrders } from '../../records/overflowOrders'
import { suspensions } from '../../records/suspensions'
import { startSession } from '../../sessions'
import { startAnew } from '../../store'
import { now, today } from '../../time'
import { leasesOf } from '../notices/leases'
import { allowPayment, estimateOf, ledgerOf, standingOf, sumOf } from './reckoning'
import { yuan, type Priced } from './rent'

beforeEach(startAnew)

const staff = { store: askAs(accountOf('13800000001')!), excavator: askAs(accountOf('13800000007')!) }
const token = JSON.stringify({ value: startSession(accountOf('13800000001')!) })
const merchants = { store: STORE_MERCHANT, excavator: EXCAVATOR_MERCHANT }

/** An order whose machines are all at work, and nothing else on its site. */
const running = (who: keyof typeof merchants) =>
  orders.all().find((order) => {
    const leases = leasesOf(order)
    return (
      order.merchantId === merchants[who] &&
      order.lines.length === 1 &&
      leases.length === order.lines[0]!.num &&
      leases.every(({ exit }) => !exit) &&
      ledgerOf(order).orders.length === 1
    )
  })!

const price = (line: Partial<Priced>) => ({ taxDayPrice: 0, taxMonthPrice: 0, lease: undefined, ...line })

test.each<[string, who: keyof typeof merchants, line: Partial<Priced>, dayRent: number]>([
  ['a store by the day', 'store', { leasingDays: 20, taxDayPrice: 100, taxMonthPrice: 3000 }, 100],
  ['a store by the month', 'store', { leasingDays: 90, taxDayPrice: 200, taxMonthPrice: 3000 }, 100],
  ['an excavator by the month', 'excavator', { leasingDays: 60, lease: { monthPrice: 27000 } }, 900],
  ['an excavator by the shift', 'excavator', { leasingDays: 20, lease: { taxMachineTeamPrice: 2000 } }, 2000],
])('%s: what it costs, was paid and is owed is the same everywhere', async (_, who, line, dayRent) => {
  const order = running(who)
  const [own] = order.lines
  const lines = [{ ...own!, ...price(line) }]
  const { leasingDays, num } = lines[0]!
  const end = dayjs(order.entryDate).add(leasingDays - 1, 'day')
  orders.update(order, { lines, endDate: end.format('YYYY-MM-DD 18:00:00') })
  freeFunds(order)

  const ask = async <Reply>(endpoint: Endpoint<Reply>, data: object) => (await staff[who](endpoint, data))!
  const { id: orderId, projectId, customerId, merchantId } = order
  const site = () => ask(Apis.projectBilling.detail, { projectId, customerId })
  const calculated = async (day: string) =>
    (await ask(Apis.projectBilling.calcPrepayAmount, { orderId, estimateRentEndTime: `${day} 23:59:59` }))
      .estimatePayAmount
  const days = dayjs().diff(order.entryDate.slice(0, 10), 'day') + 1
  const freight = 450
  const sum = (stay: number) => yuan((num * stay * dayRent + freight) * 100)

  expect((await site()).totalAmount).toBe(sum(days))
  expect(await calculated(today())).toBe(sum(days))
  expect(await calculated(end.format('YYYY-MM-DD'))).toBe(sum(leasingDays))
  expect(await calculated(end.add(10, 'day').format('YYYY-MM-DD'))).toBe(sum(leasingDays + 10))
  const { estimatedOrderAmount } = await ask(Apis.leagueOrder.availablePaymentList, { orderId })
  expect(estimatedOrderAmount).toBe(sum(leasingDays))

  /** What each screen asks for: the task and its list, the launch, the order, and the link of a transfer. */
  const owed = async () => {
    const task = await ask(Apis.projectBilling.checkCollectionTask, { relateId: orderId, relateType: 1 })
    const { records } = await ask(Apis.projectBilling.collectionPage, { searchStr: `DD${orderId}` })
    const launch = await ask(Apis.leagueOrder.checkEnterPrepay, { orderId })
    const { payInfoVo } = await ask(Apis.leagueOrder.detail, { orderId })
    const fees = await ask(Apis.projectBilling.orderFeesList, { projectId, lesseeId: customerId })
    const sums = [
      task.payAmount,
      /需收取(.+)元/.exec(records?.[0]?.debtTips ?? '')?.[1] ?? '0.00',
      launch.prepayment,
      payInfoVo?.prePayVo?.prePayTotalAmount ?? '0.00',
      fees[0]?.unPaidAmount ?? '0.00',
    ]
    // What is used up is neither left nor still to be paid: what to collect is the same either way.
    const toCollect = Number(await calculated(end.format('YYYY-MM-DD'))) - Number(task.prepayBalance)
    return { left: task.prepayBalance, toCollect: toCollect.toFixed(2), owed: [...new Set(sums)] }
  }
  const ahead = sum(Math.min(leasingDays, 30))
  const standing = (paid: number) => ({
    left: Math.max(paid - Number(sum(days)), 0).toFixed(2),
    toCollect: (Number(sum(leasingDays)) - paid).toFixed(2),
    owed: [(Number(ahead) - paid).toFixed(2)],
  })
  expect(await owed()).toEqual(standing(0))

  const fund = { merchantId, customerId, way: '微信支付', time: now() }
  funds.add({ ...fund, orderId, amount: 300.5 })
  expect(await owed()).toEqual(standing(300.5))
  funds.add({ ...fund, projectId, amount: Number(ahead) - 300.5 })
  expect(await owed()).toEqual(standing(Number(ahead)))
  expect((await site()).unpaidAmount).toBe('0.00')
})

test('who has paid all that his site has cost is not asked for it by an order', async () => {
  const order = orders
    .all()
    .find(({ status, merchantId }) => status === 'END' && merchantId === STORE_MERCHANT)!
  const { projectId, customerId, merchantId } = order
  const task = () =>
    staff.store(Apis.projectBilling.checkCollectionTask, { relateId: order.id, relateType: 1 })
  const { open } = ledgerOf(order)
  expect(await task()).toMatchObject({ debtCollectionType: 2, balancePayment: yuan(open) })
  funds.add({ merchantId, customerId, projectId, amount: open / 100, way: '微信支付', time: now() })
  expect(await task()).toMatchObject({ debtCollectionType: undefined, balancePayment: '0.00' })
})

test('who rents by an order of the platform pays ahead for a month, as all others do', async () => {
  const [order] = overflowOrders.all()
  const lines = [{ ...order!.lines[0]!, num: 2, leasingDays: 60, taxMonthPrice: 3000 }]
  overflowOrders.update(order!, { lines })
  const ask = askAs(accountOf('13800000008')!)
  const { settlementInvoiceTerms } = (await ask(Apis.merchant.order.detail, { orderId: order!.id }))!
  expect(settlementInvoiceTerms!.totalPrepayRent).toBe('6300.00')
})

test('whose machines leave early pays ahead no more than they will cost, and nothing after that', () => {
  const order = running('excavator')
  const { entry } = leasesOf(order)[0]!
  const exit = { kind: 'EXIT_NOTICE', stage: 'dispatch', time: now(), deliveryDates: {}, freight: 0 } as const
  notices.add({ ...entry, ...exit, id: undefined })
  freeFunds(order)
  const { owed } = standingOf(order)
  expect(owed).toBe(estimateOf(order))
  expect(owed).toBe(sumOf(ledgerOf(order).charges))
  const { id: orderId, merchantId, customerId } = order
  funds.add({ merchantId, customerId, orderId, amount: owed / 100, way: '微信支付', time: now() })
  expect(standingOf(order).owed).toBe(0)
  expect(() => allowPayment(order)).toThrow('已付清')
})

test('an order costs the same while a machine is exchanged', () => {
  const order = running('store')
  const before = estimateOf(order)
  const { entry } = leasesOf(order)[0]!
  const exit = { kind: 'EXIT_NOTICE', stage: 'dispatch', time: now(), freight: 0, isExchange: true } as const
  beginDelivery(notices.add({ ...entry, ...exit, id: undefined }))
  // The cents of two parts of a stay may round otherwise.
  expect(Math.abs(estimateOf(order) - before)).toBeLessThanOrEqual(entry.machineIds.length)
})

const freightIn = (order: Order) => sumOf(ledgerOf(order).charges.filter(({ kind }) => kind === 'freight'))

test('the freight for there and back is proposed until it is charged, and charged once', async () => {
  const { excavator: ask } = staff
  const order = orders.all().find(({ id, merchantId, status }) => {
    const isLaunched = notices.all().some(({ orderId }) => orderId === id)
    return merchantId === EXCAVATOR_MERCHANT && status === 'COMPLETED_SIGN' && !isLaunched
  })!
  const customerOrderId = order.id
  const { devices, logisticsAmount } = (await ask(Apis.excavator.order.enterApply, { customerOrderId }))!
  expect(logisticsAmount).toBe('450')
  const { noticeTicketId } = (await ask(Apis.excavator.enter.create, {
    ...{ orderId: order.id, deviceList: devices, deliveryDate: today(), logisticsMethod: 1, logisticsAmount },
    ...{ contactName: '李静', contactPhone: '13700009999' },
  }))!
  const entry = notices.all().find(({ id }) => id === noticeTicketId)!
  const [machineId] = leasesOf(running('excavator')).map((lease) => lease.machineId)
  notices.update(entry, { stage: 'done', machineIds: [machineId!] })
  expect(freightIn(order)).toBe(45000)
  const exit = (await ask(Apis.excavator.order.exitApply, { customerOrderId }))!
  expect(exit.logisticsAmount).toBe('0')
})

test('an exit counts from the day of delivery as it was put right', async () => {
  const exit = notices.all().find(({ merchantId, kind, stage }) => {
    return merchantId === EXCAVATOR_MERCHANT && kind === 'EXIT_NOTICE' && stage === 'dispatch'
  })!
  const order = orders.get(exit.orderId)
  const [machineId] = exit.machineIds
  const lease = leasesOf(order).find((one) => one.machineId === machineId)!
  const day = dayjs(lease.begin).add(2, 'day').format('YYYY-MM-DD')
  lease.entry.deliveryDates[machineId!] = day
  const { devices } = (await staff.excavator(Apis.excavator.exit.detail, { noticeId: exit.id }))!
  expect(devices![0]!.enterDeliveryDate).toBe(day)
  const rents = ledgerOf(order).charges.filter((charge) => charge.rent && charge.machineId === machineId)
  expect(rents[0]!.from).toBe(day)
})

test.each<[what: string, days: number, month: (days: number) => number, saved: number]>([
  ['below what a month costs', 3, (days) => days * 100, 300],
  ['above it, where the month has capped them partly', 3, (days) => (days - 1) * 100, 200],
  ['above it even without them', 3, (days) => (days - 4) * 100, 0],
  ['before the machine came', 0, (days) => days * 100, 0],
])('days on which a machine stood still take off what they cost: %s', async (_, stood, month, saved) => {
  const order = orders.all().find((one) => {
    const leases = leasesOf(one)
    const isLong =
      leases.length > 1 && leases.every(({ begin, exit }) => !exit && dayjs().diff(begin, 'day') > 8)
    return one.merchantId === STORE_MERCHANT && one.lines.length === 1 && isLong
  })!
  const [{ machineId, begin }] = leasesOf(order) as [ReturnType<typeof leasesOf>[number]]
  const days = dayjs().diff(begin.slice(0, 10), 'day') + 1
  const line = price({ leasingDays: 20, taxDayPrice: 100, taxMonthPrice: month(days) })
  orders.update(order, { lines: [{ ...order.lines[0]!, ...line }] })
  const costs = () => ledgerOf(order).charges.map((charge) => [charge.machineId, charge.amount] as const)
  const before = costs()
  const from = dayjs(begin)
    .add(stood ? 1 : -4, 'day')
    .format('YYYY-MM-DD')
  const { merchantId, id: orderId } = order
  const { id } = suspensions.add({ merchantId, orderId, machineId, from, days: 3 })
  expect(costs()).toEqual(before)
  const body = JSON.stringify({ params: { token }, values: { id }, action: '确认报停' })
  await pages.request('/dev/league/v2/pages/suspension/list', { method: 'POST', body })
  const sum = (rows: typeof before, isOwn: boolean) =>
    rows.reduce((all, [id, amount]) => all + ((id === machineId) === isOwn ? amount : 0), 0)
  expect(sum(before, true) - sum(costs(), true)).toBe(saved * 100)
  expect(sum(costs(), false)).toBe(sum(before, false))
})
