/*
 * Keeps three outcomes apart: a text that is read and gives a result, one that is read but gives
 * undefined because the data does not hold what it reaches for, and one that is refused with null.
 * Results come from one fixed `event`. Refused texts can warn in development, so `console.warn` is
 * silenced around each test.
 */
import { readExpression } from './expression'

const event = {
  value: '12',
  values: { model: 'WET_LEASE', meals: 2, parts: ['斗齿', '其他'], device: { num: 3 }, none: null },
}
/**
 * A refused text gives undefined here too; the tests of refusals call `readExpression` itself to
 * see its null.
 */
const read = (text: string) => readExpression(text)?.({ event })

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => undefined))
afterEach(() => jest.restoreAllMocks())

test.each([
  ["event.values.model === 'WET_LEASE' && !(event.values.meals === 2 && event.values.living === 2)", true],
  ['event.values.parts.includes("其他")', true],
  ['event.values.none.anything.at["all"]', undefined],
  ['event.values.missing?.includes("其他") ?? 7', false],
  ['event.values.device?.["num"] * 2 + 1 - 4 / 2', 5],
  ['10 - 2 - 3', 5],
  ['event.value > 9 ? "many" : "few"', 'many'],
  ["/^\\d+(\\.\\d{1,2})?$/.test(event.value) || '请正确填写'", true],
  ["/^[1-9]\\d*$/.test('05') || '请填写正整数'", '请填写正整数'],
  ["Number(event.value) >= 0 || '请输入非负数'", true],
  ["['1', 2].includes(event.values.meals)", true],
  ["event.value == 12 && event.values.none == undefined && event.value != ''", true],
])('reads %s', (text, result) => {
  expect(read(text)).toEqual(result)
})

test.each([
  ['event.constructor.constructor'],
  ['event.values["__proto__"]'],
  ['event.values.parts.constructor'],
  ['"".constructor'],
  ['globalThis'],
  ['toString'],
])('reaches nothing beyond the data: %s', (text) => {
  expect(read(text)).toBeUndefined()
})

// The nested brackets make 1801 characters, within the length limit, so it is the depth that stops
// them; the long sum has 4001 and fails by its length.
test.each([
  ['event.values.parts.push(1)'],
  ['event.constructor("return 1")()'],
  ['(() => 1)()'],
  ['event.value = 1'],
  ['new Date()'],
  ['alert(1)'],
  ['constructor(1)'],
  ['`${event.value}`'],
  ['1 2'],
  ['event.'],
  [''],
  ['('.repeat(900) + '1' + ')'.repeat(900)],
  ['1 + '.repeat(1000) + '1'],
  ['/(a+)+$/.test(event.value)'],
  ['/(a|a)*$/.test(event.value)'],
  ['/a*a*a*a*a*b/.test(event.value)'],
  ['/a/g.test(event.value)'],
])('is no expression of ours: %s', (text) => {
  expect(readExpression(text)).toBeNull()
})

test('data that poses as something else changes nothing', () => {
  // As a record it gives '' as a text and NaN as a number, and NaN > 1 is false. Its own
  // `toString` is not used.
  const odd = JSON.parse('{"toString": 1, "valueOf": 2, "length": 9}')
  expect(readExpression('"" + event + Number(event) + (event > 1)')?.({ event: odd })).toBe('NaNfalse')
})
