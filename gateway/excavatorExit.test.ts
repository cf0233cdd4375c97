import { Apis } from '@/services/apis'
import { askAs } from './askAs'
import { accounts } from './seed/accounts'
import { machines } from './seed/machines'
import { EXCAVATOR_MERCHANT } from './seed/merchants'
import { notices } from './seed/notices'
import { startAnew } from './store'
import { awaitsMachines, returningOf } from './warehouseMoves'

const account = accounts.all().find(({ merchantId }) => merchantId === EXCAVATOR_MERCHANT)!

const ask = askAs(account)

beforeEach(startAnew)

/** An exit whose inspected machines are all sent the same way. */
async function sendAll(way: object) {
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
    exitDispatchDevices: exitDispatchDevices!.map((row) => ({ ...row, ...way })),
  })
  return notice
}

test('no warehouse waits for an excavator that stays on its site, whoever drives', async () => {
  const notice = await sendAll({ destinationType: 'STAY_IN_PROJECT' })
  expect(returningOf(notice)).toEqual([])
  expect(awaitsMachines(notice)).toBe(false)
})

test('an excavator that goes elsewhere is found at the address that was typed', async () => {
  const targetLocation = {
    addressTitle: '阳逻港三期',
    fullAddress: '武汉市新洲区阳逻港三期',
    lat: 30.69,
    lng: 114.57,
  }
  const notice = await sendAll({ destinationType: 'OTHER', targetLocation })
  for (const id of notice.machineIds) expect(machines.get(id).place).toMatchObject(targetLocation)
})
