import { firstRefusal } from '@/kit/form/check'
import type { EnterApplyInfo } from '@/services/apis/types'
import { freightRules, sentFreight } from './amounts'
import { contactFields } from './contacts'
import { loadOf, isWholeOrder, startOf } from './enter/entry'
import type { Entry } from './enter/entry'
import { complaintAbout, entryOf, toggled } from './enter/lines'
import { excavatorComplaint, excavatorEntryOf, excavatorStart, firstDay } from './enter/linesExcavator'
import type { ExcavatorEntry } from './enter/linesExcavator'
import { refitTotal, withRefit } from './enter/refits'
import { excavatorExitRequest, excavatorExitStart, methodOfEntry } from './exit/exitExcavator'
import { createKept } from './kept'
import { movedNamedSite, movedSite } from './site'

beforeAll(() => void jest.useFakeTimers({ now: new Date('2026-05-10T09:10:00') }))

test.each([
  ['', '最多到小数点后2位'],
  ['-1', '只能输入大于等于0的数'],
  ['12.345', '最多到小数点后2位'],
  ['1000000', '金额不超过999999.99'],
  ['9999999.9', '金额不超过999999.99'],
  ['999999.99', undefined],
  ['12.', undefined],
  [590, undefined],
])('a freight of %j is refused with %j', (amount, message) =>
  expect(firstRefusal(freightRules as ((amount: unknown) => unknown)[], amount)?.message).toBe(message),
)

test.each([
  ['12.', true, '12'],
  [590, true, 590],
  ['590', false, 0],
  [undefined, true, 0],
])('a freight of %j, charged %s, is sent as %j', (amount, isCharged, sent) =>
  expect(sentFreight(amount, isCharged)).toBe(sent),
)

const site = { detailedAddress: '光谷大道1号', provinceName: '湖北省' }
test.each([
  ['nothing', undefined, site.detailedAddress, 30.5],
  ['the same place without a text', { lat: 30.5, lng: 114.4 }, site.detailedAddress, 30.5],
  ['another place', { lat: '30.6', lng: '114.5', fullAddress: '江汉路2号' }, '江汉路2号', '30.6'],
  ['another place without a text', { lat: 30.6, lng: 114.5 }, '', 30.6],
])('%s from the map never sends machines to a place under the name of another', (_, picked, text, lat) => {
  const named = movedNamedSite({ ...site, latitude: 30.5, longitude: 114.4 }, picked)
  expect(named).toMatchObject({ provinceName: '湖北省', detailedAddress: text, latitude: lat })
  expect(named).not.toHaveProperty('lat')
  expect(movedSite({ ...site, lat: 30.5, lng: 114.4 }, picked)).toMatchObject({ detailedAddress: text, lat })
})

const line = { customerOrderDeviceId: 1, deviceName: '剪叉车', num: 2, orderDeviceNum: 2 }
const placed = { latitude: 30.5, detailedAddress: '光谷大道1号' }

test('a single line is taken along at once, with the same days in both places', () => {
  expect(entryOf({ devices: [{ ...line, leasingDays: 30 }] }).devices).toMatchObject([
    { isCheck: true, leasingDays: 30, unitValue: 30, customerOrderDeviceName: '剪叉车' },
  ])
  expect(entryOf({ devices: [line, line] }).devices).toMatchObject([{ isCheck: false }, { isCheck: false }])
})

test('of machines that were all sent for, the one that the stepper shows can still be sent for', () => {
  expect(entryOf({ devices: [{ ...line, num: 0 }] }).devices).toMatchObject([{ num: 1 }])
  const placedAt = { lat: 30.5, lng: 114.4 }
  const entryFor = (deviceSNFlag: boolean) =>
    excavatorEntryOf({ devices: [{ count: 0, deviceSNFlag }], projectAddr: placedAt })
  expect(entryFor(false).devices).toMatchObject([{ count: 1 }])
  expect([false, true].map((flag) => excavatorComplaint(entryFor(flag)))).toEqual([
    undefined,
    '进场数量不能为0',
  ])
})

const people = [
  { contactsName: '田建军', contactsPhone: '13700000181' },
  { contactsName: '邓涛', contactsPhone: '13900000012' },
]
test.each([
  ['', '', ['田建军', '邓涛']],
  ['', '邓', ['邓涛']],
  ['', '张师傅', []],
  ['', '139', ['邓涛']],
  ['', '13900000012', []],
  ['137', '邓', ['邓涛']],
  ['13911112222', '邓涛', []],
  ['张师傅', '', []],
])('beside a field that holds %j, who types %j is offered %j', async (beside, text, names) => {
  // While a field asks, the form may still hold what stood there before the last key.
  for (const [index, kept] of [
    { name: 'feng', phone: beside },
    { name: beside, phone: '110' },
  ].entries()) {
    const fields = contactFields({
      names: ['name', 'phone'],
      label: '现场接收人',
      contacts: people,
      kept: { read: () => kept },
      triggerLength: -1,
    })
    const offered = await fields[index]!.request(text)
    expect(offered.map(({ contactsName }) => contactsName)).toEqual(names)
  }
})

