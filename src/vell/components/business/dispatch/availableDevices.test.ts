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

it('leaves out no page when the list is pulled while another one loads', async () => {
  const answers: (() => void)[] = []
  const load = jest.spyOn(Apis.excavator.enter, 'getAvaitableDevices').mockImplementation((query) => {
    const { page } = query as { page: number }
    return new Promise((reply) => answers.push(() => reply({ records: [device(page)], last: false })))
  })
  load.mockClear()
  const request = availableDevices()
  const listed = { query: {}, setHasMore: jest.fn(), setCount: jest.fn(), setAllData: jest.fn() }
  const ask = (page: number) => request({ ...listed, page, setData: jest.fn() })
  for (const page of [1, 2]) {
    const asked = ask(page)
    answers.pop()?.()
    await asked
  }
  const asked = [ask(3), ask(1)]
  answers.forEach((answer) => answer())
  await Promise.all(asked)
  void ask(2)
  expect(load.mock.calls.map(([query]) => (query as { page: number }).page)).toEqual([1, 2, 3, 1, 2])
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
