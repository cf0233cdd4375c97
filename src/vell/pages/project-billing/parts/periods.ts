import dayjs from 'dayjs'

type Day = string | null | undefined

const written = (day: Day, format: string) => (day && dayjs(day).isValid() ? dayjs(day).format(format) : '-')

/** "11-05至11-30" */
export const periodOf = (from: Day, to: Day, { format = 'MM-DD', between = '至' } = {}) =>
  [from, to].map((day) => written(day, format)).join(between)
