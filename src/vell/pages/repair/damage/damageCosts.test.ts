import { cleanFeeOf, figuresOf, hourRateOf, lateChange, pricedFee, startOf, totalOf } from './damageCosts'

it.each([
  [[{ price: 0.7, num: 3 }], [], '2.10'],
  [[{ price: '120.5', num: 2 }], [{ amount: '30' }], '271.00'],
  [[{ price: '-', num: 2 }, {}], [{ amount: null }], '0.00'],
  [null, undefined, '0.00'],
])('adds up %j and %j', (bomItems, additionItems, total) => {
  expect(totalOf({ bomItems, additionItems })).toBe(total)
})

const figures = figuresOf(
  [{ manHourAmount: '0.5', manHourFee: '40.10' }, { manHourAmount: 2 }, { manHourFee: 159.9 }],
  [{ pollutionLevel: 2, currentAmount: 180 }],
)

it('fills in the hours of what the customer broke, for labour alone', () => {
  expect(startOf('MAN_HOUR', figures)).toMatchObject({ num: '2.5', manHourFee: '200' })
  expect(startOf('CLEAN', figures)).toEqual({})
})

it('finds the fee of a degree of dirt', () => {
  expect([cleanFeeOf('2', figures), cleanFeeOf(3, figures)]).toEqual([180, undefined])
})

it.each([
  [{ additionType: 'CLEAN', pollutionLevel: 2, amount: '10' }, { amount: 180 }],
  [{ additionType: 'CLEAN', pollutionLevel: 3, amount: '10' }, {}],
  [{ additionType: 'MAN_HOUR' }, { num: '2.5', manHourFee: '200' }],
  [{ additionType: 'MAN_HOUR', num: '3' }, {}],
  [{ additionType: 'OTHERS', amount: '10' }, {}],
])('lets figures that come late change %j by %j', (line, change) => {
  expect(lateChange(line, figures)).toEqual(change)
})

it('charges labour by its hours', () => {
  const labour = { additionType: 'MAN_HOUR', num: '2.5', manHourFee: '200', amount: '7' }
  expect(pricedFee(labour)).toMatchObject({ amount: '200', price: '80.00' })
  expect(pricedFee({ additionType: 'OTHERS', amount: '7' })).toEqual({ additionType: 'OTHERS', amount: '7' })
  expect([hourRateOf('200', '0'), hourRateOf(undefined, 2)]).toEqual(['-', '-'])
})
