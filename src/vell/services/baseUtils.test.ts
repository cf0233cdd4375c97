import { cascader, region, spu } from './baseUtils'
import { sendThrough } from './request/endpoint'

const tree = [
  { value: 1, label: '一', children: [{ value: 5, label: '', children: [{ value: 7, label: '七' }] }] },
  { value: 2, label: '', children: [{ value: 5, label: '五' }] },
]

test.each([
  [1, '一', '一'],
  [2, '', ''],
  [5, '五', '一/'], // the nested match without a label is passed over
  [7, '七', '一//七'],
  ['5', '', ''],
])('the value %p is called "%s"', (value, label, path) => {
  expect(cascader.getLabelByValue(tree, value)).toBe(label)
  const nodes = cascader.getPathsByValue(tree, value)
  expect(nodes.map((node) => node.label).join('/')).toBe(path)
  expect(cascader.getObjectByValue(tree, value)).toBe(nodes.at(-1))
})

test('a region without a district is named by the rest', () => {
  expect(region.getName({ provinceName: '湖北省', cityName: '武汉市', districtName: null })).toBe(
    '湖北省武汉市',
  )
})

test('only lines whose models can still be ordered stay', async () => {
  sendThrough(async () => [{ id: 1, subNode: [{ id: 10, subNode: [{ id: 100 }, { id: 101 }] }] }])
  const line = (spuId: number, ...ids: number[]) => ({
    spuId,
    count: 2,
    spuMapping: { mappings: ids.map((spuMappingId) => ({ spuMappingId })) },
  })
  expect(await spu.filterEnabled([line(10, 100, 999), line(10, 999), line(11, 100), line(10)])).toEqual([
    line(10, 100),
  ])
  sendThrough(() => Promise.reject(new Error('请求超时')))
  expect(await spu.filterEnabled([line(10, 100)])).toBeUndefined()
})
