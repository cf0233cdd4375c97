import { Apis } from '@/services/apis'
import type { CustomerHistory } from '@/services/apis/types'
import { receivablesOf } from '../business/money/billing'
import { totalsOf } from '../business/money/billRecords'
import { yuan } from '../business/money/rent'
import { on } from '../endpoints'
import { accounts } from '../records/accounts'
import { customers, type Customer } from '../records/customers'
import { orders } from '../records/orders'
import { projects } from '../records/projects'
import { visits } from '../records/visits'

const dayOf = (time: string) => time.slice(0, 10)

/** Who has looked after the customer, today's first. */
function owningPeriods({ formerSales = [], salesId, createTime }: Customer) {
  const owners = [...formerSales, { salesId, until: '至今' }]
  return owners
    .map((owner, index) => ({
      salesBdName: accounts.get(owner.salesId).name,
      timePeriod: `${dayOf(owners[index - 1]?.until ?? createTime)} ~ ${dayOf(owner.until)}`,
    }))
    .reverse()
}

on(Apis.customer.getHistory, (call): CustomerHistory => {
  const customer = call.record(customers)
  const isHis = ({ customerId }: { customerId?: string }) => customerId === customer.id
  const own = call.list(orders).filter(isHis)
  const sites = call.list(projects).filter(isHis)
  const bills = receivablesOf(call, own)
  const events = [
    { title: '创建客户', time: customer.createTime },
    ...sites.map(({ name, createTime }) => ({ title: `新增工程 ${name}`, time: createTime })),
    ...own.map(({ createTime }) => ({ title: '创建订单', time: createTime })),
    ...call
      .list(visits)
      .filter(isHis)
      .map(({ sent, visitTime }) => ({ title: `跑动 ${sent.purposes?.[0]?.name ?? ''}`, time: visitTime })),
  ]
  return {
    orderNum: own.length,
    gmv: own.length ? yuan(totalsOf(bills).total) : null,
    bdOwningPeriods: owningPeriods(customer),
    timeNodes: events.sort((one, other) => other.time.localeCompare(one.time)),
  }
})
