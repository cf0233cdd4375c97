// What excavators cost, by month and by machine.
import { Apis } from '@/services/apis'
import type { FeeStatisticsItem } from '@/services/apis/types'
import { receivablesOf, type Receivable } from '../business/money/billing'
import {
  byYear,
  chargesOf,
  confirmedRate,
  contractFees,
  labelOfMonth,
  receivableRecord,
} from '../business/money/billRecords'
import { on, type Call } from '../endpoints'
import { sumOf, workId, type Charge } from '../business/money/reckoning'
import { yuan } from '../business/money/rent'
import { receivableIn, receivablesAsked, type Group } from '../business/money/receivables'
import { customers } from '../records/customers'
import { knownAs, machines } from '../records/machines'
import { models } from '../records/models'

const perCustomer = (call: Call<'statisticsType'>) => call.text('statisticsType') === '2'

/** A customer's fees belong to no single project. */
const customerRecord = ({ first, all }: Group) => ({
  ...receivableRecord(first, all),
  projectId: null,
  projectName: null,
  bizCode: null,
})

on(Apis.projectBilling.projectPageExc, (call) =>
  call.page(
    receivablesAsked(call, perCustomer(call)).map((group) =>
      perCustomer(call) ? customerRecord(group) : receivableRecord(group.first),
    ),
  ),
)

/** One project, or all that a customer has. */
function askedFor(call: Call<'customerId' | 'projectId'>): Receivable[] {
  if (call.text('projectId')) return [receivableIn(call)]
  const { id } = call.record(customers, 'customerId', '承租方不存在')
  return receivablesOf(call).filter(({ customer }) => customer.id === id)
}

on(Apis.projectBilling.statisticsDetail, (call) => {
  const all = askedFor(call)
  const [first] = all
  if (!first) {
    const { id, name } = call.record(customers, 'customerId', '承租方不存在')
    return { customerId: id, customerName: name, totalAmount: yuan(0) }
  }
  return call.text('projectId') ? receivableRecord(first) : customerRecord({ first, all })
})

/** The charges meant: those of one machine where its work is named, and of some days where these are. */
function chargesAsked(call: Call<'bizId' | 'endDate' | 'startDate' | 'customerId' | 'projectId'>) {
  const [work, start, end] = [call.text('bizId'), call.text('startDate'), call.text('endDate')]
  return chargesOf(askedFor(call)).filter(
    (charge) =>
      (!work || workId(charge) === work) && (!start || charge.from >= start) && (!end || charge.to <= end),
  )
}

const sourceOf = (call: Call<'customerId' | 'projectId'>) => {
  const [first] = askedFor(call)
  if (!first) return {}
  const { customerId, merchantId, merchantSignSubjectId } = receivableRecord(first)
  return { customerId, merchantId, merchantSignSubjectId }
}

function feesOf(charges: Charge[]): FeeStatisticsItem {
  const days = charges.flatMap(({ from, to }) => [from, to]).sort()
  const sum = (kind: Charge['kind']) => yuan(sumOf(charges.filter((charge) => charge.kind === kind)))
  return {
    startDate: days[0],
    endDate: days.at(-1),
    totalAmount: yuan(sumOf(charges)),
    totalRentAmount: sum('rent'),
    totalFreightAmount: sum('freight'),
    totalOtherFeeAmount: sum('other'),
    totalOtherAdjustAmount: sum('adjustment'),
    ...contractFees(charges),
  }
}

on(Apis.projectBilling.statisticsMonthly, (call) => {
  const charges = chargesAsked(call)
  const bills = askedFor(call).flatMap((row) => row.bills)
  const months = [...new Set(charges.map(({ from }) => from.slice(0, 7)))].sort()
  const rows = months.map((month) => ({
    month,
    charges: charges.filter(({ from }) => from.startsWith(month)),
    bills: bills.filter((bill) => bill.month === month),
  }))
  const [work, orderId] = [call.text('bizId'), call.text('orderId')]
  return {
    ...sourceOf(call),
    items: byYear(rows).map((year) => ({
      year: year.year,
      totalAmount: yuan(sumOf(year.rows.flatMap((row) => row.charges))),
      items: year.rows.map((row) => ({
        month: labelOfMonth(row.month),
        confirmedRate: confirmedRate(row.bills),
        ...feesOf(row.charges),
        ...(work && { bizId: work, orderId }),
      })),
    })),
  }
})

on(Apis.projectBilling.statisticsDevice, (call) => {
  const charges = chargesAsked(call)
  return {
    ...sourceOf(call),
    items: [...new Set(charges.map(workId))].map((work) => {
      const own = charges.filter((charge) => workId(charge) === work)
      const machine = machines.find(own[0]?.machineId)
      return {
        bizId: work,
        orderId: own[0]?.order.id,
        deviceCode: machine && knownAs(machine),
        machineType: machine && models.get(machine.modelId).machineType,
        ...feesOf(own),
      }
    }),
  }
})
