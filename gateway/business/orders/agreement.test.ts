import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import type { ExcavatorLine, SettlementTerm } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { askAs } from '../../askAs'
import { accountOf } from '../../records/accounts'
import { beginDelivery, deliveriesOf } from '../../records/deliveries'
import { funds } from '../../records/funds'
import { machines, spuOf } from '../../records/machines'
import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import { notices, type Notice } from '../../records/notices'
import { orders, type Order } from '../../records/orders'
import { projects } from '../../records/projects'
import { transfers } from '../../records/transfers'
import { startAnew } from '../../store'
import { inDays, now } from '../../time'
import { completeSigning } from './completeSigning'
import { confirmNotice } from '../notices/confirmNotice'
import { confirmationRows } from '../notices/confirmationPaper'
import { ledgerOf } from '../money/reckoning'

const ask = askAs(accountOf('13800000007')!)

beforeEach(startAnew)

const day = (days: number) => inDays(days).slice(0, 10)

type Agreed = { terms?: SettlementTerm; logisticFee?: number; lines?: ExcavatorLine[]; entry?: number }

const byMonth = { num: 1, leasingDays: 60, valuationWay: 1, quoteTax: 1, taxMonthPrice: 3000 }

const unsigned = () =>
  orders
    .all()
    .find(({ merchantId, status }) => merchantId === EXCAVATOR_MERCHANT && status === 'WAIT_START_SIGN')!

/** A contract as its form sends it, signed: by default one machine at 3000 a month for two months, from today on. */
async function agree({ terms, logisticFee = 900, lines = [byMonth], entry = 0 }: Agreed) {
  const order = unsigned()
  // On a site of its own.
  const site = projects.add({ ...projects.get(order.projectId), id: undefined })
  const { contractId } = order
  orders.update(order, { entryDate: inDays(entry, 8), projectId: site.id })
  const [{ spuId }] = order.lines as [Order['lines'][number]]
  const form = await ask(Apis.excavator.contract.preEditInfo, { contractId })
  await ask(Apis.excavator.contract.edit, {
    ...{ ...form, contractId, logisticFee },
    devices: lines.map((line) => ({ spuId, ...line })),
    settlementTerm: { settlementPaymentType: 'REPAY_ON_TIME', logisticsExemptionRule: 1, ...terms },
  })
  completeSigning(order)
  return order
}

test('machines that come on different days cost what each was agreed for, and the last to leave ends the order', async () => {
  const line = { ...byMonth, leasingDays: 30 }
  const {
    id: orderId,
    entryDate,
    endDate,
  } = await agree({
    lines: [
      { ...line, entryDate: day(10) },
      { ...line, entryDate: day(2) },
    ],
  })
  expect([entryDate, endDate].map((time) => time.slice(0, 10))).toEqual([day(2), day(39)])
  const { estimatedOrderAmount } = (await ask(Apis.leagueOrder.availablePaymentList, { orderId }))!
  expect(estimatedOrderAmount).toBe('6900.00')
})

const owedFor = async ({ id: orderId }: Order) =>
  Number((await ask(Apis.leagueOrder.checkEnterPrepay, { orderId }))!.prepayment)

const paidFor = (order: Order) =>
  funds.all().reduce((sum, { orderId, amount }) => sum + (orderId === order.id ? amount : 0), 0)

/** Puts what the customer has transferred on his order: until then no machine may come. */
async function payAhead(order: Order) {
  const owed = await owedFor(order)
  if (!owed) return
  const { id, projectId } = order
  const launching = ask(Apis.excavator.order.enterApply, { customerOrderId: id })
  await expect(launching).rejects.toThrow(`还需预付${owed.toFixed(2)}元`)
  const { records: came } = await ask(Apis.projectBilling.unlinkedAmountList, { size: 50 })
  const { billPayFlowId, payAmount: allocateAmount, associableLessees } = came![0]!
  expect(Number(allocateAmount)).toBe(owed)
  // His site is offered for it, though it has cost nothing yet.
  const keyword = associableLessees![0]!.lesseeName
  const { records: sites } = await ask(Apis.projectBilling.projectPageExc, { keyword, size: 50 })
  expect(sites!.map((site) => site.projectId)).toContain(projectId)
  const paymentAllocateAmountList = [{ specificBizDataId: id, allocateAmount }]
  await ask(Apis.projectBilling.linkAmountForOrders, { billPayFlowId, paymentAllocateAmountList })
}

