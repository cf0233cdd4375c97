import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import { ownerOf } from '../clueRecord'
import { on, type Call } from '../endpoints'
import { memberOf } from '../memberOf'
import { accounts, isSeller } from '../seed/accounts'
import { roles } from '../seed/authorities'
import { clues } from '../seed/clues'
import { customers } from '../seed/customers'
import { opportunities } from '../seed/opportunities'
import { projects } from '../seed/projects'
import { visits } from '../seed/visits'
import { daysAgo, now } from '../time'

type Added = { salesId?: string; time: string }

const created = ({ salesId, createTime: time }: { salesId: string; createTime: string }): Added => ({
  salesId,
  time,
})

const kinds: Record<string, (call: Call) => Added[]> = {
  VISIT: (call) =>
    call
      .list(visits)
      .filter(({ sent }) => sent.visitType === 'VISIT')
      .map(({ salesId, visitTime: time }) => ({ salesId, time })),
  CUSTOMER: (call) => call.list(customers).map(created),
  PROJECT: (call) => call.list(projects).map(created),
  CLUE: (call) =>
    call.list(clues).map((clue) => ({
      salesId: ownerOf(clue, call.account.merchantId)?.salesId,
      time: clue.createTime,
    })),
  BUSINESS: (call) => call.list(opportunities).map(created),
}

/** From the first moment to the last. */
const periods: Record<string, () => [string, string]> = {
  YESTERDAY: () => [daysAgo(1, 0), daysAgo(0, 0)],
  THIS_WEEK: () => [daysAgo((dayjs().day() + 6) % 7, 0), now()],
  THIS_MONTH: () => [daysAgo(dayjs().date() - 1, 0), now()],
}

on(Apis.rank.list, (call) => {
  const added = memberOf(kinds, call.text('rankListType'))?.(call) ?? []
  const [from, to] = memberOf(periods, call.text('timeRange'))?.() ?? ['', '']
  const counted = added.filter(({ time }) => time >= from && time < to)
  return call
    .list(accounts)
    .filter(isSeller)
    .map(({ id, name, role }) => ({
      roleName: roles[role].label,
      salesBdName: name,
      salesBdId: id,
      count: counted.filter(({ salesId }) => salesId === id).length,
    }))
    .sort((one, other) => other.count - one.count)
})
