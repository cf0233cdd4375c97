import type { Id } from '@/services/apis/types'
import { Collection } from '../store'

/** What somebody has signed on a web page: a contract, or machines taken back into the warehouse. */
export type Signing = {
  id: string
  kind: 'contract' | 'warehousing'
  /** The order or the notice. */
  objectId: string
  signer: string
  remark: string
  photos: string[]
  time: string
}

export const signings = new Collection<Signing>(62001, () => [])

export const signingOf = (kind: Signing['kind'], objectId: Id) =>
  signings.filter((row) => row.kind === kind && row.objectId === String(objectId)).at(-1)
