import { settlementClause } from './settlementClause'
import type { SettlementData } from './settlementClause'

const line = { taxDayPrice: 100, taxMonthPrice: 2500, leasingDays: 10, num: 2 }
const figures = (clause: string) => clause.match(/\{[^}]*\}|(?<=\D) {2}(?=\D)/g)

test.each<[string, SettlementData, string[]]>([
  ['by the day', { devices: [line] }, ['{2000}']],
  ['by the month from 30 days on', { devices: [{ ...line, leasingDays: 30 }] }, ['{5000}']],
  ['by the month when that is cheaper', { devices: [{ ...line, taxDayPrice: 300 }] }, ['{5000}']],
  ['with what brings the machines', { devices: [line], logisticFee: '300' }, ['{2300}']],
  ['to the cent', { devices: [{ ...line, taxDayPrice: 0.1, num: 1 }], logisticFee: 0.2 }, ['{1.2}']],
  ['without odd lines', { devices: [null, {}, { ...line, taxDayPrice: 'x' }] }, ['  ']],
  ['without anything', {}, ['  ']],
])('the prepayment of an opportunity %s', (_, data, expected) => {
  expect(figures(settlementClause({ ...data, settlementPaymentType: 'FULL_PREPAY' }, true))).toEqual(expected)
})

test('each scheme takes the first figure that is there; an unknown one has no clause', () => {
  const data = {
    totalPrepayRent: 900,
    signingDayPay: 0,
    contractSigningPay: '50',
    contractSigningBeforePay: 60,
    enterDayPay: null,
    deviceEnterAfterPay: 70,
    reconciliationDay: 3,
    payDays: 15,
    signSealAfterDay: 20,
    payRatio: '',
    signSealAfterDayWithinPay: 80,
  }
  const clause = (settlementPaymentType?: string) =>
    settlementClause({ ...data, settlementPaymentType }, false)
  expect(figures(clause('FULL_PREPAY'))).toEqual(['{900}'])
  expect(figures(clause('TURN_UP_BEFORE_PAY'))).toEqual(['{50}', '{70}'])
  expect(figures(clause('PAY_IN_END'))).toEqual(['{60}'])
  expect(figures(clause('REPAY_ON_TIME'))).toEqual(['{3}', '{15}', '{80%}'])
  expect(clause('REPAY_ON_TIME')).toMatch(/支付对账单金额的 \{80%\}。$/)
  expect(clause()).toBe('')
})