/** Brings what was ordered onto the site on a day, each machine for the line that it was chosen for. */
async function enter(order: Order, days = 0, lines?: number[]) {
  await payAhead(order)
  const { devices, logisticsAmount } = (await ask(Apis.excavator.order.enterApply, {
    customerOrderId: order.id,
  }))!
  const { noticeTicketId: noticeId } = (await ask(Apis.excavator.enter.create, {
    ...{ orderId: order.id, deviceList: devices!.filter((_, index) => lines?.includes(index) ?? true) },
    ...{ deliveryDate: day(days), logisticsMethod: 2, logisticsAmount },
    ...{ contactName: '李静', contactPhone: '13700009999' },
  }))!
  const { deviceList } = (await ask(Apis.excavator.enter.dispatchInfo, { noticeId }))!
  const proposed = listOf(listOf(deviceList).map(({ deviceInstanceId }) => deviceInstanceId))
  expect(new Set(proposed).size).toBe(proposed.length)
  const free = machines.all().filter(({ id, merchantId, status }) => {
    return (
      merchantId === EXCAVATOR_MERCHANT && status === 'leaveUnused' && spuOf(id) === order.lines[0]!.spuId
    )
  })
  await ask(Apis.excavator.enter.submitDispatch, {
    noticeId,
    // The last machine is named first: which one serves which line is the keeper's choice.
    dispatchDeviceList: deviceList!.toReversed().map(({ orderDeviceId }, index) => ({
      ...{ orderDeviceId, deviceInstanceId: free[index]!.id },
      ...{ loadingAddress: free[index]!.place, loadingContactsId: 1 },
    })),
  })
  const notice = notices.all().find(({ id }) => id === noticeId)!
  notices.update(notice, { stage: 'transport' })
  for (const deviceInstanceId of notice.machineIds)
    await ask(Apis.inspection.enter.finishCheck, { noticeTicketId: noticeId, deviceInstanceId })
  return confirm(notice)
}

/** The customer signs that his machines came or left. */
function confirm(notice: Notice) {
  confirmNotice(notice, deliveriesOf(notice), { type: 1, files: [] })
  expect(notice.stage).toBe('done')
  return notice
}

/** They leave their site today. */
function leave({ id: _, ...entry }: Notice) {
  const exit = { ...entry, kind: 'EXIT_NOTICE', stage: 'transport', time: now(), freight: 0 } as const
  const notice = notices.add({ ...exit, deliveryDates: {} })
  beginDelivery(notice)
  return confirm(notice)
}

/** What the customer has transferred for his order, and nobody has linked to it yet. */
const transferredFor = ({ id }: Order) =>
  transfers
    .all()
    .filter(({ postscript, isLinked }) => postscript.startsWith(`DD${id}`) && !isLinked)
    .reduce((sum, { amount }) => sum + amount, 0)

const chargesOf = (order: Order, kind: string) =>
  ledgerOf(order).charges.filter((charge) => charge.kind === kind)
const sumsOf = (order: Order, kind: string) => chargesOf(order, kind).map(({ amount }) => amount / 100)

