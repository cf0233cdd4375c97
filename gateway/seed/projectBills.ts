import { Collection } from '../store'
import { projects } from './projects'

/** What a site costs its customer so far, in yuan. */
export type ProjectBill = {
  id: string
  merchantId: string
  projectId: string
  total: number
  paid: number
  overdue: number
  /** The part whose contract has come back signed. */
  signed: number
  /** Money asked for in advance that the sales staff still have to collect. */
  prepayment: number
}

export const projectBills = new Collection<ProjectBill>(13001, (random) =>
  projects.all().map(({ id, merchantId }) => {
    const total = random.int(8, 400) * 1000 + random.int(0, 99) / 100
    const paid = random.chance(0.3) ? total : Math.round(total * random.next() * 0.8)
    const open = total - paid
    return {
      merchantId,
      projectId: id,
      total,
      paid,
      overdue: random.chance(0.25) ? Math.round(open * random.next()) : 0,
      signed: random.chance(0.6) ? total : Math.round(total / 2),
      prepayment: open > 0 && random.chance(0.2) ? Math.round(open / 3) : 0,
    }
  }),
)