test.each<[string | undefined, EnterApplyInfo]>([
  ['预计使用时长最小0.5天', { devices: [{ ...toggled(line), leasingDays: 0 }] }],
  ['预计使用时长必须为0.5的倍数', { devices: [{ ...toggled(line), leasingDays: 1.3 }] }],
  ['请选择用车地址', { devices: [toggled(line)], projectAddr: { latitude: 30.5 } }],
  [undefined, { devices: [toggled(line), line], projectAddr: placed }],
])('an entry stops with %j', (complaint, info) => expect(complaintAbout(info)).toBe(complaint))

test('of each type there is one refit, and each counts for every machine', () => {
  const tyres = { refitTypeCode: 'A', categoryName: '剪叉车' }
  const lamps = { refitTypeCode: 'B' }
  const soft = { refitItemCode: 'soft', interiorWarehouseRefitPrice: 100 }
  const hard = { refitItemCode: 'hard', interiorWarehouseRefitPrice: '0.1' }
  const lamp = { refitItemCode: 'soft', interiorWarehouseRefitPrice: 250 }
  const both = withRefit(withRefit([], tyres, soft), lamps, lamp)
  expect(refitTotal({ num: 3, refitStoppers: both })).toBe('1050')
  const changed = withRefit(both, tyres, hard)
  expect(changed).toMatchObject([{ refitItemCode: 'hard', categoryName: '剪叉车' }, { refitTypeCode: 'B' }])
  expect(refitTotal({ num: 3, refitStoppers: changed })).toBe('750.3')
  expect(withRefit(changed, tyres, hard)).toHaveLength(1)
})

test('what was typed stays for another look at the machines, its freight only for the same ones', () => {
  const kept: Entry['kept'] = createKept()
  const entry: Entry = { devices: [line], orderDevices: [line], logisticsMethods: 3, kept }
  expect(startOf(entry)).toEqual({ logisticsMethods: 3 })
  kept.keep({ firstContactsName: '王强', logisticsAmount: '80', load: loadOf(entry) })
  expect(startOf(entry)).toEqual({ firstContactsName: '王强', logisticsAmount: '80' })
  const fewer = { ...entry, devices: [{ ...line, num: 1 }] }
  expect(startOf(fewer)).toEqual({ firstContactsName: '王强' })
  expect([isWholeOrder(entry), isWholeOrder(fewer)]).toEqual([true, false])
})

test('a day that nobody has picked follows the machines, and what was typed stays', () => {
  const kept: ExcavatorEntry['kept'] = createKept()
  const startFor = (entryDate: string | number) => excavatorStart({ devices: [{ entryDate }], kept })
  kept.keep({ remark: '门口' })
  expect(startFor('2026-05-20')).toMatchObject({ deliveryDate: '2026-05-20', remark: '门口' })
  expect(startFor(Date.parse('2026-06-01T08:00:00')).deliveryDate).toBe('2026-06-01')
  kept.keep({ deliveryDate: '2026-05-22' })
  expect(startFor('2026-05-20').deliveryDate).toBe('2026-05-22')
})

test.each([
  [['2026-05-20', '2026-05-12 08:00:00', null], '2026-05-12'],
  [['2026-05-20', '2026-05-09'], '2026-05-10'],
  [[null], undefined],
])('excavators wanted on %j are delivered on %j', (days, first) =>
  expect(firstDay(days.map((entryDate) => ({ entryDate })))).toBe(first),
)

test("an excavator's lease cannot end before it came, nor does what is hidden go along", () => {
  const came = { enterCheckTime: '2026-05-08 10:00:00', enterLogisticsMethods: 1 }
  const exit = { devices: [{ enterCheckTime: '2026-04-01 10:00:00', enterLogisticsMethods: 2 }, came] }
  const start = (releaseTime: string) =>
    excavatorExitStart({ ...exit, releaseTime }).estimatedLeaseEndDate ?? null
  expect([start('2026-05-07 18:00:00'), start('2026-05-08 18:00:00')]).toEqual([null, '2026-05-08'])
  expect([methodOfEntry(exit.devices), methodOfEntry(exit.devices.slice(0, 1))]).toEqual([1, 2])

  const values = { estimatedStayDay: '3', latestLeaveDate: '2026-05-09', logisticsAmount: 80 }
  const sent = excavatorExitRequest(exit, { ...values, stayProjectSite: false, logisticsMethod: 2 })
  expect(sent).toMatchObject({ latestLeaveDate: '2026-05-09', logisticsAmount: 0 })
  expect(sent).not.toHaveProperty('estimatedStayDay')
  // The freight was typed for other machines: for these it is the one that was agreed as they came.
  const agreed = { ...exit, enterLogisticsMethods: 1, logisticsAmount: 590 }
  expect(excavatorExitRequest(agreed, { ...values, logisticsMethod: 1 }).logisticsAmount).toBe(590)
})
