import { useRef } from 'react'
import { Button } from '@/kit/Button'
import { Empty } from '@/kit/Empty'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import type { OnRequest } from '@/kit/hooks/usePagedList'
import { Text } from '@/kit/Text'
import type { MessageRecord } from '@/services/apis/types'
import { MessageItem } from './MessageItem'
import { messageKey } from './messageKey'
import type { NoticeQuery } from './noticePages'

type Props = {
  query?: NoticeQuery
  onRequest: OnRequest<MessageRecord, NoticeQuery>
  /** What the refresh button does instead of loading this list, where the list can never have a message. */
  onRefresh?: () => void
}

/** The message centre's messages, as both of its screens show them. */
export function NoticeList({ query = {}, onRequest, onRefresh }: Props) {
  const list = useRef<ListHandle>(null)
  const refresh = () => (onRefresh ? onRefresh() : list.current?.refresh())
  return (
    <List
      ref={list}
      query={query}
      onRequest={onRequest}
      keyExtractor={messageKey}
      ListEmptyComponent={
        // After a failure the list is empty too, so there is always a button to load it again.
        <Empty>
          <Text style="text-2 mb-16">Quarlo暂未发回最新消息～</Text>
          <Button size="md" type="secondary" onPress={refresh}>
            刷新
          </Button>
        </Empty>
      }
      renderItem={({ item }) => <MessageItem data={item} type="ONLY_SHOW" />}
    />
  )
}
