import { feeRefusal } from './feeRules'

const notNumber = '金额只能输入数字'
const outOfRange = '费用金额输入范围为1-99999999'

test.each([
  ['0', '费用金额不可为0'],
  ['0.00', '费用金额不可为0'],
  ...['', '01', '1.', '.5', '1e3', '-1', ' 1', '１'].map((amount) => [amount, notNumber]),
  ['99999999.01', outOfRange],
  ['100000000', outOfRange],
  ['12.345', '费用金额小数点后最多保留两位'],
  ...['0.5', '0.01', '12.30', '99999999', '99999999.00', 12.3].map((amount) => [amount, undefined]),
])('an amount of %j: %s', (amount, refusal) =>
  expect(feeRefusal({ additionType: 'CLEANING', remark: '泥土', amount })).toBe(refusal),
)

test('what is missing is told from top to bottom', () => {
  expect(feeRefusal({ additionType: '', remark: '', amount: '' })).toBe('请选择费用项')
  expect(feeRefusal({ additionType: 0, remark: '', amount: '' })).toBe('请输入费用说明')
  expect(feeRefusal({ additionType: 'CLEANING', remark: ' ', amount: '' })).toBe('请输入费用说明')
})
