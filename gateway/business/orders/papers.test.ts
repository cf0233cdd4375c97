import { Apis } from '@/services/apis'
import type { FileRecord } from '@/services/apis/types'
import { askAs } from '../../askAs'
import { lettersIn } from '../../platform/storage'
import { accountOf } from '../../records/accounts'
import { inspections } from '../../records/inspections'
import { machines } from '../../records/machines'
import { notices } from '../../records/notices'
import { orders } from '../../records/orders'
import { projects } from '../../records/projects'
import { startAnew, type Key } from '../../store'
import { confirmationRows } from '../notices/confirmationPaper'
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
