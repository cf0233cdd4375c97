import type { LeadCall, LeadOrder } from '../../records/leads'
import type { Key } from '../../store'
import { refundCheck } from './leadRefund'

const key = '1' as Key
const order = (time: string): LeadOrder => ({
  id: key,
  leadId: key,
  merchantId: key,
  status: 10,
  paid: 29,
  time,
})
const callAt = (time: string, rest: Partial<LeadCall> = {}): LeadCall => ({
  ...{ id: key, leadId: key, merchantId: key, number: '', isOutgoing: true, duration: 0 },
  time,
  ...rest,
})

const again = /^请在{10:30至11:00}再次拨打/
const tooLate = /^您没有在{10:30至11:00}再次拨打，现在需/

test.each<[bought: string, calls: LeadCall[], at: string, told: RegExp | undefined]>([
  ['2026-03-10 10:00:00', [], '10:20', /^请先拨打/],
  ['2026-03-10 10:00:00', [callAt('2026-03-10 10:10:00', { isOutgoing: false })], '10:20', /^请先拨打/],
  ['2026-03-10 10:00:00', [callAt('2026-03-10 10:10:00')], '10:20', again],
  ['2026-03-10 10:00:00', [], '11:01', tooLate],
  ['2026-03-10 10:00:00', [callAt('2026-03-10 11:01:00')], '11:02', tooLate],
  ['2026-03-10 10:00:00', [callAt('2026-03-10 10:10:00'), callAt('2026-03-10 10:45:00')], '10:46', undefined],
  ['2026-03-10 22:00:00', [callAt('2026-03-10 22:10:00'), callAt('2026-03-11 08:59:00')], '23:00', undefined],
  ['2026-03-10 22:00:00', [callAt('2026-03-11 09:01:00')], '23:00', /^请在{22:30至09:00}再次拨打/],
  ['2026-03-10 03:00:00', [callAt('2026-03-10 08:30:00')], '08:31', undefined],
  ['2026-03-10 10:00:00', [callAt('2026-03-10 10:05:00', { duration: 40 })], '12:00', undefined],
])('bought at %s, called %j, asked at %s: %s', (bought, calls, at, told) => {
  expect(refundCheck(order(bought), calls, `${bought.slice(0, 10)} ${at}:00`)).toMatchObject(
    told ? { refundEnable: false, content: expect.stringMatching(told) } : { refundEnable: true },
  )
})
