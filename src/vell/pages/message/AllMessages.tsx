import { NotificationHelper } from '@/components/business/session/NotificationHelper'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { Apis } from '@/services/apis'
import type { MessageRecord } from '@/services/apis/types'
import { API_CHANNEL } from '@/services/environments'
import { store } from '@/services/store'
import { messageStore } from '@/services/stores/messageStore'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { NoticeList } from './NoticeList'
import { loadNotices } from './noticePages'
import type { NoticeQuery } from './noticePages'

async function readAll() {
  const answer = Apis.message.readAll({ channel: API_CHANNEL, userId: store.state.userInfo.id })
  // The home still shows the messages as new. It has to load them anew also for whoever goes back before the answer comes.
  timeLockStore.markAllStale()
  await answer
  await messageStore.getMessageUnreadCount()
}

async function load(request: PageRequest<MessageRecord, NoticeQuery>) {
  const [first] = await loadNotices(request)
  // After a failure the messages stay unread until this list is opened again.
  if (first?.status === 'UNREAD') readAll().catch(() => undefined)
}

/** All messages in one list; to see them is to have read them. */
export default function AllMessages() {
  return (
    <Page>
      <Header />
      <NotificationHelper />
      <NoticeList onRequest={load} />
    </Page>
  )
}
