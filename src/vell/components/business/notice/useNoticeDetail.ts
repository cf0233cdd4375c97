import { useEffect, useEffectEvent, useRef } from 'react'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import type { HeldId, Sparse } from '@/services/apis/types'
import { hasNewsSince } from '@/services/news'
import { omega } from '@/services/omega'
import type { Shown } from '@/services/routes'
import { useStateNews } from '../screen/useStateNews'
import { useNoticeSignals } from './useNoticeSignals'

type Options = Shown & {
  noticeId: HeldId
  /** What the analytics call the screen. */
  tracking: string
}

/** The notice that a detail screen shows, true after every change that is made anywhere. */
export function useNoticeDetail<Notice extends Sparse<{ noticeStatus: string; processDesc: string }>>(
  load: (query: { noticeId: HeldId }) => Promise<Notice | null | undefined>,
  { noticeId, tracking, shown }: Options,
) {
  const askedAt = useRef(0)
  const request = useRequest(
    async (query: { noticeId: HeldId }) => {
      askedAt.current = Date.now()
      const notice = await load(query)
      if (!notice || !Object.keys(notice).length) throw new Error() // an empty reply says nothing: what is shown stays
      return notice
    },
    { query: { noticeId }, manual: !noticeId },
  )
  const state = request.data?.noticeStatus ?? request.data?.processDesc
  useStateNews(state, shown)
  useNoticeSignals(() => noticeId && request.refresh())
  // A step that was opened from here may have come too late.
  useFocus(() => {
    if (askedAt.current && hasNewsSince(askedAt.current)) void request.refresh()
  })
  // A list above it may lead back here, and know more by then.
  const followRow = useEffectEvent(() => {
    if (state && shown && shown !== state) void request.refresh()
  })
  useEffect(() => followRow(), [shown])
  useEffect(() => omega.onEvent(tracking), [tracking])
  return request
}
