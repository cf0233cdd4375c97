import { contractSummary } from './contractSummary'

test.each([
  ['80.00', '20.00', '应收: 80.00元 ｜ 预估: 20.00元'],
  [undefined, 0.01, '预估: 0.01元'],
  ['0.00', '20.00', '预估: 20.00元'],
  ['80.00', '0.00', ''],
  ['80.00', null, ''],
])('%s signed and %s open is "%s"', (contractSignedAmount, contractUnsignedAmount, expected) =>
  expect(contractSummary({ contractSignedAmount, contractUnsignedAmount })).toBe(expected),
)
