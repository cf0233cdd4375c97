import type { OrderSettlementTerms } from '@/services/apis/types'
import { paymentClause } from './paymentClause'

type Case = [type: string | undefined, terms: OrderSettlementTerms, figures: string[]]

test.each<Case>([
  ['FULL_PREPAY', {}, []],
  ['TURN_UP_BEFORE_PAY', { contractSigningPay: 500, deviceEnterAfterPay: '1200.5' }, ['500', '1200.5']],
  ['TURN_UP_BEFORE_PAY', { contractSigningPay: '' }, ['0']],
  ['PAY_IN_END', { contractSigningBeforePay: null }, ['0']],
  ['REPAY_ON_TIME', {}, ['0', '0', '0%', '0']],
  [
    'REPAY_ON_TIME',
    {
      prePayment: 1,
      reconciliationDay: 25,
      signSealAfterDay: 3,
      signSealAfterDayWithinPay: 80,
      deviceExitAfterDay: 5,
    },
    ['1', '25', '3', '80%', '5'],
  ],
  ['PART_PAYMENT', { contractSigningPay: 9, deviceLeaveAfterDay: 7 }, ['9', '7']],
  ['SEGMENT_PREPAY', { contractSigningPay: 9 }, []],
  ['constructor', {}, []],
  [undefined, {}, []],
])('%s with %j is filled in with %j', (settlementPaymentType, terms, figures) => {
  const runs = paymentClause({ ...terms, settlementPaymentType })
  expect(runs.filter(({ role }) => role === 'figure').map(({ text }) => text)).toEqual(figures)
})

test('another way of payment is told in its own words, whatever signs they hold', () => {
  const own = { settlementPaymentType: 'OTHER_PAY_DESCRIPTION', paymentTermsContent: '按{进度}付款' }
  expect(paymentClause(own)).toEqual([{ text: '按{进度}付款' }])
  expect(paymentClause(undefined)).toEqual([])
})
