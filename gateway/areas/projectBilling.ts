import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { projectBills, type ProjectBill } from '../seed/projectBills'

/** Money travels as a text with two decimals. */
const sum = (bills: ProjectBill[], part: (bill: ProjectBill) => number) =>
  bills.reduce((total, bill) => total + part(bill), 0).toFixed(2)

on(Apis.projectBilling.homeStatistics, (call) => {
  const bills = call.list(projectBills)
  return {
    projectNum: bills.length,
    totalAmount: sum(bills, ({ total }) => total),
    totalAmount2Pay: sum(bills, ({ total, paid }) => total - paid),
    overdueAmount: sum(bills, ({ overdue }) => overdue),
    contractSignedAmount: sum(bills, ({ signed }) => signed),
    contractUnsignedAmount: sum(bills, ({ total, signed }) => total - signed),
  }
})

on(Apis.projectBilling.collectionCount, (call) => ({
  count: call.list(projectBills).filter(({ prepayment }) => prepayment > 0).length,
}))
