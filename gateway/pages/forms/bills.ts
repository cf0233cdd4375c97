import { billFor, receivablesOf } from '../../business/money/billing'
import { chargesOf, receivableRecord } from '../../business/money/billRecords'
import { comingTo, isOver, leasesOf, type Lease } from '../../business/notices/leases'
import { isInspected } from '../../business/notices/noticeRecord'
import { sumOf, workId, type Charge } from '../../business/money/reckoning'
import { yuan } from '../../business/money/rent'
import { knownAs, machines, machineStatuses } from '../../records/machines'
import { classes } from '../../records/models'
import type { Notice } from '../../records/notices'
import { orders } from '../../records/orders'
import type { PageForm } from '../pageForm'
import { moneyOf } from './payments'

function wordsOf({ from, to, amount, rent }: Charge) {
  if (!rent) return `${from} ${yuan(amount)} 元`
  const { days, still, rate } = rent
  const dayRate = `日租金 ${yuan(rate.price / rate.days)} 元`
  const price = rate.days === 1 ? '' : `（月租金 ${yuan(rate.price)} 元 ÷ ${rate.days}）`
  const isCapped = Math.abs((days * rate.price) / rate.days - amount) > 1
  const most = isCapped ? `，累计以月租金 ${yuan(rate.most)} 元/30日为限` : ''
  const pause = still ? `（报停 ${still} 天不计）` : ''
  return `${from} 至 ${to}，${dayRate}${price} × ${days} 天${pause}${most} = ${yuan(amount)} 元`
}

/** How a machine's sum comes about, from its day rate on. */
function rowsOf(charges: Charge[]): [string, string][] {
  const [first] = charges
  if (!first) return [['设备', '该账期没有费用']]
  return [
    ['设备', knownAs(machines.get(first.machineId))],
    ...charges.map((charge): [string, string] => [charge.name, wordsOf(charge)]),
    ['合计', `${yuan(sumOf(charges))} 元`],
  ]
}

/** What is on its way to a site, or waits there for the customer's signature. */
function rowsOfEntry(entry: Notice): [string, string][] {
  const { lines, machineIds, time } = entry
  const plan = `预计 ${time.slice(0, 10)} 进场`
  if (!machineIds.length) {
    return lines.map(({ spuId, num }) => [classes.get(spuId).name, `${num}台待调度，${plan}`])
  }
  return machineIds.map((id) => {
    const machine = machines.get(id)
    return [
      knownAs(machine),
      isInspected(entry, id) ? '已到场，待客户确认' : `${machineStatuses[machine.status].desc}，${plan}`,
    ]
  })
}

function rowOfLease(lease: Lease): [string, string] {
  const { machineId, begin, end } = lease
  const state = end && isOver(lease) ? `${end.slice(0, 10)} 退场` : '在租'
  return [knownAs(machines.get(machineId)), `${begin.slice(0, 10)} 进场，${state}`]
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
  {
    title: '客户账单',
    paths: ['/v2/pages/bill/list'],
    about(visit) {
      const rows = receivablesOf(visit).flatMap((receivable) => {
        const { projectName, lessee } = receivableRecord(receivable)
        const isWanted = [projectName, lessee].some((name) => name?.includes(visit.param('defaultKeyword')))
        return isWanted ? receivable.bills.map((bill) => ({ projectName, bill })).reverse() : []
      })
      if (!rows.length) return [['账单', '暂无账单']]
      return rows.map(({ projectName, bill: { month, total, paid } }) => [
        `${month} ${projectName}`,
        `总费用 ${yuan(total)} 元，待核销 ${yuan(total - paid)} 元`,
      ])
    },
  },
  {
    title: '进退场清单',
    paths: ['/league/enter-list'],
    about(visit) {
      const order = visit.find(orders, visit.param('orderId'))
      const rows = order ? [...comingTo(order).flatMap(rowsOfEntry), ...leasesOf(order).map(rowOfLease)] : []
      return rows.length ? rows : [['设备', '暂无设备进场']]
    },
  },
  {
    title: '订单支付详情',
    paths: ['/v2/pages/bill/order'],
    about: (visit) => moneyOf(visit.find(orders, visit.param('orderId'))),
  },
]
