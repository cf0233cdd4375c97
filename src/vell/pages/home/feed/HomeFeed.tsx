import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { IconHomeOrbis } from '@/kit/icons/IconHomeOrbis'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { SkeletonCards } from '@/kit/Skeleton'
import { Spinner } from '@/kit/Spinner'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { MessageItem, messageKey } from '@/pages/message'
import { HomeBackdrop } from '../HomeBackdrop'
import type { TabScreenProps } from '../tabs/BottomTabs'
import { MessageItemTask } from './MessageItemTask'
import { PointerHeader } from './PointerHeader'
import { useHomeFeed } from './useHomeFeed'

/** Shown when there are no messages, and after a failed load: the user can ask again. */
const Nothing = ({ refresh }: { refresh: () => void }) => (
  <Card style="mt-0 pv-50 items-center">
    <IconHomeOrbis width={120} height={120} />
    <Text style="text-14 text-3 mt-12 mb-16">Quarlo暂未发回消息</Text>
    <Button size="md" type="secondary" onPress={refresh}>
      刷新
    </Button>
  </Card>
)

const End = ({ hasMore }: { hasMore: boolean }) => (
  <View style="height-48 items-center justify-center">
    {hasMore ? <Spinner width={20} /> : <Text style="text-12 text-3">没有更多了</Text>}
  </View>
)

/** What has happened and what is to be done, under the store's figures. */
export default function HomeFeed({ navigation, homeHeader }: TabScreenProps) {
  const { feed, isRefreshing, refresh, loadMore, remove } = useHomeFeed()

  return (
    <Page>
      {homeHeader ?? (
        <>
          <HomeBackdrop />
          <Header mode="safeArea" dark style="bg-transparent" />
        </>
      )}
      {feed ? (
        <List
          data={feed.records}
          keyExtractor={messageKey}
          renderItem={({ item }) =>
            item.messageType === 'TASK' ? (
              <MessageItemTask data={item} />
            ) : (
              <MessageItem data={item} didHideCallback={() => remove(item)} />
            )
          }
          ListHeaderComponent={
            <PointerHeader card={feed.card} navigation={navigation} hasBell={!homeHeader} />
          }
          ListEmptyComponent={<Nothing refresh={refresh} />}
          ListFooterComponent={
            feed.hasMore || feed.records.length ? <End hasMore={feed.hasMore} /> : undefined
          }
          refreshing={isRefreshing}
          onRefresh={refresh}
          onEndReached={loadMore}
        />
      ) : (
        <>
          <PointerHeader navigation={navigation} hasBell={!homeHeader} />
          <SkeletonCards />
        </>
      )}
    </Page>
  )
}
