import { Empty } from '@/kit/Empty'
import { List } from '@/kit/List'
import type { OnRequest } from '@/kit/usePagedList'
import { View } from '@/kit/View'
import type { MessageRecord } from '@/services/apis/types'
import { MessageItem } from './MessageItem'
import { messageKey } from './messageKey'

/** The message centre's messages, as both of its screens show them. */
export const NoticeList = ({ onRequest }: { onRequest: OnRequest<MessageRecord> }) => (
  <List
    onRequest={onRequest}
    keyExtractor={messageKey}
    contentContainerStyle="pt-8 pb-24"
    ListEmptyComponent={<Empty>Quarlo暂未发回最新消息～</Empty>}
    renderItem={({ item }) => (
      <View style="ph-12 pb-8">
        <MessageItem data={item} type="ONLY_SHOW" />
      </View>
    )}
  />
)
