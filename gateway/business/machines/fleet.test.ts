import type { DeviceStatus, PageResult, StatusCounts } from '@/services/apis/types'
import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { accountOf } from '../../records/accounts'
import { switches } from '../../records/switches'

const ask = askAs(accountOf('13800000001')!)

const countOf = async (conditions: object) =>
  ((await ask(Apis.device.getSearchDeviceList, conditions)) as PageResult<unknown>).totalElements

test('in a fleet of ten thousand every count leads to as many machines, and filters combine', async () => {
  switches.furtherMachines = 10_000
  const counts = (await ask(Apis.device.getHomeStatusCount)) as StatusCounts
  const statuses = (await ask(Apis.device.getSearchStatusList)) as DeviceStatus[]
  let all = 0
  for (const { enumName, code } of statuses) {
    const shown = Object.values(counts).find((one) => one?.statusName === enumName)?.count
    expect([enumName, await countOf({ statusCode: code })]).toEqual([enumName, shown])
    all += shown ?? 0
  }
  expect(all).toBe(counts.allCount?.count)
  expect(all).toBeGreaterThan(10_000)
  expect(await countOf({ lendingStatus: [3, 4], statisticsType: 2 })).toBe(counts.lendingOut?.count)

  const groups = (await ask(Apis.device.getDeviceLocationListMap, { sellItemIds: [] })) ?? []
  const places = groups.flatMap(({ locationInfoList }) => locationInfoList ?? [])
  const idle = await Promise.all(
    places.map(({ locationId }) => countOf({ statusCode: 2, locationIds: [locationId] })),
  )
  expect(idle.reduce((sum, count) => Number(sum) + Number(count), 0)).toBe(counts.leaveUnused?.count)
})
