import dayjs, { type ConfigType } from 'dayjs'

type Time = string | number | null | undefined

const [DAY, MINUTE] = ['YYYY-MM-DD', 'YYYY-MM-DD HH:mm']

/** A time as servers send it: a date, or milliseconds, which may come as a text. No valid moment where there is none. */
export const momentOf = (time: ConfigType) =>
  dayjs((/^\d{13}$/.test(String(time)) ? Number(time) : time) || null)

/** A server's time in another format; undefined where there is none. */
export function formatTime(time: Time, format: string) {
  const moment = momentOf(time)
  return moment.isValid() ? moment.format(format) : undefined
}

export const dayOf = (time: Time) => formatTime(time, DAY)
export const todayText = () => dayjs().format(DAY)

/** A server's time for the user to read: "-" where there is none. */
export const timeText = (time: Time, format: string) => formatTime(time, format) ?? '-'
export const minuteText = (time: Time) => timeText(time, MINUTE)
export const dayText = (time: Time) => timeText(time, DAY)

export const date = {
  formatToMinite: (moment?: ConfigType) => dayjs(moment).format(MINUTE),
}

export const dateUtil = {
  /** Now, with the minutes moved up to the next half hour. */
  nowAsHalfHour() {
    const now = dayjs()
    return now.add((60 - now.minute()) % 30, 'minute').toDate()
  },
}
