import dayjs from 'dayjs'
import type { Id } from '@/services/apis/types'

const presets = [
  { label: '今日', value: 'THIS_DAY', before: '昨日' },
  { label: '本周', value: 'THIS_WEEK', before: '上周' },
  { label: '本月', value: 'THIS_MONTH', before: '上月' },
]

export const CUSTOM = 'CUSTOMIZE'

export type SalesQuery = {
  timeRange: string
  startDate?: string
  endDate?: string
  /** The two days as the period's button names them. */
  formatDataDuration?: string
  salesBdIds?: Id[]
}

const monthAndDay = (day: string) => dayjs(day).format('MM/DD')

/** A period that the user has set by its first and its last day. */
export const customPeriod = (startDate: string, endDate: string): SalesQuery => ({
  timeRange: CUSTOM,
  startDate,
  endDate,
  formatDataDuration: `${monthAndDay(startDate)}-${monthAndDay(endDate)}`,
})

export const periodsFor = ({ formatDataDuration = '自定义' }: SalesQuery) => [
  ...presets,
  { label: formatDataDuration, value: CUSTOM },
]

/** The name of the period that the figures are compared with, if it has one. */
export const periodBefore = ({ timeRange }: SalesQuery) =>
  presets.find(({ value }) => value === timeRange)?.before
