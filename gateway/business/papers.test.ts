import { Apis } from '@/services/apis'
import type { FileRecord } from '@/services/apis/types'
import { askAs } from '../askAs'
import { lettersIn } from '../platform/storage'
import { accountOf } from '../seed/accounts'
import { machines } from '../seed/machines'
import { notices } from '../seed/notices'
import { orders } from '../seed/orders'
import { projects } from '../seed/projects'
import { startAnew } from '../store'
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
