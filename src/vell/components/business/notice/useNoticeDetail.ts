import { useEffect } from 'react'
import { useRequest } from '@/kit/hooks/useRequest'
import type { HeldId } from '@/services/apis/types'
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
  const request = useRequest(
    async (query: { noticeId: HeldId }) => {
      const notice = await load(query)
      if (!notice || !Object.keys(notice).length) throw new Error() // an empty reply says nothing: what is shown stays
      return notice
    },
    { query: { noticeId }, manual: !noticeId, reloadOn: ['change:records'] },
  )
  useNoticeSignals(request.renew)
  useEffect(() => omega.onEvent(tracking), [tracking])
  return request
}
