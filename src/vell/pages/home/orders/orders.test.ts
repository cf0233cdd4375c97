import type { CarrierOrder } from '@/services/apis/types'
import { carrierActions } from './carrierActions'
import { leaseText } from './leaseText'

const all = () => true

it.each<[string, CarrierOrder, string[]]>([
  ['waits', { expressOrderStatus: 'PENDING' }, ['前往派车']],
  ['waits again', { expressOrderStatus: 'PENDING', enableRedispatch: true }, ['修改派车信息', '前往派车']],
  [
    'has its vehicles',
    { expressOrderStatus: 'PROCESSING', enableRedispatch: true },
    ['修改派车信息', '查看详情'],
  ],
  ['is at the site', { expressOrderStatus: 'ONE_ARRIVE_UNLOADING' }, ['查看详情']],
  ['was cancelled', { expressOrderStatus: 'CANCEL' }, []],
])('a carrier order that %s offers its own steps', (_state, order, expected) => {
  expect(carrierActions(order, all).map(({ text }) => text)).toEqual(expected)
  expect(carrierActions(order, () => undefined)).toEqual([])
})

it.each([
  [{ status: 'IN_SERVICE', leaseBeginTime: '2026-03-01 08:00:00' }, '2026-03-01 08:00起租'],
  [{ status: 'IN_SERVICE' }, '-起租'],
  [{ status: 'EXITED', leaseBeginTime: '2026-03-01 08:00:00' }, '2026-03-01 08:00~-'],
  [{ status: 'EXITED', leaseBeginTime: null, leaseEndTime: 'soon' }, '-~-'],
])('a lease with a missing end still tells what is known: %j', (ticket, text) => {
  expect(leaseText(ticket)).toBe(text)
})
