import type { ReceivableRecord } from '@/services/apis/types'

/** A project may be billed to two customers. */
export const keyOf = ({ projectId, customerId }: ReceivableRecord) => `${projectId}&${customerId}`

export const isIn = (list: ReceivableRecord[], record: ReceivableRecord) =>
  list.some((row) => keyOf(row) === keyOf(record))

export const without = (list: ReceivableRecord[], record: ReceivableRecord) =>
  list.filter((row) => keyOf(row) !== keyOf(record))

export const toggled = (list: ReceivableRecord[], record: ReceivableRecord) =>
  isIn(list, record) ? without(list, record) : [...list, record]
