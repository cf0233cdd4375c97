/** Ids arrive as texts or numbers and may exceed 2^53: keep them as they came, compare them as texts. */
export type Id = string | number

/** One page of a list; asked for with `page` (from 1) and `size`. */
export type PageResult<T> = {
  records?: T[] | null
  last?: boolean | null
  totalElements?: number | null
}

/** A row of a server dictionary; trees carry `children`. */
export type DictItem = {
  code?: Id | null
  name?: string | null
  selectFlag?: boolean | null
  children?: DictItem[] | null
}
