import type { Call } from '../../endpoints'
import { clues } from '../../records/clues'
import { customers } from '../../records/customers'
import { opportunities } from '../../records/opportunities'
import { orders } from '../../records/orders'
import { projects } from '../../records/projects'
import { visits } from '../../records/visits'
import type { Collection, Key, Row } from '../../store'
import { businessRecord } from './businessRecord'
import { clueRecord, ownerOf } from './clueRecord'
import { customerRecord } from '../people/customerRecord'
import { orderRow } from '../orders/orderRow'
import { projectRecord } from './projectRecord'
import { visitRecord } from './visitRecord'

/** Something that one of the sales staff has added. */
export type Added = {
  salesId?: Key
  time: string
  /** The added record, as the app gets it. */
  record: () => object
}

const created =
  <R extends Row & { salesId: Key; createTime: string }>(
    records: Collection<R>,
    recordOf: (row: R) => object,
  ) =>
  (call: Call): Added[] =>
    call
      .list(records)
      .map((row) => ({ salesId: row.salesId, time: row.createTime, record: () => recordOf(row) }))

/** What the sales staff of a store add, kind by kind, in the order in which the data board shows it. */
export const salesWork: Record<string, (call: Call) => Added[]> = {
  PROJECT: created(projects, projectRecord),
  CUSTOMER: created(customers, customerRecord),
  VISIT: (call) =>
    call
      .list(visits)
      .filter(({ sent }) => sent.visitType === 'VISIT')
      .map((visit) => ({ salesId: visit.salesId, time: visit.visitTime, record: () => visitRecord(visit) })),
  CLUE: (call) =>
    call.list(clues).map((clue) => ({
      salesId: ownerOf(clue, call.account.merchantId)?.salesId,
      time: clue.createTime,
      record: () => clueRecord(clue, call.account),
    })),
  BUSINESS: created(opportunities, businessRecord),
  ORDER: created(orders, orderRow),
}