test.each([
  ['one after the other', [[1], [0]]],
  ['together', [[0, 1]]],
])('two lines of one type are launched %s, sent and paid each by its own price', async (_, turns) => {
  const byShift = { num: 1, leasingDays: 20, valuationWay: 2, quoteTax: 1, taxMachineTeamPrice: 2000 }
  const order = await agree({ lines: [{ ...byMonth, taxMonthPrice: 28000 }, byShift] })
  for (const lines of turns) await enter(order, 0, lines)
  await expect(ask(Apis.excavator.order.enterApply, { customerOrderId: order.id })).rejects.toThrow('已全部')
  expect(sumsOf(order, 'rent').sort((one, other) => one - other)).toEqual([933.33, 2000])

  const { devices } = (await ask(Apis.excavator.order.exitApply, { customerOrderId: order.id }))!
  expect(devices).toHaveLength(2)
  const shift = chargesOf(order, 'rent').find(({ amount }) => amount === 200000)!
  const confirmed = notices
    .all()
    .filter(({ orderId }) => orderId === order.id)
    .flatMap((notice) => confirmationRows(notice))
    .map(String)
  const row = confirmed.findIndex((text) => text.includes(machines.get(shift.machineId).factoryNo))
  expect(confirmed[row - 1]).toContain('2000元/台班')
  await ask(Apis.excavator.exit.submit, {
    ...{ customerOrderId: order.id, devices: [{ deviceInstanceId: shift.machineId }] },
    ...{
      estimatedLeaseEndDate: day(0),
      logisticsMethod: 2,
      contactName: '李静',
      contactPhone: '13700009999',
    },
  })
  expect(notices.all().at(-1)!.lines).toMatchObject([{ lineId: `${order.id}2`, num: 1 }])
})

// One machine at 3000 a month for two months, and 900 for the ways.
test.each<[string, SettlementTerm, before: number, onEntry: number, later: number]>([
  ['everything', { settlementPaymentType: 'FULL_PREPAY' }, 3900, 3900, 5400],
  ['in parts', { settlementPaymentType: 'SEGMENT_PREPAY' }, 900, 3900, 5400],
  [
    'in parts, with a freight of which he will be exempted by half',
    { settlementPaymentType: 'SEGMENT_PREPAY', logisticsExemptionRule: 3 },
    900,
    3900,
    4950,
  ],
  ['a sum before the entry', { beforeEnterPrepay: 5000 }, 5000, 5000, 5000],
  [
    'that sum and in parts',
    { settlementPaymentType: 'SEGMENT_PREPAY', beforeEnterPrepay: 2000 },
    2000,
    3900,
    5400,
  ],
  ['a month and one held', { settlementPaymentType: 'BET_ONE_PAY_ONE' }, 6000, 6000, 8400],
  ['a month and two held', { settlementPaymentType: 'BET_TWO_PAY_ONE' }, 9000, 9000, 11400],
  [
    'on two days',
    { settlementPaymentType: 'TURN_UP_BEFORE_PAY', signingDayPay: 500, enterDayPay: 1500 },
    500,
    2000,
    5400,
  ],
  ['at the end', { settlementPaymentType: 'PAY_IN_END', signingDayPay: 300 }, 300, 300, 300],
  ['by bill', { settlementPaymentType: 'REPAY_ON_TIME' }, 0, 0, 0],
])(
  'who pays %s is asked for it before the machines come, on their first day and on the 45th, and transfers it',
  async (_, terms, ...sums) => {
    const due = async (order: Order) => Math.round((paidFor(order) + (await owedFor(order))) * 100) / 100
    const order = await agree({ terms })
    const asked = [await due(order)]
    await enter(order)
    expect(transferredFor(order)).toBe(await owedFor(order))
    asked.push(await due(order))
    startAnew()
    const older = await agree({ terms, entry: -44 })
    const entry = await enter(older, -44)
    expect([...asked, await due(older)]).toEqual(sums)

    // The order's own screen names the way that was agreed last.
    const { settlementInvoiceTerms } = (await ask(Apis.leagueOrder.detail, { orderId: older.id }))!
    expect(settlementInvoiceTerms!.settlementPaymentType).toBe(terms.settlementPaymentType ?? 'REPAY_ON_TIME')
    const came = transferredFor(older)
    leave(entry)
    // What was to be held goes back with the machines.
    expect(transferredFor(older)).toBe(Math.max(came, await owedFor(older)))
  },
)

