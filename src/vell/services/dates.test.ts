import { formatTime } from './dates'

const noon = new Date(2026, 4, 1, 12, 30)

test.each([
  ['2026-05-01 12:30:00', '2026-05-01 12:30'],
  [noon.toISOString(), '2026-05-01 12:30'],
  [noon.getTime(), '2026-05-01 12:30'],
  [String(noon.getTime()), '2026-05-01 12:30'],
  ['20260501', '2026-05-01 00:00'],
  ['', undefined],
  [null, undefined],
  ['soon', undefined],
])('the time %p that a server sends reads %p', (time, text) => {
  expect(formatTime(time, 'YYYY-MM-DD HH:mm')).toBe(text)
})
