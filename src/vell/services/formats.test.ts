import { certificationShare } from './certificationShare'
import { priceUtil } from './priceUtil'
import { phoneUtil, stringFormat } from './stringFormat'
import { valuationUtil } from './valuationUtil'

test.each([
  [phoneUtil.mask, '13812345678', '138****5678'],
  [phoneUtil.mask, '123456', '123456'],
  [phoneUtil.mask, '', ''],
  [stringFormat.phoneEncrypt, 'abcde', 'abc****bcde'],
  [stringFormat.phoneEncrypt, '1234', '1234'],
  [stringFormat.idNumberEncrypt, '420106199001011234', '420106********1234'],
  [stringFormat.idNumberEncrypt, null, null],
  [priceUtil.toTwoFloat, '12', '12.00'],
  [priceUtil.toTwoFloat, 1.005, '1.01'],
  [priceUtil.toTwoFloat, 2.675, '2.68'],
  [priceUtil.toTwoFloat, -1.005, '-1.00'],
  [priceUtil.toTwoFloat, '', '0.00'],
  [priceUtil.toTwoFloat, NaN, '0.00'],
  [priceUtil.formatMoney, '1234.5', '1,234.50'],
  [priceUtil.formatMoney, 1234.5678, '1,234.5678'],
  [priceUtil.formatMoney, undefined, '0.00'],
] as [(value: unknown) => unknown, unknown, unknown][])('%p of %p is %p', (format, value, expected) => {
  expect(format(value)).toBe(expected)
})

test.each([
  ['DRY_LEASE', 'HOUR', '其他'],
  ['DRY_LEASE', 'DAY', '进场日 退场日 其他'],
  ['DRY_LEASE', 'MONTH', '进场日 退场日 干租-月租 其他'],
  ['WET_LEASE', 'MONTH', '湿租 湿租-月租 其他'],
  ['WET_LEASE', 'MACHINE_TEAM', '湿租 湿租-台班 其他'],
  ['WET_LEASE', 'TON', '其他'],
])('a machine leased as %s by %s needs the clauses %s', (leasingModel, valuationWay, clauses) => {
  const needs = valuationUtil.getShowValuationsNeed([{ leasingModel, valuationWay }])
  const sections = valuationUtil.getShowValuationSection(needs)
  expect(sections.map(({ label }) => label).join(' ')).toBe(clauses)
  expect(needs.hasWetExt).toBe(valuationWay === 'TON')
})

test('a customer who was certified before is led to the renewal', () => {
  expect(certificationShare({ customerId: 7, phone: '138', authStatus: 4 })).toMatchObject({
    title: '您有一个客户企业认证即将到期',
    path: '/pages/jump/jump?action=enterprise-verify&customerId=7&phone=138&redirectTo=enterprise-verify',
  })
  expect(certificationShare({ customerId: 7, phone: '138', authStatus: 1 })).toMatchObject({
    title: '去Quarlo认证',
    path: '/pages/jump/jump?action=enterprise-verify&customerId=7&phone=138',
  })
})
