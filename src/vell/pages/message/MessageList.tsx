import { useEffect } from 'react'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { TabCount } from '@/kit/shared/tabCount'
import { Pill } from '@/kit/Pill'
import { SkeletonCards } from '@/kit/Skeleton'
import { Tabs } from '@/kit/Tabs'
import { Apis } from '@/services/apis'
import type { MessageTabStat } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { Toast } from '@/services/overlays'
import { isLoginEnded } from '@/services/request/failure'
import { MessageTabView } from './MessageTabView'
import { afterReading, messageTabs, unreadText } from './messageTabs'

async function loadStats(): Promise<MessageTabStat[]> {
  try {
    return listOf(await Apis.message.unreadTabList())
  } catch (error) {
    if (!isLoginEnded(error)) Toast.show('获取消息列表失败~!')
    return []
  }
}

/** The message centre: one tab for each kind of message. */
export default function MessageList() {
  const { data: stats = [], setData, phase, refresh } = useRequest(loadStats)
  useEvent('message:read', (message) => setData(afterReading(stats, message)))
  useEffect(() => omega.onEvent('rizad_home_msgcenter_sw'), [])

  return (
    <Page>
      <Header />
      <Tabs
        data={messageTabs(stats)}
        tabBarStyle="bg-transparent border-bottom-0 ph-8 pt-6"
        tabStyle="ph-4"
        renderTab={({ focused, item }) => (
          <Pill isChosen={focused}>{`${item.title}${unreadText(item.append)}`}</Pill>
        )}
        // While the tabs load, grey cards stand here: an empty list would say that there are no messages.
        renderPanel={({ item }) =>
          phase === 'loading' ? (
            <SkeletonCards />
          ) : (
            // The number counts what is unread: the rows stay as they are when one of them was read.
            <TabCount value={undefined}>
              <MessageTabView params={item.stat} onRefresh={item.stat ? undefined : refresh} />
            </TabCount>
          )
        }
      />
    </Page>
  )
}
