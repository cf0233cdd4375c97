import dayjs from 'dayjs'
import { dateUtil } from './dates'
import { eventEmitter } from './events'
import { checkEnterExitTimeAlert, enterExitCanStartTime } from './noticeTimeRules'
import { overlayEvents } from './overlays'
import { sendThrough } from './request/endpoint'

const query = { customerOrderId: 1, ticketType: 'ENTER_NOTICE' as const }

test.each([
  [{ operable: true, noOperableMsg: '太早' }, false],
  [{ operable: false }, false],
  [null, false],
  [{ operable: false, noOperableMsg: '最早 8 点', msgSymbols: ['8 点'] }, true],
])('the answer %j keeps the notice from going out: %p', async (reply, isRefused) => {
  const notices: unknown[] = []
  const subscription = eventEmitter.addListener(overlayEvents.notice, (notice) => notices.push(notice))
  sendThrough(async () => reply)
  expect(await checkEnterExitTimeAlert(query)).toBe(isRefused)
  subscription.remove()
  const notice = { title: '请注意', text: '最早 8 点', highlightedTexts: ['8 点'], confirmText: '知道了' }
  expect(notices).toEqual(isRefused ? [notice] : [])
})

test('the earliest time comes as text and as date, or not at all', async () => {
  sendThrough(async () => ({ extendParams: { canStartTime: '2026-05-01 08:00:00' } }))
  const { canStartTime, canStartDate } = await enterExitCanStartTime(query)
  expect([canStartTime, canStartDate?.getHours()]).toEqual(['2026-05-01 08:00:00', 8])
  sendThrough(async () => ({}))
  expect(await enterExitCanStartTime(query)).toEqual({})
})

test.each([
  ['10:00:20', '01 10:00:20'],
  ['10:15:42', '01 10:30:42'],
  ['10:30:05', '01 10:30:05'],
  ['23:45:10', '02 00:00:10'],
])('at %s the next half hour is %s', (now, expected) => {
  jest.useFakeTimers({ now: new Date(`2026-05-01T${now}`) })
  expect(dayjs(dateUtil.nowAsHalfHour()).format('DD HH:mm:ss')).toBe(expected)
  jest.useRealTimers()
})
