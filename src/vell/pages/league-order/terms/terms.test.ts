/*
 * Checks how an order's terms become text: which valuation clauses its machines need, how those
 * clauses read, how costs add up and which contract rows appear. The helpers strip cards and text
 * runs down to plain strings, so that the tables compare content and leave out titles and most
 * styling.
 */
import type { LeaseOrder, OrderDevice } from '@/services/apis/types'
import { bearerOf, subtotalOf } from './costs'
import { contractTermRows } from './contractTermRows'
import { valuationCards } from './valuationCards'
import { valuationClause } from './valuationClauses'

const device = (leasingModel: string, valuationWay: string, rest: OrderDevice = {}): OrderDevice => ({
  deviceName: '剪叉车',
  leasingModel,
  valuationWay,
  ...rest,
})

// The expected value has one inner array per card, holding its clause types in order. A single dry
// lease by day gives two cards with one clause each, ENTRY and EXIT. With two wet leases by
// MACHINE_TEAM the device clauses appear once per machine, but FOOD_BED only once.
test.each<[OrderDevice[], LeaseOrder['valuation'], string[][]]>([
  [[], {}, []],
  [[device('DRY_LEASE', 'HOUR')], { otherValuationRemark: '含燃油' }, [['OTHER']]],
  [[device('DRY_LEASE', 'DAY')], {}, [['ENTRY'], ['EXIT']]],
  [
    [device('DRY_LEASE', 'MONTH', { tags: ['六免三减半'] }), device('DRY_LEASE', 'MONTH', { tags: [] })],
    {},
    [['ENTRY'], ['EXIT'], ['MONTH', 'DEVICE_DRY', 'DEVICE_MONTH_LOGISTICS_EXEMPTION', 'DEVICE_DRY']],
  ],
  [[device('WET_LEASE', 'DAY')], {}, [['FOOD_BED']]],
  [
    [device('WET_LEASE', 'MONTH', { tags: ['三免两减半'] }), device('WET_LEASE', 'TON')],
    {},
    [
      ['DEVICE_WET_BASE', 'DEVICE_WET_BASE_EXT', 'FOOD_BED'],
      ['MONTH', 'ENTRY', 'EXIT', 'DEVICE_WET_MONTH', 'DEVICE_MONTH_SMLJ'],
    ],
  ],
  [
    [device('WET_LEASE', 'MACHINE_TEAM'), device('WET_LEASE', 'MACHINE_TEAM')],
    {},
    [
      ['DEVICE_WET_BASE', 'DEVICE_WET_BASE', 'FOOD_BED'],
      ['DEVICE_WET_TEAM', 'DEVICE_WET_TEAM'],
    ],
  ],
])('the machines %j with %j need the clauses %j', (devices, valuation, kinds) => {
  const cards = valuationCards({ devices, valuation })
  expect(cards.map(({ lines }) => lines.map(({ type }) => type))).toEqual(kinds)
})

/**
 * Joins the runs of a clause, because it is split into pieces wherever the styling changes.
 */
const textOf = (type: string, facts = {}) =>
  valuationClause(type, facts)
    .map(({ text }) => text)
    .join('')

// Clauses have to stay readable with facts missing: an absent remark becomes '-', a device without
// a name leaves just the colon, and an unknown type gives ' - ' instead of throwing.
test.each([
  ['FOOD_BED', { valuation: { machineTeamFoodBedType: 'FOOD' } }, '承租方包伙食，不包住宿'],
  ['FOOD_BED', {}, '承租方'],
  ['OTHER', {}, '-'],
  ['DEVICE_MONTH_SMLJ', { device: {}, threeFreeTwoHalvedClause: '条款' }, '：条款'],
  [
    'DEVICE_MONTH_LOGISTICS_EXEMPTION',
    { device: { spuName: '臂车', tags: ['甲', '乙'] }, logisticsExemptionClause: '条款' },
    '臂车：【甲】【乙】条款',
  ],
  ['UNKNOWN', {}, ' - '],
])('%s with %j reads %s', (type, facts, text) => expect(textOf(type, facts)).toBe(text))

test('times stand at their places; the shares of a day are always told', () => {
  // Only runs with a role are kept, which singles out the figures from the surrounding wording.
  // Without times the two clock values drop out, while 0, 1 and 0.5 remain.
  const figures = (facts: object) =>
    valuationClause('EXIT', facts)
      .filter(({ role }) => role)
      .map(({ text }) => text)
  expect(figures({ exitTimeBefore: '08:00', exitTimeAfter: '18:00' })).toEqual([
    '08:00',
    '0',
    '18:00',
    '1',
    '0.5',
  ])
  expect(figures({})).toEqual(['0', '1', '0.5'])
})

// 100.10 and 0.2 make 100.30; the refund of -30 and the null amount both count as 0. A bearer with
// an unknown code falls back to its own description.
test('what is given back does not lower the costs', () => {
  expect(subtotalOf([{ money: '100.10' }, { money: -30 }, { money: null }, { money: 0.2 }])).toBe('100.30')
  expect(subtotalOf([])).toBe('0.00')
  expect([
    bearerOf({ undertakeObjectCode: 'PARTY_A' }),
    bearerOf({ undertakeObjectCode: 'X', undertakeObjectDesc: '平台' }),
  ]).toEqual(['出租方', '平台'])
})

// Each row lists labels that must appear and labels that must not. Other rows may be present as
// well, hence arrayContaining rather than an exact match.
test.each([
  [{ paymentType: 5, payDays: 30 }, ['开票周期', '账期'], ['其他结算付款方式']],
  [{ paymentType: 99, invoiceType: 3 }, ['其他结算付款方式'], ['账期', '开票周期']],
])('a contract with %j tells %j, not %j', (terms, told, untold) => {
  const labels = contractTermRows(terms).map(({ label }) => label)
  expect(labels).toEqual(expect.arrayContaining(told))
  for (const label of untold) expect(labels).not.toContain(label)
})

// Zero is an agreed amount and has to be printed, so the code may test only for null or undefined,
// not for a falsy value.
test('nothing prepaid is told, an unknown prepayment is not', () => {
  const prepaid = (beforeEnterPrepay: number | null) =>
    contractTermRows({ beforeEnterPrepay }).find(({ label }) => label === '进场前预付')?.value
  expect([prepaid(0), prepaid(null)]).toEqual(['0元', ''])
})
