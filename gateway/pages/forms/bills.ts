import { billFor, daysOf, receivablesOf, sumOf, workId, yuan, type Charge } from '../../billing'
import { chargesOf } from '../../billRecords'
import { machines } from '../../seed/machines'
import type { PageForm } from '../pageForm'

function wordsOf(charge: Charge) {
  const { from, to, amount, rate } = charge
  if (!rate) return `${from} ${yuan(amount)} 元`
  const dayRate = yuan(rate.price / rate.days)
  const price = rate.days === 1 ? '' : `（月租金 ${yuan(rate.price)} 元 ÷ ${rate.days}）`
  return `${from} 至 ${to}，日租金 ${dayRate} 元${price} × ${daysOf(charge)} 天 = ${yuan(amount)} 元`
}

/** How a machine's sum comes about, from its day rate on. */
function rowsOf(charges: Charge[]): [string, string][] {
  const [first] = charges
  if (!first) return [['设备', '该账期没有费用']]
  return [
    ['设备', machines.get(first.machineId).selfNo],
    ...charges.map((charge): [string, string] => [charge.name, wordsOf(charge)]),
    ['合计', `${yuan(sumOf(charges))} 元`],
  ]
}

export const billForms: PageForm[] = [
  {
    title: '设备账单明细',
    paths: ['/league/bill/device-detail/customer/'],
    about(visit) {
      const [billId = '', work] = visit.path.split('/').slice(-2)
      return rowsOf(billFor(visit, billId).bill.charges.filter((charge) => workId(charge) === work))
    },
  },
  {
    title: '设备账单',
    paths: ['/v2/pages/bill/device'],
    about(visit) {
      const [work, start, end] = [visit.param('bizId'), visit.param('startDate'), visit.param('endDate')]
      return rowsOf(
        chargesOf(receivablesOf(visit)).filter(
          (charge) =>
            workId(charge) === work && (!start || charge.from >= start) && (!end || charge.to <= end),
        ),
      )
    },
  },
]
