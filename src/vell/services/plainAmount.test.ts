import { plainAmount, withPlainAmounts } from './plainAmount'

test.each([
  ['12.', '12'],
  ['012', '12'],
  ['00.50', '0.50'],
  ['0', '0'],
  ['100', '100'],
  ['300.00', '300.00'],
  [12.5, 12.5],
  ['', ''],
  ['-', '-'],
  [undefined, undefined],
])('%j is sent as %j', (typed, sent) => expect(plainAmount(typed)).toBe(sent))

test('a record keeps what is no sum of its own', () => {
  const line: { price?: string; num?: string } = { price: '0680.', num: '01' }
  expect(withPlainAmounts(line, 'price')).toEqual({ price: '680', num: '01' })
})
