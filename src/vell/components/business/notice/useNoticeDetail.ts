import { useEffect } from 'react'
import { useRequest } from '@/kit/hooks/useRequest'
import type { HeldId } from '@/services/apis/types'
import { filled } from '@/services/filled'
import { omega } from '@/services/omega'
import { useNoticeSignals } from './useNoticeSignals'

type Options = {
  noticeId: HeldId
  /** What the analytics call the screen. */
  tracking: string
}

/** The notice that a detail screen shows, true after every change that is made anywhere. */
export function useNoticeDetail<Notice extends object>(
  load: (query: { noticeId: HeldId }) => Promise<Notice | null | undefined>,
  { noticeId, tracking }: Options,
) {
  const request = useRequest((query: { noticeId: HeldId }) => filled(load(query)), {
    query: { noticeId },
    manual: !noticeId,
    reloadOn: ['change:records'],
  })
  useNoticeSignals(request.renew)
  useEffect(() => omega.onEvent(tracking), [tracking])
  return request
}
