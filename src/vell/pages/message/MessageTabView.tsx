import type { PageRequest } from '@/kit/hooks/usePagedList'
import type { MessageRecord, MessageTabStat } from '@/services/apis/types'
import { NoticeList } from './NoticeList'
import { loadNotices } from './noticePages'
import type { NoticeQuery } from './noticePages'

type Props = {
  params?: MessageTabStat
  /** Loads the tabs again, for the one that stands in for them. */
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
