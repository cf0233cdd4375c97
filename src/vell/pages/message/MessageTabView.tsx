import type { PageRequest } from '@/kit/usePagedList'
import type { MessageRecord, MessageTabStat } from '@/services/apis/types'
import { NoticeList } from './NoticeList'
import { loadNotices } from './noticePages'

type Props = {
  params?: MessageTabStat
  /** Loads the tabs again, for the one that stands in for them. */
  onRefresh?: () => void
}

/** The messages of one kind. */
export function MessageTabView({ params = {}, onRefresh }: Props) {
  const { messageSubType, messageType } = params

  const load = async (request: PageRequest<MessageRecord>) => {
    if (messageSubType && messageType) await loadNotices(request, { messageSubType, messageType })
    else request.setData([])
  }

  return <NoticeList onRequest={load} onRefresh={onRefresh} />
}
