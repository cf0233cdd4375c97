import type { HeldId, Id, Sparse } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'

/** The records on offer, and the chosen one also when it is offered no more: its bare id would stand there. */
export const withChosen = <Option extends Sparse<{ id: Id; name: string }>>(
  options: Option[],
  id: HeldId,
  name: string | null | undefined,
) =>
  !id || options.some((option) => isSameId(option.id, id)) ? options : [...options, { id, name } as Option]
