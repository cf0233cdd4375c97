import dayjs from 'dayjs'
import { formatTime } from '@/services/dates'

type Time = string | null | undefined

/** Whole minutes between two times as the server tells them: the phone's own clock may be wrong. */
function minutesBetween(from: Time, to: Time) {
  const minutes = dayjs(to ?? null).diff(dayjs(from ?? null), 'minute')
  return Number.isNaN(minutes) ? undefined : minutes
}

const HOUR = 60
const DAY = 24 * HOUR

export function sincePublished(issuedTime: Time, serverTime: Time) {
  const minutes = minutesBetween(issuedTime, serverTime)
  if (minutes === undefined) return undefined
  if (minutes < HOUR) return `距客户发布需求已${minutes}分钟`
  if (minutes < DAY) return `距客户发布需求已${Math.floor(minutes / HOUR)}小时`
  return `距客户发布需求已超过${Math.floor(minutes / DAY)}天`
}

export function sinceMissedCall(callTime: Time, serverTime: Time) {
  const minutes = minutesBetween(callTime, serverTime) ?? 0
  if (minutes < 1) return '刚刚有来电未接，请尽快回拨'
  const passed =
    minutes < HOUR
      ? `${minutes}分钟`
      : minutes < DAY
        ? `${Math.floor(minutes / HOUR)}小时`
        : `${Math.floor(minutes / DAY)}天`
  return `${passed}前来电未接，请尽快回拨`
}

/** "MM-DD HH:mm", nothing for a time that is missing. */
export const shortTime = (time: Time) => formatTime(time, 'MM-DD HH:mm')

const twoDigits = (count: number) => String(count).padStart(2, '0')

/** Minutes and seconds; whole hours don't show. */
export const countdown = (milliseconds: number) => {
  const seconds = Math.floor(milliseconds / 1000)
  return `${twoDigits(Math.floor(seconds / 60) % 60)}:${twoDigits(seconds % 60)}`
}
