import { useEffect } from 'react'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { SkeletonCards } from '@/kit/Skeleton'
import { Tabs } from '@/kit/Tabs'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { MessageTabStat } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { Toast } from '@/services/overlays'
import { MessageTabView } from './MessageTabView'
import { afterReading, messageTabs, unreadText } from './messageTabs'

async function loadStats(): Promise<MessageTabStat[]> {
  try {
    return listOf(await Apis.message.unreadTabList())
  } catch {
    Toast.show('获取消息列表失败~!')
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
      <Header title="消息通知" />
      <Tabs
        data={messageTabs(stats)}
        tabBarStyle="bg-transparent border-bottom-0 ph-8"
        tabStyle="width-auto ph-4"
        screenOptions={{ tabBarScrollEnabled: true, tabBarIndicatorStyle: { display: 'none' } }}
        renderTab={({ focused, item }) => (
          <View style={css('height-30 rounded-15 ph-14 justify-center', focused ? 'bg-primary' : 'bg-white')}>
            <Text numberOfLines={1} style={css('text-13', focused ? 'text-white text-500' : 'text-2')}>
              {item.title}
              {unreadText(item.append)}
            </Text>
          </View>
        )}
        // Nobody is told that there are no messages before it is known.
        renderPanel={({ item }) =>
          phase === 'loading' ? (
            <SkeletonCards />
          ) : (
            <MessageTabView params={item.stat} onRefresh={item.stat ? undefined : refresh} />
          )
        }
      />
    </Page>
  )
}
