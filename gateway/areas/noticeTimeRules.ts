import dayjs, { type Dayjs } from 'dayjs'
import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { memberOf } from '../memberOf'
import { EXCAVATOR_MERCHANT } from '../records/merchants'
import { orders } from '../records/orders'
import { TIME } from '../time'

/** The lorries need this long to get ready. */
const HOURS_AHEAD = 2

/** Leaves users time to fill in the form after they have chosen the earliest time. */
const MINUTES_TO_SEND = 10

/** The first full or half hour that leaves enough time. */
function earliest(asked = dayjs()): Dayjs {
  const time = asked.add(HOURS_AHEAD, 'hour').startOf('minute')
  return time.add((30 - (time.minute() % 30)) % 30, 'minute')
}

/** The same in the words of the rules that the app shows. */
const rows = [
  {
    dateStr: '当天',
    timeSlotStr: `${24 - HOURS_AHEAD}:00前`,
    timeRangeStr: `提交${HOURS_AHEAD}小时后;当天24:00前`,
  },
  { dateStr: '次日及以后', timeSlotStr: '不限', timeRangeStr: '00:00-12:00;12:00-24:00' },
]
const rules = { ENTER_NOTICE: rows, EXIT_NOTICE: rows }

on(Apis.performance.enter.limitationRules, (call) => memberOf(rules, call.need('noticeTicketType')) ?? [])

/** Excavators come and leave whenever it is agreed. */
on(Apis.common.merchantRule, (call) => {
  const { merchantId } = call.record(orders, 'orderId', '订单不存在')
  return { noticeTicketLimitationRules: merchantId === EXCAVATOR_MERCHANT ? null : rules }
})

on(Apis.performance.enter.checkNoticeTimeRule, (call) => {
  call.need('ticketType')
  const first = earliest()
  if (call.need('checkRuleType') === 'GET_CAN_START_TIME') {
    return { operable: true, extendParams: { canStartTime: first.format(TIME) } }
  }
  if (!dayjs(call.need('preSiteTime')).isBefore(earliest(dayjs().subtract(MINUTES_TO_SEND, 'minute'))))
    return { operable: true }
  const time = first.format('MM月DD日 HH:mm')
  return { operable: false, noOperableMsg: `当前最早可预约 ${time}，请调整时间后再提交`, msgSymbols: [time] }
})
