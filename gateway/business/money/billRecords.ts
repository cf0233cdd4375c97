import dayjs from 'dayjs'
import type {
  BillDetail,
  BillRecord,
  BillYear,
  OverdueFigures,
  ProjectBillHeader,
} from '@/services/apis/types'
import { accounts } from '../../records/accounts'
import { knownAs, machines, machineStatuses } from '../../records/machines'
import { merchants } from '../../records/merchants'
import { models } from '../../records/models'
import { opportunities } from '../../records/opportunities'
import { isSigned } from '../../records/orders'
import { today } from '../../time'
import type { Bill, Receivable } from './billing'
import { lesseeOf, lessorOf } from '../orders/orderParties'
import { sumOf, workId, type Charge } from './reckoning'
import { yuan } from './rent'

export const labelOfMonth = (month: string) => `${Number(month.slice(5))}月`

const share = (part: number, whole: number) => (whole ? Math.floor((part * 100) / whole) : 0)

const openOf = ({ total, paid }: Bill) => total - paid

/** Within so many days a sum falls due "soon". */
const soon = 14

/** 2 late, 1 due soon, 0 neither. */
function dangerOf({ total, paid, due, late }: Bill) {
  if (late) return 2
  return paid < total && dayjs(due).diff(today(), 'day') <= soon ? 1 : 0
}

function overdueOf(bills: Bill[]): OverdueFigures {
  const lines = (danger: number, describe: (bill: Bill) => string) =>
    bills
      .filter((bill) => dangerOf(bill) === danger)
      .map((bill) => ({
        overdueDescription: `${bill.month}账单，${describe(bill)}`,
        amount: bill.late || openOf(bill),
      }))
  const late = lines(2, ({ due }) => `已逾期${dayjs(today()).diff(due, 'day')}天`)
  const next = lines(1, ({ due }) => `${due}到期`)
  const shown = (rows: typeof late) =>
    rows.map(({ overdueDescription, amount }) => ({ overdueDescription, overdueAmount: yuan(amount) }))
  return {
    dangerLevel: Math.max(0, ...bills.map(dangerOf)),
    overdueAmount: yuan(sumOf(late)),
    overdueDetail: shown(late),
    deadlineOverdueAmount: yuan(sumOf(next)),
    upcomingOverdueDetail: shown(next),
  }
}

/** Settled months are confirmed, and so is what was paid already. */
const confirmedOf = ({ isEstimate, paid, total }: Bill) => (isEstimate ? paid : total)

export const confirmedRate = (bills: Bill[]) =>
  share(
    bills.reduce((sum, bill) => sum + confirmedOf(bill), 0),
    bills.reduce((sum, { total }) => sum + total, 0),
  )

/** Fees by whether their contract has come back. */
export function contractFees(charges: Charge[]) {
  const open = sumOf(charges.filter(({ order }) => order.isContractOut))
  return { contractSignedAmount: yuan(sumOf(charges) - open), contractUnsignedAmount: yuan(open) }
}

export const chargesOf = (receivables: Receivable[]) => receivables.flatMap(({ charges }) => charges)

/** Who owes, and to whom. */
function partiesOf({ project, customer, orders }: Receivable) {
  const order = orders.find(isSigned) ?? orders[0]
  const lessee = order && lesseeOf(order)
  const isCompany = lessee?.nature === 'ENTERPRISE'
  return {
    customerNature: lessee?.nature ?? 'PERSONAL',
    customerName: lessee?.name ?? customer.name,
    customerSignerName: customer.name,
    customerBDName: accounts.find(customer.salesId)?.name,
    lessee: isCompany ? `${lessee.name}-${customer.name}` : customer.name,
    lessor: order ? lessorOf(order).name : merchants.get(project.merchantId).name,
    merchantSignSubjectId: order && opportunities.get(order.opportunityId).terms.sign?.storeSignSubjectId,
  }
}

