import { noticeKinds } from './noticeKinds'
import type { NoticeKind } from './noticeKinds'

/** At which of its steps an excavator merchant's notice stands, from 0; past the last one when all are done. */
export function stepOf(processCode: number | null | undefined) {
  const step = Number(processCode) / 10
  return step === 1 || step === 2 || step === 3 || step === 4 ? step : undefined
}

export const stepsOf = (kind: NoticeKind) => noticeKinds[kind].steps
