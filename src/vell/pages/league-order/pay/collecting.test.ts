import { suggestionOf } from './collecting'

test.each([
  [1000, 400, '600.00'],
  ['1000.30', '0.1', '1000.20'],
  [100, 400, '0.00'],
  [1.005, 0, '1.01'],
  [1000, null, '1000.00'],
  [1000, undefined, '1000.00'],
])('of %s with %s paid ahead, %s is still to be collected', (estimate, balance, expected) => {
  expect(suggestionOf(estimate, balance)).toBe(expected)
})
