import { firstSort, nextSort, receivableQuery } from './receivableQuery'
import type { SortKey } from './receivableQuery'

test.each([
  [false, false, { keyword: '', sortUnpaidAmount: '', sortOverdueAmount: '0' }],
  [false, true, { keyword: '', sortUnpaidAmount: '0', sortOverdueAmount: '' }],
  [true, false, { keyword: '', sortUnpaidAmount: '0', sortOverdueAmount: '' }],
])('excavators %s, linking %s: first asks for %j', (isExcavator, isLinking, expected) => {
  const sort = firstSort(isExcavator, isLinking)
  expect(receivableQuery({ keyword: '', sort, last: 'nothing' })).toEqual(expected)
})

test('a sort turns at each tap, and stays through a search', () => {
  const taps: SortKey[] = ['sortCharging', 'sortCharging', 'sortCharging', 'sortUnpaidAmount']
  let sort = firstSort(false, false)
  const sorts = taps.map((key) => (sort = nextSort(sort, key)))
  expect(sorts.map(({ value }) => value)).toEqual(['0', '1', '0', '0'])
  expect(receivableQuery({ keyword: '厂房', sort, last: 'sort' })).toEqual({
    ...{ keyword: '厂房', salesBdIds: undefined },
    ...{ sortUnpaidAmount: '0', sortOverdueAmount: null, sortCharging: null },
  })
  expect(receivableQuery({ keyword: '', salesBdIds: [5], sort, last: 'filter' })).toEqual({
    ...{ keyword: '', salesBdIds: [5], sortUnpaidAmount: '0' },
  })
})
