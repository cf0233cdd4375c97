import type { ExitCheckLine } from '@/services/apis/types'
import { fillSlot, withSlots } from './exitSlots'

const lines = withSlots([
  { sellItemId: '1', requireCount: 2, checkCount: 1, list: [{ deviceInstanceId: 'a', status: 'CHECK' }] },
  { sellItemId: 2, requireCount: 1, checkCount: 1, list: [{ deviceInstanceId: 'b', status: 'CHECK' }] },
  null,
])
const scan = (held: ExitCheckLine[], sellItemId: string, deviceInstanceId: string) =>
  fillSlot(held, sellItemId, { deviceInstanceId })
const filled = scan(lines, '1', 'c') as ExitCheckLine[]

test('only what is still to be inspected gets an empty slot, which a scanned machine takes', () => {
  expect(lines.map(({ list }) => list?.length)).toEqual([2, 1])
  expect(filled[0]?.list?.[1]).toEqual({ deviceInstanceId: 'c', sellItemId: '1', checking: true })
  expect(lines[0]?.list?.[1]).toEqual({})
})

test.each([
  ['of a model that is through', lines, '2', 'x', '该型号设备已按要求完成验机，请换扫其它设备'],
  ['of a model that stays', lines, '3', 'x', '非本次要求退场设备'],
  ['that was inspected', lines, '1', 'a', '该设备已验机完成'],
  ['for which no slot is left', filled, '1', 'd', '该型号设备已扫码完毕，存在未验机的设备，请完成验机'],
  ['that has its slot already', filled, '1', 'c', filled],
])('a machine %s', (_, held, sellItemId, id, result) => expect(scan(held, sellItemId, id)).toBe(result))
