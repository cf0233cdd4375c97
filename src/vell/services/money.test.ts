import { money, plainAmount, priceUtil, withPlainAmounts } from './money'

test.each([
  [money.add(0.1, 0.2), '0.3'],
  [money.add('1999.99', 0.01, null, undefined, '', '-', '12元'), '2000'],
  [money.add(), '0'],
  [money.add('90071992547409.93', 0.01), '90071992547409.94'],
  [money.subtract('100', 99.99), '0.01'],
  [money.subtract(0.1, '0.30'), '-0.2'],
  [money.multiply(19.99, 3), '59.97'],
  [money.multiply('1e-7', 1e21), '100000000000000'],
  [money.multiply(-1.5, '0.1'), '-0.15'],
  [money.print(1.005), '1.01'],
  [money.print('1234.565'), '1234.57'],
  [money.print(-1.005), '-1.00'],
  [money.print(-0.004), '0.00'],
  [money.print('8'), '8.00'],
  [money.print(null), '0.00'],
  [money.print('Infinity'), '0.00'],
  [money.print(12.3456, 3), '12.346'],
  [priceUtil.toTwoFloat('12'), '12.00'],
  [priceUtil.toTwoFloat(1.005), '1.01'],
  [priceUtil.toTwoFloat(2.675), '2.68'],
  [priceUtil.toTwoFloat(-1.005), '-1.00'],
  [priceUtil.toTwoFloat(''), '0.00'],
  [priceUtil.toTwoFloat(NaN), '0.00'],
  [priceUtil.formatMoney('1234.5'), '1,234.50'],
  [priceUtil.formatMoney(1234.5678), '1,234.5678'],
  [priceUtil.formatMoney(undefined), '0.00'],
])('%s is %s', (result, expected) => expect(result).toBe(expected))

test('sums that look alike are alike', () => {
  expect(money.compare(money.add(0.1, 0.2), 0.3)).toBe(0)
  expect(money.compare('100', 99.99)).toBeGreaterThan(0)
  expect(money.compare(9, '10')).toBeLessThan(0)
})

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
