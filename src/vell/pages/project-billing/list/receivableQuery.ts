import type { Id } from '@/services/apis/types'

export type SortKey = 'sortUnpaidAmount' | 'sortOverdueAmount' | 'sortCharging'
/** "0" ascending, "1" descending. */
export type Sort = { key: SortKey; value: '0' | '1' }

type Item = { key: SortKey; label: string }

const items: Item[] = [
  { key: 'sortUnpaidAmount', label: '按待收金额排序' },
  { key: 'sortOverdueAmount', label: '按逾期金额排序' },
  { key: 'sortCharging', label: '按时间排序' },
]

/** The ways to sort. The server has no overdue amounts for excavators. */
export const sortItems = (isExcavator: boolean) =>
  items.filter(({ key }) => !isExcavator || key !== 'sortOverdueAmount')

export const firstSort = (isExcavator: boolean, isLinking: boolean): Sort => ({
  key: isExcavator || isLinking ? 'sortUnpaidAmount' : 'sortOverdueAmount',
  value: '0',
})

export const nextSort = (sort: Sort, key: SortKey): Sort => ({
  key,
  value: sort.key === key && sort.value === '0' ? '1' : '0',
})

type Asked = {
  keyword?: string
  salesBdIds?: Id[]
  sort: Sort
  /** What the user has touched last: a sort clears the others, a filter leaves them out. */
  last: 'nothing' | 'sort' | 'filter'
}

/** What the list asks the server for. */
export function receivableQuery({ keyword, salesBdIds, sort, last }: Asked) {
  const chosen = { [sort.key]: sort.value }
  if (last === 'nothing') return { keyword, sortUnpaidAmount: '', sortOverdueAmount: '', ...chosen }
  const others = { sortUnpaidAmount: null, sortOverdueAmount: null, sortCharging: null }
  return { keyword, salesBdIds, ...(last === 'sort' && others), ...chosen }
}
