import dayjs from 'dayjs'
import { choicesOf, fit, limitsOf, turn } from './dateWheels'

const format = 'YYYY-MM-DD HH:mm'
const at = (text: string) => dayjs(text)
const limits = limitsOf(
  { afterDate: '2026-02-27 10:45', beforeDate: '2026-03-30 18:10', minuteInterval: 30 },
  format,
)

test.each([
  ['month', '2026-03-01 12:00', [1, 2]],
  ['date', '2026-02-28 12:00', [27, 28]],
  ['hour', '2026-03-30 12:00', Array.from({ length: 19 }, (_, hour) => hour)],
  ['minute', '2026-03-30 18:00', [0]],
  ['minute', '2026-03-01 12:00', [0, 30]],
] as const)('the %s wheel at %s offers what the limits leave', (unit, date, choices) => {
  expect(choicesOf(unit, at(date), limits)).toEqual(choices)
})

test.each([
  ['2026-02-01 08:00', '2026-02-27 11:00'],
  ['2026-03-01 08:10', '2026-03-01 08:30'],
  ['2027-01-01 08:00', '2026-03-30 18:00'],
])('%s starts at %s', (date, start) => {
  expect(fit(at(date), limits).format(format)).toBe(start)
})

test('a day that the new month lacks becomes its last day', () => {
  const open = limitsOf({}, format)
  expect(turn(at('2026-01-31 08:10'), 'month', 1, open).format(format)).toBe('2026-02-28 08:10')
})

test('without limits and steps a moment keeps its seconds', () => {
  const now = dayjs()
  expect(fit(now, limitsOf({}, format)).valueOf()).toBe(now.valueOf())
})
