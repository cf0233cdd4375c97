import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import { salesWork } from '../business/sales/salesWork'
import { on } from '../endpoints'
import { memberOf } from '../memberOf'
import { accounts, mayHaveCustomers } from '../records/accounts'
import { roles } from '../records/authorities'
import { daysAgo, inDays } from '../time'

/** From the first moment to the last. */
const periods: Record<string, () => [string, string]> = {
  YESTERDAY: () => [daysAgo(1, 0), daysAgo(0, 0)],
  THIS_WEEK: () => [daysAgo((dayjs().day() + 6) % 7, 0), inDays(1, 0)],
  THIS_MONTH: () => [daysAgo(dayjs().date() - 1, 0), inDays(1, 0)],
}

on(Apis.rank.list, (call) => {
  const added = memberOf(salesWork, call.text('rankListType'))?.(call) ?? []
  const [from, to] = memberOf(periods, call.text('timeRange'))?.() ?? ['', '']
  const counted = added.filter(({ time }) => time >= from && time < to)
  return call
    .list(accounts)
    .filter(mayHaveCustomers)
    .map(({ id, name, role }) => ({
      roleName: roles[role].label,
      salesBdName: name,
      salesBdId: id,
      count: counted.filter(({ salesId }) => salesId === id).length,
    }))
    .sort((one, other) => other.count - one.count)
})
