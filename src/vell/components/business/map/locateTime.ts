import dayjs from 'dayjs'
import type { ConfigType } from 'dayjs'
import 'dayjs/locale/zh-cn'
import relativeTime from 'dayjs/plugin/relativeTime'

dayjs.extend(relativeTime)

/** How long ago a position was taken. Clocks that run ahead count as now. */
export function formatLocateTime(time?: ConfigType) {
  if (!time || !dayjs(time).isValid()) return undefined
  return dayjs().diff(time, 'second') < 60 ? '1 分钟内' : dayjs(time).locale('zh-cn').fromNow()
}
