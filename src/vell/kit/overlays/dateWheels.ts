import dayjs from 'dayjs'
import type { ConfigType, Dayjs } from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import { momentOf } from '@/services/dates'

dayjs.extend(customParseFormat)

export type DateUnit = 'year' | 'month' | 'date' | 'hour' | 'minute'

/** "Today" is a function, asked each time that the wheels show: a form may stay open overnight. */
type Limit = ConfigType | (() => ConfigType)

export type DateLimits = {
  /** The earliest moment that can be chosen. */
  afterDate?: Limit
  /** The latest one. */
  beforeDate?: Limit
  /** Minutes go in steps of this: 30 offers the hour and the half hour. */
  minuteInterval?: number
}

export type Limits = { earliest: Dayjs; latest: Dayjs; step: number }

const wheels: { unit: DateUnit; within?: 'year' | 'month' | 'day' | 'hour'; sign: string; label: string }[] =
  [
    { unit: 'year', sign: 'Y', label: '年' },
    { unit: 'month', within: 'year', sign: 'M', label: '月' },
    { unit: 'date', within: 'month', sign: 'D', label: '日' },
    { unit: 'hour', within: 'day', sign: 'H', label: '时' },
    { unit: 'minute', within: 'hour', sign: 'm', label: '分' },
  ]
const signs = { date: 'YMD', time: 'Hm' }

/** The wheels for a format: what it doesn't show cannot be chosen. */
export const wheelsFor = (format: string, mode?: 'date' | 'time') =>
  wheels.filter(({ sign }) => format.includes(sign) && (!mode || signs[mode].includes(sign)))

/** Reads a date, a text in `format` or any other date text; nothing when it is none. */
export function readDate(date: ConfigType, format: string): Dayjs | undefined {
  if (date == null || date === '') return undefined
  const inFormat = typeof date === 'string' ? dayjs(date, format, true) : undefined
  const read = inFormat?.isValid() ? inFormat : momentOf(date)
  return read.isValid() ? read : undefined
}

const stepUp = (date: Dayjs, step: number) => {
  const over = date.minute() % step
  return over === 0 ? date : date.startOf('minute').add(step - over, 'minute')
}

export function limitsOf({ afterDate, beforeDate, minuteInterval = 1 }: DateLimits, format: string): Limits {
  const read = (limit: Limit) => readDate(typeof limit === 'function' ? limit() : limit, format)
  const earliest = (read(afterDate) ?? dayjs('1900-01-01')).startOf('minute')
  const latest = read(beforeDate) ?? dayjs('2100-12-31T23:59')
  return {
    earliest: stepUp(earliest, minuteInterval),
    latest: latest.subtract(latest.minute() % minuteInterval, 'minute'),
    step: minuteInterval,
  }
}

/** The nearest moment that the wheels can show. */
export function fit(date: Dayjs, { earliest, latest, step }: Limits) {
  const fitting = stepUp(date, step)
  if (fitting.isBefore(earliest)) return earliest
  return fitting.isAfter(latest) ? latest : fitting
}

/** What a wheel offers while the others stand at `date`. */
export function choicesOf(unit: DateUnit, date: Dayjs, { earliest, latest, step }: Limits) {
  const within = wheels.find((wheel) => wheel.unit === unit)?.within
  const isAt = (limit: Dayjs) => !within || date.isSame(limit, within)
  const lowest = unit === 'date' ? 1 : 0
  const highest = { year: 2100, month: 11, date: date.daysInMonth(), hour: 23, minute: 59 }[unit]
  const from = isAt(earliest) ? earliest.get(unit) : lowest
  const to = isAt(latest) ? latest.get(unit) : highest
  const choices = Array.from({ length: Math.max(0, to - from + 1) }, (_, index) => from + index)
  return unit === 'minute' ? choices.filter((minute) => minute % step === 0) : choices
}

/** The moment after one wheel was turned; a day that the new month lacks becomes its last one. */
export const turn = (date: Dayjs, unit: DateUnit, value: number, limits: Limits) =>
  fit(date.set(unit, value).startOf('minute'), limits)

/** Where the wheels stand at first: as near to `defaultDate`, or to now, as they can. */
export const startOf = (defaultDate: ConfigType, format: string, limits: Limits) =>
  fit(readDate(defaultDate, format) ?? dayjs(), limits)