test('what is left of earlier payments serves the next order, and its customer transfers the rest', async () => {
  const { merchantId, customerId } = unsigned()
  funds.add({ merchantId, customerId, amount: 2000, way: '银行转账', time: now() })
  const order = await agree({ terms: { beforeEnterPrepay: 5000 } })
  const { id: orderId } = order
  const { statusPrompt } = (await ask(Apis.excavator.order.detail, { orderId }))!
  expect(statusPrompt!.button!.pageName).toBe('/league-order/detail/funds-payment')
  const { orderAvailablePaymentList: orderPaymentList } = await ask(Apis.leagueOrder.availablePaymentList, {
    orderId,
  })
  await ask(Apis.leagueOrder.payUseFunds, { orderId, orderPaymentList })
  expect(await owedFor(order)).toBe(3000)
  await enter(order)
})

test.each([
  ['the day of the entry', 1, 0],
  ['the next day', 2, 1],
  ['its first use, as it was written down', 3, 0],
])('rent begins on %s, and lasts as long as agreed', async (_, startingPointType, later) => {
  const order = await agree({ terms: { startingPointType }, entry: -3 })
  await enter(order, -3)
  expect(chargesOf(order, 'rent')[0]!.from).toBe(day(later - 3))
  expect(order.endDate.slice(0, 10)).toBe(day(later - 3 + 59))
  const { estimatedOrderAmount } = (await ask(Apis.leagueOrder.availablePaymentList, { orderId: order.id }))!
  expect(estimatedOrderAmount).toBe('6900.00')
})

test.each<[string, rule: number, days: number, freight: number]>([
  ['nobody is exempted', 1, 190, 900],
  ['six months free, three half', 2, 190, 0],
  ['six months free, three half', 2, 179, 450],
  ['six months free, three half', 2, 89, 900],
  ['four months free, two half', 3, 120, 0],
  ['four months free, two half', 3, 60, 450],
])(
  '%s (rule %s): a lease of %s days pays %s for its ways',
  async (_, logisticsExemptionRule, leasingDays, freight) => {
    const order = await agree({
      terms: { logisticsExemptionRule },
      lines: [{ ...byMonth, leasingDays }],
      entry: -20,
    })
    const estimate = async () =>
      Number((await ask(Apis.leagueOrder.availablePaymentList, { orderId: order.id }))!.estimatedOrderAmount)
    const whole = leasingDays * 100 + freight
    expect(await estimate()).toBe(whole)
    const entry = await enter(order, -20)
    expect([await estimate(), sumsOf(order, 'freight')]).toEqual([whole, freight ? [freight] : []])

    // Who gives it back early pays after all.
    notices.add({
      ...entry,
      id: undefined,
      kind: 'EXIT_NOTICE',
      stage: 'dispatch',
      time: now(),
      freight: 0,
      deliveryDates: {},
    })
    expect(sumsOf(order, 'freight')).toEqual([900])
  },
)

test('a machine that comes back on the day on which it has left is paid for again', async () => {
  const order = await agree({ entry: -10 })
  const entry = await enter(order, -10)
  const exit = { ...entry, id: undefined, kind: 'EXIT_NOTICE', time: inDays(-4), freight: 0 } as const
  notices.add(exit)
  notices.add({ ...entry, id: undefined, time: inDays(-4), freight: 0 })
  const days = chargesOf(order, 'rent').reduce((sum, { rent }) => sum + rent!.days, 0)
  expect(days).toBe(7 + 5)
  expect(dayjs(chargesOf(order, 'rent').at(-1)!.to).format('YYYY-MM-DD')).toBe(day(0))
  expect(funds.all().some(({ orderId }) => orderId === order.id)).toBe(false)
})
