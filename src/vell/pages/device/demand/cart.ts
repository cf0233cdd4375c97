import type { DemandLine, Id, SpuNode } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'

/** The lines that a demand is put together of. */
export type Cart = Record<string, DemandLine>

/** A type of machine with its category; nothing once it is no longer offered. */
export function findType(tree: SpuNode[] | null | undefined, spuId: Id | null | undefined) {
  for (const category of listOf(tree).flatMap((group) => listOf(group.subNode))) {
    const type = listOf(category.subNode).find(({ id }) => isSameId(id, spuId))
    if (type) return { category, type }
  }
}

/** The line's type of machine, with all its models. A type no longer on offer is rebuilt from the line. */
export function typeOf(tree: SpuNode[] | null | undefined, line: DemandLine): SpuNode {
  const { spuId, spuName, spuMapping } = line
  const models = spuMapping?.allMappings ?? spuMapping?.mappings
  return (
    findType(tree, spuId)?.type ?? {
      id: spuId,
      name: spuName,
      subNode: listOf(models).map(({ spuMappingId: id, spuMappingName: name }) => ({
        id,
        name,
      })),
    }
  )
}

export const totalOf = (lines: DemandLine[]) => lines.reduce((sum, { num }) => sum + numberOf(num), 0)

export function without(cart: Cart, key: string): Cart {
  const { [key]: _, ...rest } = cart
  return rest
}

/** The lines to hand back to the form that asked: those with at least one machine. */
export const wanted = (cart: Cart): Cart =>
  Object.fromEntries(Object.entries(cart).filter(([, { num }]) => numberOf(num) > 0))

/** Takes in what the line's form sent: there is one line for each type of machine. */
export function withLine(cart: Cart, line: DemandLine, tree: SpuNode[] | null | undefined): Cart {
  const key = String(line.spuId)
  if (!numberOf(line.num)) return without(cart, key)
  const category = findType(tree, line.spuId)?.category
  const categoryFields = { categoryId: category?.id, categoryName: category?.name }
  return { ...cart, [key]: { ...categoryFields, ...cart[key], ...line } }
}

/** What an excavator's form answers: a new line comes without an index. */
export type TermsAnswer = { index?: string | number | null; value: DemandLine }

/** Takes in a line with its terms. Equal terms are one line; `index` is the key under which an edited one stood. */
export function withTerms(cart: Cart, { index, value }: TermsAnswer): Cart {
  const key = JSON.stringify(value)
  const isNew = index == null
  const equal = cart[key]
  if (isNew && equal) return { ...cart, [key]: { ...equal, num: numberOf(equal.num) + 1 } }
  const hasMoved = !isNew && String(index) !== key
  return { ...(hasMoved ? without(cart, String(index)) : cart), [key]: value }
}
