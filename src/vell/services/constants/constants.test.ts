import * as index from './index'

const {
  AUTH,
  ENGINE_MODE,
  LOGISTICS_METHODS,
  LOGISTICS_STATUS,
  ORDER_STATUS,
  REPAIR_STATUS,
  constants,
  labelOf,
} = index

const tables = Object.entries(index).filter(([name]) => name === name.toUpperCase())

/** Every leaf that has a label, with the key that it stands under. */
function rowsOf(node: unknown, key = ''): [key: string, row: { label: string; value?: unknown }][] {
  if (typeof node !== 'object' || node === null) return []
  if ('label' in node) return [[key, node as { label: string }]]
  return Object.entries(node).flatMap(([name, member]) => rowsOf(member, name))
}

it('offers every table and area by name', () => {
  expect(Object.keys(constants).join()).toBe(
    'business,clue,common,customer,reorganizedOrder,risk,spu,transport,user,deviceTransfer,repair',
  )
  expect(constants.user.IDENTITY).toBe(index.IDENTITY)
})

it('keeps text codes under their own name, so that a server code indexes its table', () => {
  const strays = tables
    .filter(([name]) => name !== 'AUTH')
    .flatMap(([name, table]) => rowsOf(table).map(([key, { value }]) => ({ name, key, value })))
    .filter(({ key, value }) => typeof value === 'string' && value !== key)
  expect(strays).toEqual([
    { name: 'COST_UNDERTAKE_OBJECT', key: 'A', value: 'PARTY_A' },
    { name: 'COST_UNDERTAKE_OBJECT', key: 'B', value: 'PARTY_B' },
  ])
})

it('gives each authority a code of its own, but for two that mean the same', () => {
  const codes = rowsOf(AUTH).map(([, { value }]) => value)
  const repeated = codes.filter((code, index) => codes.indexOf(code) !== index)
  expect(repeated).toEqual([AUTH.order.logistics.dispatch.value])
  expect(AUTH.order.logistics.dispatch.value).toBe(AUTH.order.notice.dispatch.value)
})

it.each([
  ['a text code', ORDER_STATUS, 'END', '已结束'],
  ['a number', LOGISTICS_METHODS, 3, '商家配送'],
  ['a number that arrives as text', LOGISTICS_METHODS, '3', '商家配送'],
  ['zero', ENGINE_MODE, 0, '未知'],
  ['a storage location', constants.deviceTransfer.LOCATION_SHOW_TYPE, 4, '大修厂'],
  ['a row with a second code', REPAIR_STATUS, 'REJECT', '已驳回'],
  ['a row that has only the second code', constants.repair.errProperty, 4, '维保问题'],
  ['a map of labels', constants.business.deviceShifts, 3, '混班'],
  ['a gap in a map of labels', constants.business.deviceShifts, 2, undefined],
  ['an unknown code', LOGISTICS_STATUS, 'LOST', undefined],
  ['the name of a built-in member', LOGISTICS_STATUS, 'constructor', undefined],
  ['no code', LOGISTICS_STATUS, undefined, undefined],
  ['null', LOGISTICS_STATUS, null, undefined],
])('finds the label of %s', (_, table, code, label) => {
  expect(labelOf(table, code)).toBe(label)
})

it('lists logistics methods in the order in which they are offered', () => {
  expect(Object.values(LOGISTICS_METHODS).map(({ label }) => label)).toEqual([
    '平台运送',
    '商家配送',
    '客户自提',
  ])
})