export function totalsOf(receivables: Receivable[]) {
  const sum = (name: 'total' | 'paid' | 'open' | 'stock' | 'reduced') =>
    receivables.reduce((all, row) => all + row[name], 0)
  return {
    total: sum('total'),
    paid: sum('paid'),
    open: sum('open'),
    stock: sum('stock'),
    reduced: sum('reduced'),
    late: receivables.flatMap(({ bills }) => bills).reduce((all, { late }) => all + late, 0),
  }
}

/** A project's receivable, or with the figures of all that a customer has. */
export function receivableRecord(receivable: Receivable, all = [receivable]): ProjectBillHeader {
  const { project, customer } = receivable
  const { total, paid, open, stock, reduced } = totalsOf(all)
  const bills = all.flatMap((row) => row.bills)
  return {
    projectId: project.id,
    customerId: customer.id,
    merchantId: project.merchantId,
    bizCode: `GC${project.id}`,
    projectName: project.name,
    ...partiesOf(receivable),
    totalAmount: yuan(total),
    amountPaid: yuan(paid),
    unWriteOffAmount: yuan(open),
    unpaidAmount: yuan(open),
    amount2Pay: yuan(open),
    projectBalance: yuan(stock),
    ...(reduced && { totalReductionAmount: yuan(reduced) }),
    feeConfirmationRate: confirmedRate(bills),
    ...overdueOf(bills),
    ...contractFees(chargesOf(all)),
  }
}

const billRecord = (bill: Bill): BillRecord => ({
  id: bill.id,
  billMonth: labelOfMonth(bill.month),
  billStartDate: bill.from,
  billEndDate: bill.to,
  billStatus: bill.isEstimate ? 'CREATED' : 'CONFIRMED',
  amount2Pay: yuan(openOf(bill)),
  totalFee: yuan(bill.total),
  billPaidAmount: yuan(bill.paid),
  feeConfirmationRate: confirmedRate([bill]),
  ...overdueOf([bill]),
})

/** Rows by the year of their month, the newest first. */
export function byYear<Row extends { month: string }>(rows: Row[]) {
  const years = [...new Set(rows.map(({ month }) => month.slice(0, 4)))].sort().reverse()
  return years.map((year) => ({ year, rows: rows.filter(({ month }) => month.startsWith(year)).reverse() }))
}

export const billYears = ({ bills }: Receivable): BillYear[] =>
  byYear(bills).map(({ year, rows }) => ({
    billYear: year,
    amount2Pay: yuan(rows.reduce((sum, bill) => sum + openOf(bill), 0)),
    billList: rows.map(billRecord),
  }))

const statusOf = ({ machineId, order }: Charge) => {
  const { orderId, status } = machines.get(machineId)
  return orderId === order.id ? machineStatuses[status].desc : '已退场'
}

export function billDetail({ receivable, bill }: { receivable: Receivable; bill: Bill }): BillDetail {
  const rents = bill.charges.filter(({ kind }) => kind === 'rent')
  const others = bill.charges.filter(({ kind }) => kind !== 'rent')
  const modelOf = ({ machineId }: Charge) => machines.get(machineId).modelId
  return {
    id: bill.id,
    projectName: receivable.project.name,
    billStartDate: bill.from,
    billEndDate: bill.to,
    billAmount: yuan(bill.total),
    billNeedPayAmount: yuan(openOf(bill)),
    billDeviceAggregation: [...new Set(rents.map(modelOf))].map((modelId) => {
      const own = rents.filter((charge) => modelOf(charge) === modelId)
      return {
        deviceName: models.get(modelId).name,
        num: own.length,
        totalAmount: yuan(sumOf(own)),
        billBaseDeviceList: own.map((charge) => ({
          billBaseDeviceId: workId(charge),
          deviceInstanceCode: knownAs(machines.get(charge.machineId)),
          deviceStatusDesc: statusOf(charge),
        })),
      }
    }),
    adjustFeeItems: [...new Set(others.map(({ name }) => name))].map((name) => ({
      name,
      amount: yuan(sumOf(others.filter((charge) => charge.name === name))),
    })),
    totalOtherAdjustAmount: yuan(sumOf(others)),
  }
}
