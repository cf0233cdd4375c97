import dayjs from 'dayjs'

type Time = string | null | undefined

const written = (time: Time, format: string) => {
  const moment = dayjs(time ?? null)
  return moment.isValid() ? moment.format(format) : '-'
}

/** Servers send times down to the second. */
export const minuteText = (time: Time) => written(time, 'YYYY-MM-DD HH:mm')
export const dayText = (time: Time) => written(time, 'YYYY-MM-DD')
