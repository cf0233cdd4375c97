import dayjs from 'dayjs'

export const dateUtil = {
  /** Now, with the minutes moved up to the next half hour. */
  nowAsHalfHour() {
    const now = dayjs()
    const minute = now.minute()
    if (minute % 30 === 0) return now.toDate()
    return (minute < 30 ? now.minute(30) : now.add(1, 'hour').minute(0)).toDate()
  },
}
