import type { ExcavatorDevice } from '@/services/apis/types'
import { leaseDayOf } from './leaseDay'
import { submitTextOf } from './signFields'
import { waysToConfirm } from './waysToConfirm'

const begun = { leaseBeginTime: '2026-03-02 09:00:00' }
const releaseTime = '2026-05-01 18:00:00'

test.each<[string, boolean, ExcavatorDevice, string, string]>([
  ['an entry begins with its lease', true, { ...begun, checkTime: '2026-03-01' }, '2026-03-02', '2020-01-01'],
  [
    'an entry without lease counts from its inspection',
    true,
    { checkTime: '2026-03-01' },
    '2026-03-01',
    '2020-01-01',
  ],
  ['an entry without both', true, {}, '-', '2020-01-01'],
  [
    'an exit ends with its lease',
    false,
    { ...begun, leaseEndTime: '2026-04-30' },
    '2026-04-30',
    '2026-03-02',
  ],
  ['an exit without end ends with the notice', false, {}, '2026-05-01', '2020-01-01'],
])('%s', (_, isEntry, deviceFmsInfo, text, earliest) => {
  expect(leaseDayOf({ deviceFmsInfo }, { isEntry, releaseTime })).toMatchObject({ text, earliest })
})

test.each([
  ['a person with his card', { identityType: 2, hasIdentity: true }, ['share', 'upload']],
  ['a person without', { identityType: 2 }, ['editCustomer', 'upload']],
  ['a company', { identityType: 1, hasIdentity: true }, ['upload']],
  ['nobody that is known', null, ['upload']],
])('%s can confirm in these ways', (_, partyBSignatory, actions) => {
  const open = waysToConfirm({ partyBSignatory }).filter(({ disabled }) => !disabled)
  expect(open.map(({ action }) => action)).toEqual(actions)
})

test.each([
  [{ confirmType: 1, confirmWay: 0 }, '发送'],
  [{ confirmType: 1, confirmWay: 1 }, '分享'],
  [{ confirmType: 1 }, '确认保存'],
  [{ confirmType: 2, confirmWay: 1 }, '确认保存'],
])('the button for %j says %s', (values, text) => expect(submitTextOf(values)).toBe(text))
