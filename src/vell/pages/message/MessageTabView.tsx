import type { PageRequest } from '@/kit/usePagedList'
import type { MessageRecord, MessageTabStat } from '@/services/apis/types'
import { NoticeList } from './NoticeList'
import { loadNotices } from './noticePages'

/** The messages of one kind. */
export function MessageTabView({ params = {} }: { params?: MessageTabStat }) {
  const { messageSubType, messageType } = params

  const load = async (request: PageRequest<MessageRecord>) => {
    if (messageSubType && messageType) await loadNotices(request, { messageSubType, messageType })
    else request.setData([])
  }

  return <NoticeList onRequest={load} />
}
