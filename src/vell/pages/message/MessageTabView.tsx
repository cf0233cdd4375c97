import type { PageRequest } from '@/kit/hooks/usePagedList'
import type { MessageRecord, MessageTabStat } from '@/services/apis/types'
import { NoticeList } from './NoticeList'
import { loadNotices } from './noticePages'
import type { NoticeQuery } from './noticePages'

type Props = {
  params?: MessageTabStat
  /** Loads all tabs again. Given to the one tab that is shown when there are no others. */
  onRefresh?: () => void
}

async function loadOneKind(request: PageRequest<MessageRecord, NoticeQuery>) {
  if (request.query.messageSubType && request.query.messageType) await loadNotices(request)
  else request.setData([])
}

/** The messages of one kind. */
export function MessageTabView({ params = {}, onRefresh }: Props) {
  const { messageSubType, messageType } = params

  return <NoticeList query={{ messageSubType, messageType }} onRequest={loadOneKind} onRefresh={onRefresh} />
}
