import { answerOf, choose, reasonsOf } from './choice'

const reasons = reasonsOf([{ code: 'A', desc: '甲' }, null, { code: 'B' }, { desc: '无码' }, { code: 'C' }])

test('the own words stand below the reasons, and nowhere without any', () => {
  expect(reasons.map(({ code }) => code)).toEqual(['A', 'B', 'C', 'OTHER'])
  expect([reasonsOf([]), reasonsOf(null)]).toEqual([[], []])
})

test.each<[string[], string, string[] | undefined]>([
  [['A'], 'B', ['A', 'B']],
  [['A', 'B', 'OTHER'], 'C', undefined],
  [['A', 'B', 'OTHER'], 'B', ['A', 'OTHER']],
])('of %j, a press on %s leaves %j', (codes, code, chosen) => expect(choose(codes, code)).toEqual(chosen))

test.each<[string[], object]>([
  [['C', 'A'], { cancelReason: ['A', 'C'] }],
  [['OTHER'], { cancelReason: [], cancelOtherReason: '下雨' }],
])('%j is sent as %j', (codes, answer) => expect(answerOf(reasons, codes, '下雨')).toEqual(answer))
