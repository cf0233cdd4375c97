import type { ExcavatorEntryDispatch, ExcavatorExitDispatch } from '@/services/apis/types'
import { entryStart, sentEntry, takenDevices } from './entry'
import { addressConfig, defaultLoadingDay, exitStart, sentExit, unloadersFor, valuesFor } from './exit'
import { lineIndexOf, titleOf, withTyped } from './lines'

const people = [
  { userId: 7, userName: '宋春雷', contactsPhone: '13800000071' },
  { userId: 8, userName: '赵立新' },
]

test('an entry starts with the proposed machine and the place where it stands', () => {
  const info: ExcavatorEntryDispatch = {
    deviceList: [
      {
        skuName: 'XE215D',
        sellItemId: 's',
        orderDeviceId: 'o1',
        deviceInstanceId: 1,
        customerSellItemId: 'c',
        lng: 114,
        lat: 30,
        fullAddress: '江夏区',
        locationName: '庙山仓',
      },
      { skuName: 'XE60D', sellItemId: 's', orderDeviceId: 'o2' },
    ],
  }
  const values = entryStart(info)
  expect(values).toMatchObject({
    count: 2,
    loadingAddress0: { fullAddress: '江夏区庙山仓' },
    availableDevice0: { sellItemId: 'c' },
  })
  expect(takenDevices(values, 2)).toEqual([1, undefined])
  const sent = sentEntry(info, {
    ...values,
    availableDevice1: { deviceInstanceId: 5 },
    loadingContacts1: people[0],
  })
  expect(sent.map(({ deviceInstanceId, orderDeviceId }) => [deviceInstanceId, orderDeviceId])).toEqual([
    [1, 'o1'],
    [5, 'o2'],
  ])
  expect(sent[1]).toMatchObject({ loadingContactsId: 7, loadingContacts: '宋春雷', sellItemId: 's' })
})

const exit: ExcavatorExitDispatch = {
  contactId: 3,
  contactName: '李芳',
  contactPhone: '13700000002',
  latestLeaveDate: '2024-03-02 18:00:00',
  sourceLocation: { fullAddress: '工地' },
  exitDispatchDevices: [
    { dispatchExitOrderId: 'd0', destinationType: 'BACK_WAREHOUSE', targetLocation: { fullAddress: '仓库' } },
    { dispatchExitOrderId: 'd1', destinationType: 'STAY_IN_PROJECT' },
    { dispatchExitOrderId: 'd2' },
  ],
}

test('each machine of an exit is sent with what its destination needs, and no more', () => {
  const start = exitStart(exit)
  const values = {
    ...start,
    ...unloadersFor(exit, start, people),
    destinationType2: 'OTHER',
    loadingAddress2: { fullAddress: '修理厂' },
    unloadingContactsInput2: { name: '王师傅', phone: '13700000009' },
    logisticsCarNo0: '鄂A12345',
    logisticsCarNo1: '鄂A54321',
  }
  const [back, stays, other] = sentExit(exit, values, people).exitDispatchDevices
  expect(back).toMatchObject({
    dispatchOrderId: 'd0',
    targetLocation: { fullAddress: '仓库' },
    unloadContactName: '宋春雷',
    carNo: '鄂A12345',
  })
  expect(stays).toMatchObject({
    targetLocation: { fullAddress: '工地' },
    loadContactId: 3,
    loadDate: '2024-03-02',
  })
  expect(stays).not.toHaveProperty('carNo')
  expect(stays).not.toHaveProperty('unloadContactId')
  expect(other).toMatchObject({ unloadContactId: '', unloadContactName: '王师傅' })
  expect(sentExit({ ...exit, logisticsMethod: 2 }, values, people).exitDispatchDevices[0]).not.toHaveProperty(
    'carNo',
  )
})

test('what was typed for a machine goes with it when a colleague changes the list', () => {
  const leaving = (...ids: number[]): ExcavatorExitDispatch => ({
    exitDispatchDevices: ids.map((deviceInstanceId) => ({ deviceInstance: { deviceInstanceId } })),
  })
  const typed = {
    ...exitStart(leaving(1, 2, 3)),
    ...{ destinationType0: 'OTHER', loadingAddress0: { fullAddress: '修理厂' }, driverName0: '王师傅' },
    ...{ destinationType1: 'STAY_IN_PROJECT', loadingAddress1: { fullAddress: '工地' } },
    ...{ destinationType2: 'OTHER', loadingAddress2: { fullAddress: '码头' }, driverName2: '李师傅' },
  }
  const now = leaving(4, 3, 2)
  const sent = sentExit(now, withTyped(exitStart(now), typed), people).exitDispatchDevices
  expect(
    sent.map(({ deviceInstance, targetLocation, driverName }) => [
      deviceInstance?.deviceInstanceId,
      targetLocation?.fullAddress,
      driverName,
    ]),
  ).toEqual([
    [4, undefined, undefined],
    [3, '码头', '李师傅'],
    [2, '工地', undefined],
  ])

  const coming = (...ids: string[]) => ({ deviceList: ids.map((orderDeviceId) => ({ orderDeviceId })) })
  const chosen = {
    ...entryStart(coming('o1', 'o2', 'o2')),
    availableDevice1: { deviceInstanceId: 5 },
    availableDevice2: { deviceInstanceId: 6 },
  }
  const left = coming('o2', 'o2')
  expect(sentEntry(left, withTyped(entryStart(left), chosen)).map((row) => row.deviceInstanceId)).toEqual([
    5, 6,
  ])
})

test.each([
  ['BACK_WAREHOUSE', 0, '仓库', true],
  ['BACK_WAREHOUSE', 1, undefined, false], // the server names no warehouse: the user does
  ['STAY_IN_PROJECT', 1, '工地', true],
  ['OTHER', 0, undefined, false],
  [undefined, 0, undefined, false],
])('the destination %s of machine %i', (type, index, address, isLocked) => {
  const values = valuesFor(exit, index, type, people)
  expect(values[`loadingAddress${index}`]?.fullAddress).toBe(address)
  expect(addressConfig(exit, index, type).disabled).toBe(isLocked)
})

test.each<[ExcavatorExitDispatch, string]>([
  [{ stayProjectSite: true, estimatedLeaseEndDate: '2024-03-01', estimatedStayDay: 5 }, '2024-03-06'],
  [{ stayProjectSite: true, latestLeaveDate: '2024-03-02' }, '2024-03-02'],
  [{ latestLeaveDate: String(new Date(2024, 2, 2, 18).getTime()) }, '2024-03-02'],
  [{}, ''],
])('%j is loaded on "%s"', (info, day) => expect(defaultLoadingDay(info)).toBe(day))

test('names belong to their lines', () => {
  expect([titleOf('XE60D', 0, 1), titleOf(null, 1, 2)]).toEqual(['XE60D', '设备2:-'])
  expect([
    lineIndexOf('availableDevice12', 'availableDevice'),
    lineIndexOf('availableDevice', 'availableDevice'),
  ]).toEqual([12, undefined])
})
