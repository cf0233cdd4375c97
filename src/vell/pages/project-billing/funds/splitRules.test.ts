import { checkOrders, checkProjects } from './splitRules'

const form = '只能输入最多两位小数的正数'

test.each([
  [['300.00'], '300.00', undefined],
  [[300], 300, undefined],
  [['0.10', '0.20'], 0.3, undefined],
  [['100.', '0', '200'], '300.00', undefined],
  [['100', ''], '100', '请填写关联金额'],
  [['1.005'], 1.01, form],
  [['400', '-100'], '300', form],
  [['一百', '200'], '300', form],
  [['100.01', '200'], '300.00', '各工程关联资金之和，需等于本笔转入金额'],
])('projects get %j of %s: %s', (amounts, whole, expected) =>
  expect(checkProjects(amounts, whole)).toBe(expected),
)

const allOfIt = '该笔资金，需全部拆分到指定订单'

test.each([
  [['300', '', undefined], '300.00', undefined],
  [['0.10', '.2'], '0.3', form],
  [['', ''], '300', allOfIt],
  [['', ''], '0.00', allOfIt],
  [['299.99'], '300', allOfIt],
])('orders get %j of %s: %s', (amounts, whole, expected) =>
  expect(checkOrders(amounts, whole)).toBe(expected),
)
