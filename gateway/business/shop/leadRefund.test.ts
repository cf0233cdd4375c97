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

test.each<[bought: string, calls: LeadCall[], scene: string | undefined]>([
  ['2026-03-10 10:00:00', [], 'MERCHANT_NOT_CALLED'],
  ['2026-03-10 10:00:00', [callAt('2026-03-10 10:10:00', { isOutgoing: false })], 'MERCHANT_NOT_CALLED'],
  ['2026-03-10 10:00:00', [callAt('2026-03-10 10:10:00')], 'SECOND_PERIOD_NOT_CALLED_IN_FIRST'],
  ['2026-03-10 10:00:00', [callAt('2026-03-10 11:01:00')], 'SECOND_PERIOD_NOT_CALLED_IN_FIRST'],
  ['2026-03-10 10:00:00', [callAt('2026-03-10 10:10:00'), callAt('2026-03-10 10:45:00')], undefined],
  ['2026-03-10 22:00:00', [callAt('2026-03-10 22:10:00'), callAt('2026-03-11 08:59:00')], undefined],
  ['2026-03-10 22:00:00', [callAt('2026-03-11 09:01:00')], 'SECOND_PERIOD_NOT_CALLED_IN_FIRST'],
  ['2026-03-10 03:00:00', [callAt('2026-03-10 08:30:00')], undefined],
  ['2026-03-10 10:00:00', [callAt('2026-03-10 10:05:00', { duration: 40 })], undefined],
])('bought at %s, called %j: %s', (bought, calls, scene) => {
  expect(refundCheck(order(bought), calls)).toMatchObject(
    scene ? { refundEnable: false, scene } : { refundEnable: true },
  )
})
