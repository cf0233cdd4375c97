import dayjs, { type Dayjs } from 'dayjs'
import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { TIME } from '../time'

/** The lorries need this long to get ready. */
const HOURS_AHEAD = 2

/** The first full or half hour that leaves enough time. */
function earliest(): Dayjs {
  const time = dayjs().add(HOURS_AHEAD, 'hour').startOf('minute')
  return time.add((30 - (time.minute() % 30)) % 30, 'minute')
}

on(Apis.performance.enter.checkNoticeTimeRule, (call) => {
  call.need('ticketType')
  const first = earliest()
  if (call.need('checkRuleType') === 'GET_CAN_START_TIME') {
    return { operable: true, extendParams: { canStartTime: first.format(TIME) } }
  }
  if (!dayjs(call.need('preSiteTime')).isBefore(first)) return { operable: true }
  const time = first.format('MM月DD日 HH:mm')
  return { operable: false, noOperableMsg: `当前最早可预约 ${time}，请调整时间后再提交`, msgSymbols: [time] }
})
