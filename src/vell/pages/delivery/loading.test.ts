import type { LoadedMachine, TransportWorkOrder } from '@/services/apis/types'
import { load, loadedMachines, unload, withSlots } from './loading'

const machine = (id: string, line = 'A') => ({
  customerSellItemId: line,
  deviceInstanceId: id,
  deviceCode: `JC${id}`,
  selfNo: `JC${id}`,
})
const reply: TransportWorkOrder = {
  stage: 'ARRIVE_LOAD_CLOCKED',
  deviceCustomerSellItems: [
    { deviceCustomerSellitemId: 'A', num: 2 },
    { deviceCustomerSellitemId: 'B', num: 2, deviceInstances: [{ deviceInstanceId: 7 }, {}] },
  ],
  driverTransportWorkOrderDeviceList: [
    { deviceCustomerSellitemId: 'A', serviceOrderDevice: [machine('1'), machine('2')] },
  ],
}
const scan = (record: TransportWorkOrder, deviceInstanceId: string, deviceCustomerSellitemId = 'A') =>
  load(record.deviceCustomerSellItems, { deviceInstanceId, deviceCustomerSellitemId, deviceCode: 'X' })
const marks = ({ deviceCustomerSellItems }: TransportWorkOrder) =>
  deviceCustomerSellItems?.map((line) =>
    line.deviceInstances?.map((row) => `${row.deviceInstanceId ?? '-'}${row.loaded ? '+' : ''}`).join(' '),
  )

const fresh = withSlots(reply, [])

test('a vehicle is filled machine by machine, and what was scanned outlives every load', () => {
  expect(marks(fresh)).toEqual(['1 2', '7 -'])
  let record = fresh
  for (const [id, line] of [
    ['2', 'A'],
    ['7', 'B'],
    ['9', 'B'],
  ] as const) {
    record = { ...record, deviceCustomerSellItems: scan(record, id, line).lines }
  }
  const scanned: LoadedMachine[] = loadedMachines(record.deviceCustomerSellItems)
  expect(marks(withSlots(reply, scanned))).toEqual(['1 2+', '7+ 9+'])
  const [line] = record.deviceCustomerSellItems ?? []
  expect(marks({ deviceCustomerSellItems: unload(record.deviceCustomerSellItems, line!, 1) })).toEqual([
    '1 2',
    '7+ 9+',
  ])
})

const half = withSlots(reply, [{ deviceInstanceId: '1', deviceCustomerSpuId: 'A' }])
const full = withSlots(
  reply,
  ['1', '2'].map((deviceInstanceId) => ({ deviceInstanceId, deviceCustomerSpuId: 'A' })),
)

test.each<[string, TransportWorkOrder, string, string]>([
  ['a machine twice', half, '1', '设备已添加'],
  ['one more than wanted', full, '3', '该设备品类已装车完成，请换扫其他设备'],
  ['a machine without a slot', half, '3', '该设备不在本车装车清单中'],
])('%s changes nothing and says so', (_, record, id, told) => {
  expect(scan(record, id)).toEqual({ lines: record.deviceCustomerSellItems, told })
})

test.each<[string, TransportWorkOrder]>([
  ['at another stage keeps its rows', { ...reply, stage: 'PENDING' }],
  ['without lines has none, not a full vehicle', { ...reply, deviceCustomerSellItems: null }],
])('a record %s', (_, record) => {
  expect(withSlots(record, [])).toEqual(record)
  expect(scan(record, '1').lines).toBe(record.deviceCustomerSellItems)
})
