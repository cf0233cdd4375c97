import dayjs from 'dayjs'

type Time = string | number | null | undefined

/** A time as servers send it, written for the user; "-" where there is none. */
export function timeText(time: Time, format: string) {
  const moment = dayjs(time || null)
  return moment.isValid() ? moment.format(format) : '-'
}

export const minuteText = (time: Time) => timeText(time, 'YYYY-MM-DD HH:mm')
export const dayText = (time: Time) => timeText(time, 'YYYY-MM-DD')
