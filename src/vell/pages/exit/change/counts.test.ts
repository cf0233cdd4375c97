import { chosenOf, complaintOf, refusalOf, rowsOf } from './counts'

const notice = { exitDeviceList: [{ count: 5, verifiedCount: 2 }, { count: '1' }, null as never] }
const withCounts = (...counts: (number | null)[]) =>
  rowsOf(notice).map((row, index) => ({ ...row, num: counts[index] ?? null }))

test.each([
  [[5, 1], '退场设备未修改'],
  [[0, 0], '请至少选择一台设备'],
  [[null, null], '请至少选择一台设备'],
  [[5, 0], undefined],
  [[3, 1], undefined],
])('the counts %j are answered by: %s', (counts, complaint) => {
  expect(complaintOf(withCounts(...counts))).toBe(complaint)
})

test.each([
  [0, 1, '有2台设备已验机，不可以再减少了'],
  [0, null, true],
  [0, 2, false],
  [1, 0, false],
  [1, null, false],
  [1, -1, true],
  [1, 0.5, true],
])('row %i refuses %s: %s', (index, num, refusal) => {
  const row = rowsOf(notice)[index]
  expect(row && refusalOf(row, num)).toBe(refusal)
})

test('a type without machines leaves the exit', () => {
  expect(chosenOf(withCounts(5, 0)).map(({ num }) => num)).toEqual([5])
})
