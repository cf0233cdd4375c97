import type { NoticeTicket, NoticeVehicle } from '@/services/apis/types'
import { carriersOf, changesOf, noticeProgress, vehicleProgress } from './progress'

const lines = (...pairs: [verifiedCount: number, count: number][]) =>
  pairs.map(([verifiedCount, count]) => ({ verifiedCount, count }))

test.each<[string, NoticeTicket, string]>([
  ['nothing was inspected', { exitDeviceList: lines([0, 2]) }, 'time devices cancel'],
  ['some machines were', { exitDeviceList: lines([1, 2], [0, 1]) }, 'devices'],
  ['all were', { exitDeviceList: lines([2, 2]) }, ''],
  ['it was cancelled', { exitDeviceList: lines([0, 2]), noticeStatus: 'CANCEL' }, ''],
  ['its machines are not known', {}, 'time cancel'],
])('once %s, an exit can be changed in: %s', (_, notice, expected) => {
  const changes = Object.entries(changesOf(notice)).filter(([, mayChange]) => mayChange)
  expect(changes.map(([name]) => name).join(' ')).toBe(expected)
})

test.each<[NoticeTicket, string[]]>([
  [{ logisticsMethods: 1 }, []],
  [{ logisticsMethods: 2, driverDelivery: true }, ['本次退场由客户自提']],
  [{ logisticsMethods: 3, driverDelivery: true }, ['本次退场由承运司机代交付', '本次退场由商家配送']],
])('%j says who takes the machines away', (notice, texts) => expect(carriersOf(notice)).toEqual(texts))

const six = { count: 6, deviceInstanceInfos: [{}, {}] }
const checked: NoticeVehicle = { deviceAllChecked: true, status: 'CHECKED' }

test.each<[string, NoticeTicket, number, Partial<ReturnType<typeof vehicleProgress>>]>([
  [
    'the only vehicle, once inspected',
    { transportWorkOrderList: [checked] },
    0,
    { done: { text: '车辆验机完成', isToSign: true }, leaseEnd: { text: '-', canChange: true } },
  ],
  [
    'the second of three',
    { transportWorkOrderList: [{}, checked, {}] },
    1,
    { done: { text: '车辆2验机完成', isToSign: true } },
  ],
  [
    'a confirmed one',
    { transportWorkOrderList: [{ ...checked, exitConfirmed: true }] },
    0,
    { done: { text: '客户已确认退场', isToSign: false }, leaseEnd: { text: '-', canChange: false } },
  ],
  [
    'one on its way',
    { transportWorkOrderList: [{ status: 'PROCESSING' }], exitDeviceList: [six] },
    0,
    { done: undefined, open: { text: '共6台设备，已验2台' }, leaseEnd: undefined },
  ],
  [
    'a cancelled one',
    {
      transportWorkOrderList: [{ status: 'CANCEL', transportDeviceList: [{ deviceInstanceList: [{}] }] }],
    },
    0,
    { title: '退场设备', open: { text: '车辆未验机' }, lines: [{ line: undefined, machines: [] }] },
  ],
])('%s says how far it is', (_, notice, index, expected) => {
  expect(vehicleProgress(notice, notice.transportWorkOrderList?.[index])).toMatchObject(expected)
})

const toInspect = { ops: ['OP_CHECK_DEVICE'], exitDeviceList: [{ count: 1 }] }

test.each<[string, NoticeTicket, Partial<ReturnType<typeof noticeProgress>>]>([
  ['nothing inspected', toInspect, { open: { text: '设备未验机，请前往验机', inspect: '前往验机' } }],
  [
    'a part inspected and already confirmed',
    { ...toInspect, exitDeviceList: [six], isConfirmExit: true },
    {
      done: { text: '客户已确认退场', isToSign: false },
      open: { text: '共6台设备，已验2台', inspect: '继续验机' },
    },
  ],
  ['not dispatched yet', { ...toInspect, noticeStatus: 'TOBE_DISPATCH' }, { open: undefined }],
  ['without inspections', { ...toInspect, ops: [] }, { open: undefined }],
  [
    'all inspected, its lease ended when it was planned',
    { isAllCheck: true, releaseTime: '2026-03-04 10:00:00' },
    { open: undefined, leaseEnd: { text: '2026-03-04 10:00', canChange: false }, title: '退场信息' },
  ],
])('an exit with %s says how far it is', (_, notice, expected) => {
  expect(noticeProgress(notice)).toMatchObject(expected)
})
