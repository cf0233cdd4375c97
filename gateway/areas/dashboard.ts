import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import type { PageResult, SalesStatistics } from '@/services/apis/types'
import type { Endpoint } from '@/services/request/endpoint'
import { salesWork, type Added } from '../business/sales/salesWork'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { now, TIME } from '../time'

type Period = [from: dayjs.Dayjs, to: dayjs.Dayjs]

/** The period that was asked for and the one before it, each up to its last moment. */
function periodsOf(call: Call<'endDate' | 'startDate' | 'timeRange'>): [Period, Period] {
  const today = dayjs().startOf('day')
  const monday = today.subtract((today.day() + 6) % 7, 'day')
  const month = today.startOf('month')
  const range = call.text('timeRange')
  if (range === 'THIS_DAY') return lasting(today, today.add(1, 'day'), today.subtract(1, 'day'))
  if (range === 'THIS_WEEK') return lasting(monday, monday.add(7, 'day'), monday.subtract(7, 'day'))
  if (range === 'THIS_MONTH') return lasting(month, month.add(1, 'month'), month.subtract(1, 'month'))
  const first = dayjs(call.need('startDate'))
  const end = dayjs(call.need('endDate')).add(1, 'day')
  if (!(first < end)) throw new Refusal(400, '请选择正确的时间范围')
  return lasting(first, end, first.subtract(end.diff(first, 'day'), 'day'))
}

const lasting = (from: dayjs.Dayjs, to: dayjs.Dayjs, before: dayjs.Dayjs): [Period, Period] => [
  [from, to],
  [before, from],
]

function addedIn(call: Call<'salesBdIds'>, added: Added[], [from, to]: Period) {
  const staff = call.texts('salesBdIds')
  const [first, end] = [from.format(TIME), to.format(TIME)]
  return added.filter(
    ({ salesId, time }) => time >= first && time < end && (!staff.length || staff.includes(salesId ?? '')),
  )
}

on(Apis.dashboard.sales.stat, (call): SalesStatistics => {
  const [period, before] = periodsOf(call)
  return {
    currentTime: now(),
    statistics: Object.entries(salesWork).map(([type, listOf]) => {
      const added = listOf(call)
      return {
        type,
        requestStatus: 'SUCCESS',
        currentValue: addedIn(call, added, period).length,
        compareValue: addedIn(call, added, before).length,
      }
    }),
  }
})

const { projectPage, customerPage, visitPage, cluePage, businessPage, orderPage } = Apis.dashboard.sales

const lists: Record<string, Endpoint<PageResult<object>>> = {
  PROJECT: projectPage,
  CUSTOMER: customerPage,
  VISIT: visitPage,
  CLUE: cluePage,
  BUSINESS: businessPage,
  ORDER: orderPage,
}

for (const [type, endpoint] of Object.entries(lists)) {
  on(endpoint, (call) => {
    const added = addedIn(call, salesWork[type]?.(call) ?? [], periodsOf(call)[0])
    const rows = call.page(added.sort((one, other) => other.time.localeCompare(one.time)))
    return { ...rows, records: rows.records.map(({ record }) => record()) }
  })
}
