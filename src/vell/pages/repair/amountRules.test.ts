import { firstRefusal } from '@/kit/form/check'
import {
  chargedHourRules,
  costRules,
  excavatorCostRules,
  hourRules,
  priceRefusal,
  priceRules,
} from './amountRules'

const rules = {
  price: priceRules,
  cost: costRules,
  hours: hourRules,
  'charged hours': chargedHourRules,
}

it.each<[keyof typeof rules, string | number, string | undefined]>([
  ['price', '0', '只能输入大于0的数'],
  ['price', '12.345', '最多到小数点后2位'],
  ['price', '1000000', '金额不超过999999.99'],
  ['price', '999999.99', undefined],
  ['price', '1e3', '最多到小数点后2位'],
  ['cost', 0, undefined],
  ['cost', '-1', '只能输入大于等于0的数'],
  ['cost', '一百', '只能输入大于等于0的数'],
  ['hours', '2.25', '最多到小数点后1位'],
  ['hours', '0', '只能输入大于0的数'],
  ['hours', '1000000', '总工时不超过999999.9'],
  ['charged hours', '0', '工时不可为0'],
  ['charged hours', '1.25', '工时最多到小数点后1位'],
  ['charged hours', '2.5', undefined],
])('answers a %s of %s by %s', (kind, amount, message) => {
  expect(firstRefusal(rules[kind] as ((value: unknown) => unknown)[], amount)?.message).toBe(message)
})

it.each([
  ['12.345', '请正确填写'],
  ['12.', '请正确填写'],
  ['-1', '请输入非负数'],
  ['999999999', undefined],
  ['999999999.5', '请正确填写'],
])("answers an excavator's cost of %s by %s", (value, message) => {
  const answer = excavatorCostRules
    .map((rule) => rule({ value, values: {} }))
    .find((result) => result !== true)
  expect(answer).toBe(message)
})

it.each([
  [['12.5', ''], '金额不可为0'],
  [['12.345', '1000000'], '金额不超过999999.99'],
  [['12.345', '3'], '金额最多到小数点后2位'],
  [['12.34', 3], undefined],
  [[], undefined],
])('answers the prices %j by %s', (prices, message) => {
  expect(priceRefusal(prices.map((price) => ({ price })))).toBe(message)
})
