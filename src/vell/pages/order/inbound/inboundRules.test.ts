import type { InboundDevice } from '@/services/apis/types'
import { statusOf, unwanted, waitingSlot } from './inboundRules'

const [waiting, marked, signed] = [
  'WAIT_ENTER_WAREHOUSE',
  'PRE_ENTER_WAREHOUSE',
  'ALREADY_ENTER_WAREHOUSE',
].map((ticketDeviceStatus) => ({ deviceInstanceId: 1, ticketDeviceStatus })) as [
  InboundDevice,
  InboundDevice,
  InboundDevice,
]

test.each<[string, InboundDevice, InboundDevice[], InboundDevice]>([
  ['is marked again when the app comes back', waiting, [{ ...marked, deviceInstanceId: '1' }], marked],
  ['is inspected', { ...waiting, checkRecordId: '7' }, [], marked],
  ['was signed for elsewhere since it was marked', signed, [marked], signed],
  // The whole group is kept with each mark: an inspection that was deleted since must not come back by it.
  ['was inspected when another one was marked', waiting, [{ ...marked, checkRecordId: 7 }], waiting],
  ['is waited for again after it was signed for', waiting, [signed], waiting],
  ['has no inspection yet', { ...waiting, checkRecordId: 0 }, [{}], waiting],
])('a machine that %s', (_case, device, marks, { ticketDeviceStatus }) => {
  expect(statusOf(device, marks)).toBe(ticketDeviceStatus)
})

const full = '该设备品类签收数量已达上限，请换扫其它设备'

test.each<[string, string, string, InboundDevice[], string | undefined]>([
  ['one that is waited for', 'A', '1', [waiting], undefined],
  ['one of another type', 'B', '1', [waiting], unwanted],
  ['one of another notice', 'A', '2', [waiting], unwanted],
  [
    'one signed for, while others are missing',
    'A',
    '1',
    [signed, { ...waiting, deviceInstanceId: 2 }],
    '该设备已入仓',
  ],
  ['one marked already', 'A', '1', [marked, { ...waiting, deviceInstanceId: 2 }], unwanted],
  ['one taken off the list', 'A', '1', [{}], unwanted],
  ['any, once all are there', 'A', '1', [signed], full],
])('under the scanner: %s', (_case, sellItemId, deviceInstanceId, list, refusal) => {
  const group = { sellItemId: 'A', requireCount: list.length, list }
  const slot = waitingSlot({ groups: [group] }, sellItemId, deviceInstanceId)
  expect('refusal' in slot ? slot.refusal : undefined).toBe(refusal)
})
