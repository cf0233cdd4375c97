import dayjs from 'dayjs'
import { Modal } from '@/kit/overlays/Modal'

const format = 'YYYY-MM-DD'

/** Asks for the first day, then for the last one; tells nothing unless both are given. */
export function askForPeriod(onAnswer: (startDate: string, endDate: string) => void) {
  const today = dayjs()
  const days = { mode: 'date', format, beforeDate: today } as const
  void Modal.pickDateTime({
    ...days,
    title: '开始日期',
    afterDate: today.subtract(2, 'month'),
    onConfirm: (startDate) =>
      void Modal.pickDateTime({
        ...days,
        title: `${dayjs(startDate).format('YYYY/MM/DD')}-结束日期`,
        afterDate: startDate,
        onConfirm: (endDate) => onAnswer(startDate, endDate),
      }),
  })
}
