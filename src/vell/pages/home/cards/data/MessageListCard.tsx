import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { MessageRecord } from '@/services/apis/types'
import { push } from '@/services/context'
import { isRecord } from '@/services/isRecord'
import { openTarget } from '@/services/openTarget'
import { recordIn } from '@/services/recordIn'
import type { CardProps } from '../cardView'
import { Carousel } from '../parts/Carousel'
import { plant, useViewPoint } from '../plant'

function messagesIn(businessParams: unknown) {
  const list = recordIn(businessParams).message_list
  return Array.isArray(list) ? list.filter((row): row is MessageRecord => isRecord(row)) : []
}

/** What has happened lately, one line after the other. */
export function MessageListCard({ businessParams, cardId, style }: CardProps) {
  const messages = messagesIn(businessParams)
  useViewPoint(messages.length > 0 && `new_home_${cardId}_sw`)
  if (!messages.length) return null

  const openAll = () => {
    plant('new_home_message_more_ck', 'click-static')
    void push('/message/list')
  }
  const open = (message: MessageRecord) => {
    plant('new_home_message_ck', 'click-static', message)
    void openTarget(message.navigate)
  }
  const pages = messages.map((message, index) => (
    <Touchable
      key={`${message.id ?? ''} ${index}`}
      throttleTime={300}
      style="flex-1 row items-center gap-8"
      onPress={() => open(message)}
    >
      <Text numberOfLines={1} style={css('text-13 text-500 max-width-50%')}>
        {message.title}
      </Text>
      <Text numberOfLines={1} style="flex-1 text-13 text-2">
        {message.content}
      </Text>
    </Touchable>
  ))
  return (
    <Card style={css('pb-4', style)}>
      <View style="row items-center justify-between">
        <Text role="heading" style="text-16 text-500">
          最近消息
        </Text>
        <Button type="flat" aria-label="全部消息" hitSlop={16} onPress={openAll}>
          <Chevron />
        </Button>
      </View>
      <Carousel key={pages.length} vertical height={40} pages={pages} />
    </Card>
  )
}
