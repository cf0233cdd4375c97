import { Collection } from '../store'

/** A request to close a merchant's account. */
export type Closure = { id: string; merchantId: string; applyTime: string; state: 'PENDING' | 'WITHDRAWN' }

export const closures = new Collection<Closure>(13001, () => [])

export const openClosure = (merchantId?: string) =>
  closures.all().find((row) => row.merchantId === merchantId && row.state === 'PENDING')
