import type { BusinessScopeEntry, Id, SecondCategoryEntry, ServiceCategory } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

/** A category of the second level with the one above it. */
export type Category = { first: ServiceCategory; second: ServiceCategory }

/** All categories of the second level, in the tree's order. */
export const categoriesOf = (tree?: readonly ServiceCategory[] | null): Category[] =>
  listOf(tree).flatMap((first) => listOf(first.subNode).map((second) => ({ first, second })))

export const findCategory = (categories: readonly Category[], id?: Id | null) =>
  categories.find(({ second }) => isSameId(second.id, id))

export const findEntry = (entries: readonly SecondCategoryEntry[], id?: Id | null) =>
  entries.find(({ secondCategoryId }) => isSameId(secondCategoryId, id))

export const entriesOf = (scopes?: readonly BusinessScopeEntry[] | null) =>
  listOf(scopes).flatMap(({ secondCategoryInfoList }) => listOf(secondCategoryInfoList))

/**
 * The shop's categories after a choice, grouped in the order in which they were chosen. Photos and models come from
 * the first of `earlier` that knows the category.
 */
export function scopesOf(
  chosen: readonly Category[],
  ...earlier: (readonly SecondCategoryEntry[])[]
): BusinessScopeEntry[] {
  const groups = new Map<
    string,
    { firstCategoryId?: Id | null; secondCategoryInfoList: SecondCategoryEntry[] }
  >()
  for (const { first, second } of chosen) {
    const key = String(first.id)
    const group = groups.get(key) ?? { firstCategoryId: first.id, secondCategoryInfoList: [] }
    const known = earlier.map((entries) => findEntry(entries, second.id)).find(Boolean)
    group.secondCategoryInfoList.push({ ...known, secondCategoryId: second.id })
    groups.set(key, group)
  }
  return [...groups.values()]
}

/** The scopes with the models that `changed` carries. */
export const withModels = (scopes: readonly BusinessScopeEntry[], changed: SecondCategoryEntry) =>
  scopes.map((scope) => ({
    ...scope,
    secondCategoryInfoList: listOf(scope.secondCategoryInfoList).map((entry) =>
      isSameId(entry.secondCategoryId, changed.secondCategoryId)
        ? { ...entry, modelRangeList: changed.modelRangeList }
        : entry,
    ),
  }))
