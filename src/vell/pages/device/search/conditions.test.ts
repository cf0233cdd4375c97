import { conditionsOf, searchConditionsOf } from './conditions'
import { extraLine } from './extraLine'

const models = [{ typeValueId: '11' }, { typeValueId: 12 }]
const location = { locationId: '5001', locationType: 1 }

test.each([
  ['nothing chosen', {}, {}],
  [
    'all of them, and chosen models in place of the caller’s',
    { models, location, brand: { id: 'B1' }, status: { code: 2 }, spuId: '9', warehouseId: '7' },
    { firstSpuIds: ['11', 12], locationIds: ['5001'], brandIds: ['B1'], statusCode: 2, warehouseIds: ['7'] },
  ],
  ['the model that the caller named', { models: [], spuId: '9' }, { firstSpuIds: ['9'] }],
  ['a state with the code 0', { status: { code: 0 } }, { statusCode: 0 }],
  [
    'machines that are lent out',
    { status: { code: 10, enumName: 'LENDING_OUT' } },
    { lendingStatus: [3, 4], statisticsType: 2 },
  ],
  [
    'empty ids',
    { brand: { id: '' }, status: { code: '' }, location: { locationId: '' }, warehouseId: null },
    {},
  ],
])('the list asks for %s', (_, asked, conditions) => expect(conditionsOf(asked)).toEqual(conditions))

test('the search by number also tells the kind of place', () =>
  expect(searchConditionsOf({ location })).toEqual({ locationIds: [location] }))

const jump = '{"pageName":"/project/detail"}'

test.each([
  [{ lendingMark: 2, lendingOutMerchantName: '云梯', locationName: '仓' }, '拆借商户名称: 云梯', false],
  [{ lendingMark: 2, statusCode: 2, locationName: '仓' }, undefined, false],
  [{ statusCode: 27, locationName: '庙山仓', pageJumpUrl: jump }, '现存地: 庙山仓', false],
  [{ statusCode: 9, startReorganizeTime: '2026-01-02', pageJumpUrl: jump }, '开始整备时间: 2026-01-02', true],
  [{ statusCode: 6, projectName: '光谷中心', pageJumpUrl: jump }, '光谷中心', true],
  [{ statusCode: 6 }, undefined, false],
])('the line below %j says where the machine is', (machine, text, leadsOn) =>
  expect(extraLine(machine)).toEqual(text && { text, leadsOn }),
)
