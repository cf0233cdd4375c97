import { endOfLease, rateOf, rentFor, yuan, type Priced } from './rent'

const byDay = { leasingDays: 15, taxDayPrice: 440, taxMonthPrice: 8800 }
const byMonth = { ...byDay, leasingDays: 90 }
const excavator = (lease: Priced['lease']) => ({ leasingDays: 30, taxDayPrice: 0, taxMonthPrice: 0, lease })

test.each<[string, line: Priced, days: number, rent: string, price: string]>([
  ['a short lease', byDay, 15, '6600.00', '440元/台/日'],
  ['half a day of it', byDay, 0.5, '220.00', '440元/台/日'],
  ['a short lease that would cost more than a month', byDay, 25, '8800.00', '440元/台/日'],
  ['a short lease that has become a long one', byDay, 45, '13200.00', '440元/台/日'],
  ['a short lease without a day price', { ...byDay, taxDayPrice: 0 }, 15, '4400.00', '8800元/台/30日'],
  ['a long lease', byMonth, 90, '26400.00', '8800元/台/30日'],
  ['the first days of a long lease', byMonth, 10, '2933.33', '8800元/台/30日'],
  ['an excavator', excavator({ taxMonthPrice: 28000, taxDayPrice: null }), 45, '42000.00', '28000元/台/30日'],
  ['the same without tax', excavator({ monthPrice: '26000' }), 45, '39000.00', '26000元/台/30日（不含税）'],
  ['an excavator with its driver', excavator({ taxMachineTeamPrice: 2000 }), 8, '16000.00', '2000元/台班'],
  ['the same without tax', excavator({ machineTeamPrice: 1800.5 }), 8, '14404.00', '1800.5元/台班（不含税）'],
])('%s costs its own price', (_, line, days, rent, price) => {
  expect([yuan(rentFor(line, days)), rateOf(line).text]).toEqual([rent, price])
})

test('an order ends with its longest lease, and counts its first day', () => {
  const end = (...days: number[]) =>
    endOfLease(
      '2027-01-05 08:00:00',
      days.map((leasingDays) => ({ leasingDays })),
    ).slice(0, 10)
  expect([end(1), end(10, 45, 30), end()]).toEqual(['2027-01-05', '2027-02-18', '2027-02-03'])
})
