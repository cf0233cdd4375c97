import { Apis } from '@/services/apis'
import type { FileRecord } from '@/services/apis/types'
import { askAs } from '../../askAs'
import { lettersIn } from '../../platform/storage'
import { accountOf } from '../../records/accounts'
import { funds } from '../../records/funds'
import { inspections } from '../../records/inspections'
import { machines } from '../../records/machines'
import { notices } from '../../records/notices'
import { opportunities } from '../../records/opportunities'
import { orders } from '../../records/orders'
import { projects } from '../../records/projects'
import { startAnew, type Key } from '../../store'
import { inDays, now } from '../../time'
import { confirmationRows } from '../notices/confirmationPaper'
import { completeSigning } from './completeSigning'
import { lesseeOf } from './orderParties'

const ask = askAs(accountOf('13800000007')!)

beforeEach(startAnew)

/** What a document says, line by line. */
const textOf = (file: FileRecord | null | undefined) =>
  [...lettersIn(file?.url ?? '').matchAll(/<([0-9a-f]+)> Tj/g)]
    .map(([, codes = '']) => codes.replace(/.{4}/g, (code) => String.fromCharCode(parseInt(code, 16))))
    .join('')

test('the contract to be stamped names customer, site, machines, days and prices', async () => {
  const order = orders
    .all()
    .find(({ merchantId, status }) => merchantId === '1002' && status === 'WAIT_START_SIGN')!
  const contract = await ask(Apis.excavator.contract.detail, { contractId: order.contractId })
  const text = textOf(contract?.attachmentTemplate)
  for (const fact of [
    lesseeOf(order).name,
    projects.get(order.projectId).name,
    order.entryDate.slice(0, 10),
  ]) {
    expect(text).toContain(fact)
  }
  expect(text).toContain(`${order.lines[0]!.taxMonthPrice}元/月`)
})

test('it lists what it refers to its list for: freight, payment, fuel, overtime and whatever else was agreed', async () => {
  const order = orders
    .all()
    .find(({ merchantId, status }) => merchantId === '1002' && status === 'WAIT_START_SIGN')!
  const { contractId } = order
  const form = (await ask(Apis.excavator.contract.preEditInfo, { contractId }))!
  await ask(Apis.excavator.contract.edit, {
    ...form,
    contractId,
    logisticFee: 900,
    settlementTerm: {
      ...{ settlementPaymentType: 'SEGMENT_PREPAY', beforeEnterPrepay: 5000, startingPointType: 2 },
      ...{ logisticsExemptionRule: 2 },
    },
    extInfo: JSON.stringify({ deviceFuelCost: 1, operatorOvertimeFee: 60, specialContents: '夜间不施工' }),
  })
  const text = textOf((await ask(Apis.excavator.contract.detail, { contractId }))?.attachmentTemplate)
  for (const fact of [
    '进退场运费：900.00元，租期满三个月的免单边运费',
    '付款方式：分段预付，进场前预付5000元',
    ...[
      '进场次日起租',
      '设备用油：我方包油',
      '机手加班费：60元/小时',
      '每月工作超过260小时',
      '其他约定：夜间不施工',
    ],
  ]) {
    expect(text).toContain(fact)
  }
})

test('it names the days for which its machines are wanted, as they were changed last', async () => {
  const day = (days: number) => inDays(days).slice(0, 10)
  const offer = opportunities
    .all()
    .find(({ merchantId, status }) => merchantId === '1002' && status === 'APPROVED')!
  // Its days had passed by the time it was approved.
  const demands = [1, 2].map(() => ({ ...offer.demands[0]!, lease: { entryDate: day(-3) } }))
  opportunities.update(offer, { demands, entryDate: day(-3) })
  const contact = { lessorContactPersonName: '赵立新', lessorContactPersonPhone: '13800000007' }
  const { orderId, contractId } = (await ask(Apis.leagueOrder.createOrder, { id: offer.id, ...contact }))!
  const signed = async (...days: number[]) => {
    const form = (await ask(Apis.excavator.contract.preEditInfo, { contractId }))!
    const devices = form.devices!.map((line, index) => ({
      ...line,
      ...(days.length && { entryDate: day(days[index]!) }),
    }))
    await ask(Apis.excavator.contract.edit, { ...form, devices, contractId })
    return textOf((await ask(Apis.excavator.contract.detail, { contractId }))?.attachmentTemplate)
  }
  expect(await signed()).toContain(`预计进场：${day(0)}`)
  const text = await signed(9, 5)
  expect(text).toContain(`预计进场：${day(5)}`)
  expect(text).toContain(`，${day(9)}进场`)

  const order = orders.get(orderId as Key)
  completeSigning(order)
  const { id, merchantId, customerId } = order
  funds.add({ merchantId, customerId, orderId: id, amount: 1e6, time: now(), way: '银行转账' })
  const { devices } = (await ask(Apis.excavator.order.enterApply, { customerOrderId: orderId }))!
  expect(devices!.map(({ entryDate }) => entryDate)).toEqual([day(9), day(5)])
})

test('the confirmation of an exit names the day to which its end was moved, and no other', async () => {
  const exit = notices.all().find(({ merchantId, kind, stage }) => {
    return merchantId === '1002' && kind === 'EXIT_NOTICE' && stage === 'dispatch'
  })!
  const day = exit.time.slice(0, 8) + (exit.time.slice(8, 10) === '01' ? '02' : '01')
  for (const id of exit.machineIds) exit.deliveryDates[id] = day
  Object.assign(exit, { stage: 'confirm', confirmationSentAt: exit.time })
  const text = textOf(
    (await ask(Apis.excavator.exit.detail, { noticeId: exit.id }))?.confirmOrderFileList?.[0],
  )
  expect(text).toContain(day)
  expect(text).not.toContain(exit.time.slice(0, 10))
})

test.each(['ENTER_NOTICE', 'EXIT_NOTICE'] as const)('so does the confirmation of an %s', async (kind) => {
  const notice = notices
    .all()
    .find(
      (row) =>
        row.merchantId === '1002' && row.kind === kind && row.machineIds.length && row.stage !== 'done',
    )!
  Object.assign(notice, { stage: 'confirm', confirmationSentAt: undefined })
  const { orderId, machineIds } = notice
  await ask(Apis.performance.enter.launchConfirm, {
    noticeTicketId: notice.id,
    deviceInstanceIds: machineIds,
  })
  const detail = Apis.excavator[kind === 'ENTER_NOTICE' ? 'enter' : 'exit'].detail
  const text = textOf((await ask(detail, { noticeId: notice.id }))?.confirmOrderFileList?.[0])
  for (const fact of [lesseeOf(orders.get(orderId)).name, notice.time.slice(0, 10), '元/月']) {
    expect(text).toContain(fact)
  }
  for (const id of machineIds) expect(text).toContain(machines.get(id).factoryNo)
})

test('each confirmation names all that came or left, and what the customer pays for what was found at it', () => {
  for (const notice of notices.all()) {
    const text = confirmationRows(notice).join()
    for (const id of notice.machineIds) {
      const { factoryNo, selfNo } = machines.get(id)
      expect([factoryNo, selfNo].some((number) => text.includes(number))).toBe(true)
    }
  }
  const found = inspections.all().find(({ kind }) => kind === 'enter')!
  inspections.update(found, { fees: [{ additionType: 'CRANE', amount: '80.5', remark: '' }] })
  const rows = confirmationRows(notices.get(found.noticeId as Key))
  expect(rows).toContainEqual(['附加费用', '吊装费 80.5元'])
})
