import dayjs from 'dayjs'
import type { ConfigType } from 'dayjs'
import 'dayjs/locale/zh-cn'
import relativeTime from 'dayjs/plugin/relativeTime'
import { momentOf } from '@/services/dates'

dayjs.extend(relativeTime)

/** How long ago a position was taken. Clocks that run ahead count as now. */
export function formatLocateTime(time?: ConfigType) {
  const moment = momentOf(time)
  if (!moment.isValid()) return undefined
  return dayjs().diff(moment, 'second') < 60 ? '1 分钟内' : moment.locale('zh-cn').fromNow()
}
