import type { Call } from '../../endpoints'
import { receivableFor, receivablesOf, type Receivable } from './billing'
import { receivableRecord, totalsOf } from './billRecords'

/** The project that a call is about, and its customer. */
export const receivableIn = (call: Call<'projectId' | 'customerId'>) =>
  receivableFor(call, call.need('projectId'), call.text('customerId'))

/** One row of a list: a project's receivable, or all of one customer's. */
export type Group = { first: Receivable; all: Receivable[] }

const sorts = {
  sortUnpaidAmount: ({ all }: Group) => totalsOf(all).open,
  sortOverdueAmount: ({ all }: Group) => totalsOf(all).late,
  sortCharging: ({ first }: Group) => Number(first.bills[0]?.from.replaceAll('-', '')),
}

type Sort = keyof typeof sorts

/** "0" the least first, "1" the most; who has nothing of it comes last either way. */
function sorted(call: Call<Sort>, groups: Group[]) {
  const name = (Object.keys(sorts) as Sort[]).find((key) => call.text(key))
  if (!name) return groups
  const valueOf = sorts[name]
  const direction = call.text(name) === '1' ? -1 : 1
  return groups
    .map((group) => ({ group, value: valueOf(group) }))
    .sort((one, other) =>
      one.value && other.value
        ? direction * (one.value - other.value)
        : Number(!one.value) - Number(!other.value),
    )
    .map(({ group }) => group)
}

function byCustomer(rows: Receivable[]) {
  const groups = new Map<string, Group>()
  for (const row of rows) {
    const group = groups.get(row.customer.id)
    if (group) group.all.push(row)
    else groups.set(row.customer.id, { first: row, all: [row] })
  }
  return [...groups.values()]
}

/** The receivables that a list asks for. */
export function receivablesAsked(
  call: Call<Sort | 'salesBdIds' | 'merchantSignSubjectId' | 'keyword'>,
  perCustomer = false,
) {
  const staff = call.texts('salesBdIds')
  const subjectId = call.text('merchantSignSubjectId')
  const rows = receivablesOf(call).filter((row) => {
    const { projectName, lessee, merchantSignSubjectId } = receivableRecord(row)
    const names = perCustomer ? [lessee] : [projectName, lessee]
    return (
      names.some((text) => text?.includes(call.text('keyword'))) &&
      (!staff.length || staff.includes(row.customer.salesId)) &&
      (!subjectId || String(merchantSignSubjectId) === subjectId)
    )
  })
  return sorted(call, perCustomer ? byCustomer(rows) : rows.map((row) => ({ first: row, all: [row] })))
}
