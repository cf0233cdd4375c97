import { useRef, useState } from 'react'
import { Apis } from '@/services/apis'
import type { TodoCounts } from '@/services/apis/types'
import { showFailure } from '@/services/overlays'

/** The tabs' numbers; those that are there stay until newer ones have come. */
export function useTodoCounts() {
  const [counts, setCounts] = useState<TodoCounts>({})
  const latest = useRef<object>(null)

  const load = (query: { noticeType: string; keyword: string }) => {
    latest.current = query
    const isLatest = () => latest.current === query
    return Apis.order.enterExitNotice.todoTabStatistics(query).then(
      (reply) => isLatest() && setCounts(reply ?? {}),
      (error: unknown) => isLatest() && showFailure(error),
    )
  }
  return { counts, load }
}
