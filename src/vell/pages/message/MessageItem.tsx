import { useState } from 'react'
import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { buttonTypeOf } from '@/kit/buttonTypes'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconHomeNotice } from '@/kit/icons/IconHomeNotice'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { MessageRecord } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { useStore } from '@/services/store'
import { messageStore } from '@/services/stores/messageStore'
import { Closable } from './Closable'
import { buttonText, pressButton } from './messageButtons'

type Props = {
  data?: MessageRecord
  /** "ONLY_SHOW" in the message centre, where read messages are pale and none can be closed. */
  type?: 'NORMAL' | 'ONLY_SHOW'
  /** Called once a closed card has gone. */
  didHideCallback?: () => void
}

// A failure to mark a message as read is not shown: the message has opened or closed, and stays unread on the server.
const quietly = (reading: Promise<unknown>) => void reading.catch(() => undefined)

function BannerItem({ bannerUrl, bannerJumpUrl }: MessageRecord) {
  const open = () => bannerJumpUrl && navigate('/webview', { uri: bannerJumpUrl })
  return (
    <Card style="pa-0 overflow-hidden" aria-label="查看活动" onPress={open}>
      <Image source={bannerUrl ?? ''} resizeMode="cover" style={{ aspectRatio: 3 }} />
    </Card>
  )
}

/** A message: a notice opens what it speaks of, a task has buttons for it. */
export function MessageItem({ data = {}, type = 'NORMAL', didHideCallback }: Props) {
  const { readTaskIds } = useStore().state
  const [isTapped, setIsTapped] = useState(false)
  if (data.cardType === 'BANNER') return <BannerItem {...data} />

  const { taskId, status, title, content, createTime } = data
  const isNotice = (data.messageType || 'NOTICE') === 'NOTICE'
  const isInFeed = type === 'NORMAL'
  const isRead = readTaskIds.includes(String(taskId))
  const isOld = !isInFeed && (status === 'READ' || status === 'EXPIRED')
  const buttons = isNotice ? [] : listOf(data.buttons)

  const open = () => {
    setIsTapped(true)
    omega.onEvent('rizad_home_informmsg_ck')
    quietly(messageStore.readMessage(data))
  }
  const close = () => {
    omega.onEvent('rizad_home_informmsgclose_ck')
    quietly(messageStore.readMessageRequest(taskId))
  }

  // Only the text of a read message turns pale: its buttons can still be pressed.
  const isPale = isOld || isRead || isTapped
  const card = (closeButton?: ReactNode) => (
    <Card onPress={isNotice ? open : undefined} style={css(isInFeed && { backgroundColor: '#FFF9F2' })}>
      {isNotice ? null : (
        <View style="row items-center mb-8">
          <View
            style={css('width-6 height-6 rounded-3 mr-6', { backgroundColor: data.tagColor || '#0000FF' })}
          />
          <Text numberOfLines={1} style="text-12 text-2">
            {data.messageSubTypeDesc || '-'}
          </Text>
        </View>
      )}
      <View style={css('row items-center', closeButton ? 'pr-28' : null)}>
        <View style={css(isPale && 'opacity-0.5')}>
          <IconHomeNotice width={20} height={20} />
        </View>
        <Text numberOfLines={1} style={css('flex-1 text-15 ml-8', isPale ? 'text-3' : 'text-500')}>
          {title}
        </Text>
      </View>
      <Text numberOfLines={2} style={css('text-14 mt-6', isPale ? 'text-3' : 'text-2')}>
        {content}
      </Text>
      {isNotice ? <Text style="text-12 text-3 mt-6">{createTime}</Text> : null}
      {buttons.length ? (
        <View style="row justify-end wrap gap-8 mt-12">
          {buttons.map((button, index) => (
            <Button
              key={index}
              size="sm"
              type={button.colorType ? buttonTypeOf(button.colorType) : 'primary'}
              onPress={() => pressButton(button)}
            >
              {buttonText(button)}
            </Button>
          ))}
        </View>
      ) : null}
      {closeButton}
    </Card>
  )

  if (!isNotice || !isInFeed) return card()
  return (
    <Closable onClose={close} onGone={didHideCallback}>
      {card}
    </Closable>
  )
}
