import { countdown, sinceMissedCall, sincePublished } from './timeTexts'

const now = '2026-03-10 12:00:00'

test.each([
  ['2026-03-10 11:59:30', '距客户发布需求已0分钟', '刚刚有来电未接，请尽快回拨'],
  ['2026-03-10 11:01:00', '距客户发布需求已59分钟', '59分钟前来电未接，请尽快回拨'],
  ['2026-03-10 11:00:00', '距客户发布需求已1小时', '1小时前来电未接，请尽快回拨'],
  ['2026-03-09 12:00:01', '距客户发布需求已23小时', '23小时前来电未接，请尽快回拨'],
  ['2026-03-09 12:00:00', '距客户发布需求已超过1天', '1天前来电未接，请尽快回拨'],
  [undefined, undefined, '刚刚有来电未接，请尽快回拨'],
])('%s is told as "%s" and "%s"', (time, published, missed) => {
  expect([sincePublished(time, now), sinceMissedCall(time, now)]).toEqual([published, missed])
})

test.each([
  [90_000, '01:30'],
  [75 * 60_000, '15:00'],
  [999, '00:00'],
])('%d ms left show as %s', (left, text) => expect(countdown(left)).toBe(text))
