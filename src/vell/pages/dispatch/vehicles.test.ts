import {
  complaintAbout,
  knownVehicle,
  remainingOf,
  roomFor,
  sentVehicles,
  withoutGoneLines,
} from './vehicles'
import type { DispatchWorkOrder } from './vehicles'

const lines = [
  { deviceCustomerSellitemId: 11, deviceName: '剪叉车', num: 3 },
  { deviceCustomerSellitemId: '12', deviceName: '曲臂车', num: '2' },
]
/** A vehicle with so many machines of each line; an undefined count means no task for that line. */
const vehicle = (code: string, ...counts: (number | undefined)[]): DispatchWorkOrder => ({
  transportWorkOrderCode: code,
  vehicleTypeId: 'HAND_CART_3',
  dispatchJobs: counts.flatMap((dispatchNum, index) =>
    dispatchNum === undefined ? [] : [{ deviceCustomerSpuId: String(11 + index), dispatchNum }],
  ),
})
const order = { deviceCustomerSellItems: lines }

test.each<[string, DispatchWorkOrder[], string, number[], [number, number][]]>([
  [
    'the first vehicle is offered everything',
    [vehicle('A')],
    'A',
    [3, 2],
    [
      [3, 3],
      [2, 2],
    ],
  ],
  [
    'the second one what is left',
    [vehicle('A', 2, 1), vehicle('B')],
    'B',
    [1, 1],
    [
      [1, 1],
      [1, 1],
    ],
  ],
  [
    'a vehicle keeps its own, and may take the rest',
    [vehicle('A', 2, 1), vehicle('B')],
    'A',
    [1, 1],
    [
      [2, 3],
      [1, 2],
    ],
  ],
  [
    'an order that has shrunk leaves no room',
    [vehicle('A', 5), vehicle('B')],
    'B',
    [-2, 2],
    [
      [0, 0],
      [2, 2],
    ],
  ],
  [
    'a vehicle with too many gives them back',
    [vehicle('A', 5)],
    'A',
    [-2, 2],
    [
      [3, 3],
      [2, 2],
    ],
  ],
])('%s', (_, vehicles, code, remaining, rooms) => {
  expect(lines.map((line) => remainingOf(line, vehicles))).toEqual(remaining)
  const own = vehicles.find(({ transportWorkOrderCode }) => transportWorkOrderCode === code)!
  const found = roomFor(own, lines, vehicles)
  expect(found.map(({ currentNum, maxNum }) => [currentNum, maxNum])).toEqual(rooms)
})

test.each<[DispatchWorkOrder[], string | undefined]>([
  [[vehicle('A', 2, 1), vehicle('B', 1, 1)], undefined],
  [[], '请添加运输车辆及司机'],
  [[vehicle('A', 3, 2), vehicle('B')], '还有车辆未分配任务'],
  [[vehicle('A', 3, 2), vehicle('B', 0, 0)], '还有车辆未分配任务'],
  [[vehicle('A', 3, 1)], '请分配任务'],
  [[vehicle('A', 4, 2)], '剪叉车多分配了1台，请重新分配'],
])('%j: %s', (vehicles, complaint) => expect(complaintAbout(vehicles, order)).toBe(complaint))

test('what is sent names no vehicle type, no task without machines and no line that is gone', () => {
  const kept = withoutGoneLines([vehicle('A', 3, 0, 7), vehicle('B', undefined, undefined, 1)], lines)
  expect(sentVehicles(kept)).toEqual([
    { transportWorkOrderCode: 'A', dispatchJobs: [{ deviceCustomerSpuId: '11', dispatchNum: 3 }] },
  ])
})

test('a vehicle that was sent out before keeps its work order, driver and tasks', () => {
  const known = knownVehicle({
    transportWorkOrderId: 28001,
    vehicleInfo: { licensePlate: '鄂A·D8866' },
    driverInfo: { id: 3005, name: '刘大勇' },
    deviceCustomerSellItems: [lines[0]!],
  })
  expect(known).toMatchObject({
    transportWorkOrderId: 28001,
    licensePlate: '鄂A·D8866',
    driverId: 3005,
    driverName: '刘大勇',
    dispatchJobs: [{ deviceCustomerSpuId: 11, dispatchNum: 3, deviceName: '剪叉车' }],
  })
  expect(remainingOf(lines[0]!, [known])).toBe(0)
  expect(knownVehicle({}).dispatchJobs).toEqual([])
})
