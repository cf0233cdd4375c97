import type { WarehouseRecord } from '@/services/apis/types'
import { addressLine, categorySummary } from './warehouseTexts'

test.each<[WarehouseRecord['categoryNames'], string]>([
  [undefined, ''],
  [[], ''],
  [['叉车'], '叉车'],
  [['叉车', '臂车'], '叉车，臂车'],
  [['叉车', '', '臂车'], '叉车 等3种设备'],
])('a stock of %j reads %j', (categoryNames, text) => {
  expect(categorySummary({ categoryNames })).toBe(text)
})

test.each<[WarehouseRecord, string]>([
  [{}, '-'],
  [
    { cityName: '武汉市', districtName: '江夏区', address: { addressTitle: '', address: '庙山大道' } },
    '武汉市江夏区庙山大道',
  ],
  [{ cityName: '武汉市', address: { addressTitle: '庙山工业园', address: '庙山大道' } }, '武汉市庙山工业园'],
])('a warehouse %j stands at %j', (warehouse, text) => {
  expect(addressLine(warehouse)).toBe(text)
})
