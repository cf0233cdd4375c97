import { remarkOf, ruleQuery } from '@/components/business/notice/timeRules'
import type { NoticeTicket, OperationCheck } from '@/services/apis/types'
import { changeOf, checkedTimes, complaintOf } from './times'
import type { Times } from './times'

const entry: NoticeTicket = { estimatedEnterTime: '2026-05-01 08:00:00' }
const exit: NoticeTicket = {
  noticeType: 'EXIT_NOTICE',
  releaseTime: '2026-06-01 18:00:00',
  estimatedExitTime: '2026-06-02 08:00:00',
}

test.each<[NoticeTicket, Times, string | undefined, object]>([
  [
    entry,
    { enterSiteTime: '2026-05-01 08:00' },
    '进场时间未修改',
    { enterSiteTime: '2026-05-01 08:00:00', command: '1' },
  ],
  [
    entry,
    { enterSiteTime: '2026-05-01 08:30' },
    undefined,
    { enterSiteTime: '2026-05-01 08:30:00', command: '1' },
  ],
  [
    exit,
    { releaseTime: '2026-06-01 18:00', exitSiteTime: '2026-06-02 08:00' },
    '退场时间未修改',
    { releaseTime: '2026-06-01 18:00:00', exitSiteTime: '2026-06-02 08:00:00', command: '3' },
  ],
  [
    exit,
    { releaseTime: '2026-06-01 18:00', exitSiteTime: '2026-06-02 09:00' },
    undefined,
    { releaseTime: '2026-06-01 18:00:00', exitSiteTime: '2026-06-02 09:00:00', command: '3' },
  ],
])('%j with %j: %s', (notice, times, complaint, change) => {
  expect(complaintOf(notice, times)).toBe(complaint)
  expect(changeOf(notice, times)).toEqual(change)
})

test.each<[Times, [string | null, string | null]]>([
  [{ enterSiteTime: '2026-05-01 08:00' }, ['2026-05-01 08:00:00', null]],
  [{ releaseTime: '2026-05-01 08:00' }, [null, '2026-05-01 08:00:00']],
  [{ exitSiteTime: '2026-05-01 09:00' }, [null, '2026-05-01 09:00:00']],
])('the server hears of %j as %j', (times, [enterSiteTime, exitSiteTime]) =>
  expect(checkedTimes(times)).toEqual({ enterSiteTime, exitSiteTime }),
)

test.each<[OperationCheck | null, string | undefined]>([
  [{ operable: true, operableMsg: '重新计费', noOperableMsg: '太早' }, '重新计费'],
  [{ operable: false, operableMsg: '重新计费', noOperableMsg: '太早' }, '太早'],
  [{ operable: true, operableMsg: '' }, undefined],
  [null, undefined],
])('the answer %j says %s', (reply, remark) => expect(remarkOf(reply)).toBe(remark))

test('the rules are asked about the site by whichever name its position has', () => {
  const places = [
    { lat: 1, lng: 2 },
    { lat: 1, lng: 2, latitude: 3, longitude: 4 },
  ]
  const asked = places.map((projectAddress) => ruleQuery({ projectAddress }).deliveryAddress)
  expect(asked).toMatchObject([
    { latitude: 1, longitude: 2 },
    { latitude: 3, longitude: 4 },
  ])
})
