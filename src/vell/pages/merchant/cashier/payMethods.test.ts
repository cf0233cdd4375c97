import { readPayment } from './payMethods'

const combinationPayInfoMap = {}

test.each([
  ['enough', 29, 29, { isShort: false, first: 'ACCOUNT' }],
  ['cents as texts', '0.30', 0.1, { isShort: true, hasBalance: true, first: 'WECHAT' }],
  ['no balance', 29, null, { isShort: true, hasBalance: false, first: 'WECHAT' }],
  ['nothing to pay', '0.00', 0, { isFree: true, hasChoice: false, first: 'ACCOUNT' }],
  ['an unknown sum', undefined, 10, { isKnown: false, isFree: false, hasChoice: false }],
])('%s', (_name, paymentAmount, availableBalanceAmount, expected) => {
  expect(readPayment({ paymentAmount, availableBalanceAmount, combinationPayInfoMap })).toMatchObject(
    expected,
  )
})
