import { Empty } from '@/kit/Empty'
import { List } from '@/kit/List'
import type { OnRequest } from '@/kit/usePagedList'
import { View } from '@/kit/View'
import type { MessageRecord } from '@/services/apis/types'
import { MessageItem } from './MessageItem'

const keyOf = ({ id, taskId }: MessageRecord, index: number) => String(id ?? taskId ?? index)

/** The message centre's messages, as both of its screens show them. */
export const NoticeList = ({ onRequest }: { onRequest: OnRequest<MessageRecord> }) => (
  <List
    onRequest={onRequest}
    keyExtractor={keyOf}
    contentContainerStyle="pt-8 pb-24"
    ListEmptyComponent={<Empty>Quarlo暂未发回最新消息～</Empty>}
    renderItem={({ item }) => (
      <View style="ph-12 pb-8">
        <MessageItem data={item} type="ONLY_SHOW" />
      </View>
    )}
  />
)
