import dayjs from 'dayjs'
import { todayText } from '@/services/dates'

/**
 * A day from today on. The wheel offers no other, but a copied record, an old draft or a form that stayed open over night
 * may hold one.
 */
export const fromToday = {
  type: 'pickerDateTime' as const,
  mode: 'date' as const,
  format: 'YYYY-MM-DD',
  afterDate: todayText,
  rules: [(day: string | null) => !dayjs(day).isBefore(dayjs(), 'day') || '请选择今天或之后的日期'],
}
