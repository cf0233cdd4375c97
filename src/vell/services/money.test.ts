import { money } from './money'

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
])('%s is %s', (result, expected) => expect(result).toBe(expected))

test('sums that look alike are alike', () => {
  expect(money.compare(money.add(0.1, 0.2), 0.3)).toBe(0)
  expect(money.compare('100', 99.99)).toBeGreaterThan(0)
  expect(money.compare(9, '10')).toBeLessThan(0)
})
