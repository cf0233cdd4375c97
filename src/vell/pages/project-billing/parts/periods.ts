import { timeText } from '@/services/dates'

type Day = string | null | undefined

/** "11-05至11-30" */
export const periodOf = (from: Day, to: Day, { format = 'MM-DD', between = '至' } = {}) =>
  [from, to].map((day) => timeText(day, format)).join(between)
