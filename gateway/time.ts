import dayjs from 'dayjs'

// The platform's days begin and end as its users' do, wherever it runs.
process.env.TZ = 'Asia/Shanghai'

/** Times travel as the server writes them. */
export const TIME = 'YYYY-MM-DD HH:mm:ss'
export const DAY = 'YYYY-MM-DD'

export const now = () => dayjs().format(TIME)
/** A time as people read it, for replies that the app shows as they come. */
export const minuteOf = (time: string) => time.slice(0, 16)

export const today = () => dayjs().format(DAY)

/** A time in the past; seeded records keep their age, whenever the gateway starts. */
export const daysAgo = (days: number, hour = 9, minute = 0) =>
  dayjs().startOf('day').subtract(days, 'day').hour(hour).minute(minute).format(TIME)

export const inDays = (days: number, hour = 9, minute = 0) => daysAgo(-days, hour, minute)

/** A moment ago that is never still to come, at whatever hour the gateway starts. */
export const minutesAgo = (minutes: number) => dayjs().subtract(minutes, 'minute').format(TIME)

export function durationText(from?: string, to?: string) {
  const minutes = dayjs(to).diff(from, 'minute')
  return minutes < 60 ? `${minutes}分钟` : `${Math.floor(minutes / 60)}小时${minutes % 60}分钟`
}
