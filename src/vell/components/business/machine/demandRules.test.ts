/*
 * Checks which complaint a demand line gets, with one table row for each case. Every row changes a
 * few fields of an offer that is in order, so the expected text can be put down to that change
 * alone.
 */
import type { DemandLine } from '@/services/apis/types'
import { complaintAbout } from './demandRules'

/**
 * Numbers and texts are mixed on purpose of coverage: the rules must compare both as numbers.
 */
const price = {
  taxFloorMonthPrice: 1000,
  taxListMonthPrice: '3000',
  taxFloorDayPrice: 50,
  taxListDayPrice: 200,
}
const good: DemandLine = { taxMonthPrice: '2000', taxDayPrice: 100, leasingDays: 30, price }

// Order matters where two things are wrong: a month price of 0 with a day price of 1 reports the
// month price, as that rule comes first.
it.each<[string, DemandLine, string | undefined]>([
  ['a good offer', {}, undefined],
  ['prices at the limits', { taxMonthPrice: 3000, taxDayPrice: '50' }, undefined],
  ['no month price, and a low day price', { taxMonthPrice: 0, taxDayPrice: 1 }, '月租单价要大于0'],
  ['no day price', { taxDayPrice: null }, '日租单价要大于0'],
  ['a low month price', { taxMonthPrice: '999.99' }, '当前价格已过低，请调整报价'],
  ['a high month price', { taxMonthPrice: 3001 }, '当前价格已过高，请调整报价'],
  ['a low day price', { taxDayPrice: 9 }, '当前价格已过低，请调整报价'],
  ['a high day price', { taxDayPrice: '1000' }, '当前价格已过高，请调整报价'],
  ['low prices that the store allows', { taxDayPrice: 9, price: { ...price, blockFlag: 2 } }, undefined],
  ['a limit that is not set', { taxDayPrice: 999, price: { ...price, taxListDayPrice: null } }, undefined],
  ['a limit of 0', { taxDayPrice: 999, price: { ...price, taxListDayPrice: '0.00' } }, undefined],
  ['no prices of the store', { taxDayPrice: 999, price: null }, undefined],
  ['no time', { leasingDays: 0 }, '点击添加租赁时间'],
])('%s', (_, change, complaint) => {
  // The merge is shallow, so a row that sets `price` replaces all the limits and has to spread the
  // old ones to keep them.
  expect(complaintAbout({ ...good, ...change })).toBe(complaint)
})
