import type { DemandLine, SpuPrice } from '@/services/apis/types'
import { checkPrice, lineOf, startOf, withRange } from './lineRules'

const range: SpuPrice = {
  taxMonthPrice: 1900,
  taxDayPrice: 100,
  taxFloorMonthPrice: '1000',
  taxListMonthPrice: 3000,
  taxListDayPrice: 200.1,
}
const advisory = { ...range, blockFlag: 2 }
const advice = '不符合价格区间，请确认无误'

it.each([
  ['the lowest month rent', 'taxMonthPrice', 1000, range, true],
  ['a cent less', 'taxMonthPrice', '999.99', range, '当前价格已过低，请调整报价'],
  ['a cent less where the store only advises', 'taxMonthPrice', '999.99', advisory, advice],
  ['too much', 'taxMonthPrice', 3001, { ...range, blockFlag: 1 }, '当前价格已过高，请调整报价'],
  ['too much a day', 'taxDayPrice', 200.11, advisory, advice],
  ['a day rent without a floor', 'taxDayPrice', 0.01, range, true],
  ['nothing, before the range', 'taxMonthPrice', 0, advisory, '月租单价要大于0'],
  ['a text', 'taxDayPrice', 'abc', range, '日租单价要大于0'],
  ['any price while the range is not known', 'taxMonthPrice', 1, undefined, true],
] as const)('%s', (_, name, price, limits, answer) => {
  expect(checkPrice(name, price, limits)).toBe(answer)
})

const type = {
  id: 7,
  name: '10米电动剪叉车',
  subNode: [
    { id: '71', name: 'JCPT1008HD' },
    { id: '72', name: 'AS1012' },
  ],
}
const all = [
  { spuMappingId: '71', spuMappingName: 'JCPT1008HD' },
  { spuMappingId: '72', spuMappingName: 'AS1012' },
]

it('a line keeps its own id and offer when it is edited, and takes any model again', () => {
  const stored: DemandLine = {
    id: 'line-1',
    spuId: '7',
    num: 3,
    taxMonthPrice: 1500,
    leasingDays: 12.5,
    spuMapping: { selectSpuType: 2, mappings: [{ spuMappingId: 72 }], allMappings: all },
  }
  const start = startOf(type, stored, true)
  expect(start).toMatchObject({ num: 3, leasingDays: 12.5, selectSpuType: 2, models: ['72'] })

  const priced = { ...start, ...withRange(start, range) }
  expect(priced).toMatchObject({ taxMonthPrice: 1500, taxDayPrice: 100, price: range })
  expect(lineOf(type, priced)).toMatchObject({
    id: 'line-1',
    spuId: 7,
    spuName: type.name,
    spuMapping: { selectSpuType: 2, mappings: [all[1]], allMappings: all },
  })
  expect(lineOf(type, { ...priced, selectSpuType: 1, models: [] }).spuMapping).toMatchObject({
    selectSpuType: 1,
    mappings: all,
  })
})

it('a new line of a type without models has no id of its own', () => {
  const line = lineOf({ id: 8, name: '发电机' }, startOf({ id: 8 }, undefined, false))
  expect(line).toMatchObject({ spuId: 8, num: 1, spuMapping: { selectSpuType: 1 } })
  expect(line).not.toHaveProperty('id')
  expect(line).not.toHaveProperty('leasingDays')
})
