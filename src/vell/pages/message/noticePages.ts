import type { PageRequest } from '@/kit/hooks/usePagedList'
import { Apis } from '@/services/apis'
import type { MessageRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

export type NoticeQuery = { messageSubType?: string | null; messageType?: string | null }

/** Loads a page of messages into a list; a failure leaves the list empty. Yields the page's records. */
export async function loadNotices({
  page,
  query,
  setData,
  setAllData,
  setHasMore,
}: PageRequest<MessageRecord, NoticeQuery>) {
  try {
    const reply = await Apis.message.noticeList({ page, size: 10, ...query })
    const records = listOf(reply?.records)
    setHasMore(reply?.last === false)
    setData(records)
    return records
  } catch {
    setHasMore(false)
    setAllData([])
    return []
  }
}
