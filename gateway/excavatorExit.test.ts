import { Apis } from '@/services/apis'
import type { Endpoint } from '@/services/request/endpoint'
import './areas'
import { Call, endpointAt } from './endpoints'
import { accounts } from './seed/accounts'
import { EXCAVATOR_MERCHANT } from './seed/merchants'
import { notices } from './seed/notices'
import { awaitsMachines, returningOf } from './warehouseMoves'

const account = accounts.all().find(({ merchantId }) => merchantId === EXCAVATOR_MERCHANT)!

const ask = async <Reply>({ method, url }: Endpoint<Reply>, data: object) =>
  endpointAt(method, url).handler!(
    new Call('dev', new Request('http://127.0.0.1/'), { ...data }, [], account),
  ) as Reply

test('no warehouse waits for an excavator that stays on its site, whoever drives', async () => {
  const notice = notices.all().find(({ merchantId, kind, machineIds }) => {
    return merchantId === EXCAVATOR_MERCHANT && kind === 'EXIT_NOTICE' && machineIds.length
  })!
  notices.update(notice, { stage: 'dispatch', logisticsMethod: 2 })
  for (const deviceInstanceId of notice.machineIds) {
    await ask(Apis.inspection.exit.finishCheck, { noticeTicketId: notice.id, deviceInstanceId, files: [] })
  }
  const { exitDispatchDevices } = (await ask(Apis.excavator.exit.dispatchPre, { noticeId: notice.id }))!
  await ask(Apis.excavator.exit.submitDispatch, {
    noticeId: notice.id,
    exitDispatchDevices: exitDispatchDevices!.map((row) => ({ ...row, destinationType: 'STAY_IN_PROJECT' })),
  })
  expect(returningOf(notice)).toEqual([])
  expect(awaitsMachines(notice)).toBe(false)
})
