import { Apis } from '@/services/apis'
import type { AvailableDevice } from '@/services/apis/types'
import { availableDevices, describeDevice } from './availableDevices'

const device = (deviceInstanceId: number, rest = {}): AvailableDevice => ({ deviceInstanceId, ...rest })

it('leaves out what other rows have taken, and goes on when nothing of a page is left', async () => {
  const pages = [
    { records: [device(1), device(2)], last: false },
    { records: [device(3), null, device(4)], last: true },
  ]
  const load = jest
    .spyOn(Apis.excavator.enter, 'getAvaitableDevices')
    .mockImplementation(async (query) => pages[(query as { page: number }).page - 1] as never)
  const taken: string[] = []
  const request = availableDevices(taken, 4)
  taken.push('1', '2', '4')

  const setData = jest.fn()
  const setHasMore = jest.fn()
  await request({ page: 1, query: {}, setData, setHasMore, setCount: jest.fn(), setAllData: jest.fn() })
  expect(setData.mock.calls[0][0].map((row: AvailableDevice) => row.deviceInstanceId)).toEqual([3, 4])
  expect(setHasMore).toHaveBeenCalledWith(false)
  expect(load).toHaveBeenCalledTimes(2)
})

it('asks no further where the server has nothing but never says that it is done', async () => {
  const load = jest
    .spyOn(Apis.excavator.enter, 'getAvaitableDevices')
    .mockResolvedValue({ records: null, last: false } as never)
  load.mockClear()
  const setHasMore = jest.fn()
  const request = availableDevices()
  await request({
    page: 1,
    query: {},
    setData: jest.fn(),
    setHasMore,
    setCount: jest.fn(),
    setAllData: jest.fn(),
  })
  expect(load).toHaveBeenCalledTimes(1)
  expect(setHasMore).toHaveBeenCalledWith(false)
})

it.each([
  [
    { coordination: true, tags: ['新机'], fullAddress: '武汉市', locationName: '庙山仓' },
    ['新机', '外协'],
    '武汉市庙山仓',
  ],
  [{ preDevice: true, tags: null, locationName: '庙山仓' }, ['意向设备'], '庙山仓'],
  [{}, [], ''],
])('describes %j', (row, tags, fullAddress) =>
  expect(describeDevice(row)).toMatchObject({ tags, fullAddress }),
)
