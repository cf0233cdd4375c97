import { LinearGradient } from 'expo-linear-gradient'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { buttonText, isPrimary, pressButton } from '@/pages/message'
import type { MessageButton, MessageRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

type Look = { ground: readonly [string, string]; dot: string }

const site: Look = { ground: ['#FFF1C2', '#FFFFFF'], dot: '#FFC302' }
const looks: Record<string, Look | undefined> = {
  OTHER: { ground: ['#EAE3FF', '#FFFFFF'], dot: '#662AFF' },
  SUSPENSION: { ground: ['#FFE3DC', '#FFFFFF'], dot: '#FF5933' },
  ENTER: site,
  EXIT: site,
}
const otherLook: Look = { ground: ['#E1E4FF', '#FFFFFF'], dot: '#4250F4' }

const rightwards = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } }

/** The buttons react beyond their edges, so that gloved thumbs hit them. */
const reach = { top: 10, bottom: 10 }

function TaskButton({ button }: { button: MessageButton }) {
  const press = () => pressButton(button)
  if (!isPrimary(button)) {
    return (
      <Button size="md" type="tertiary" hitSlop={reach} onPress={press} style="rounded-16">
        {buttonText(button)}
      </Button>
    )
  }
  return (
    <Touchable role="button" throttleTime={300} hitSlop={reach} onPress={press}>
      <LinearGradient
        {...rightwards}
        colors={['#FFE27A', '#FFC933']}
        style={css('height-32 ph-16 rounded-16 justify-center')}
      >
        <Text style="text-14 text-500 text-1">{buttonText(button)}</Text>
      </LinearGradient>
    </Touchable>
  )
}

/** Something to be done, with the buttons that lead there. */
export function MessageItemTask({ data = {} }: { data?: MessageRecord }) {
  const { messageSubType, messageSubTypeDesc, title, content, buttons } = data
  const { ground, dot } = looks[messageSubType ?? ''] ?? otherLook
  return (
    <Card style="pa-0 overflow-hidden">
      <LinearGradient {...rightwards} colors={ground} style={css('row items-center ph-12 height-44')}>
        <View style={css('width-8 height-8 rounded-4', { backgroundColor: dot })} />
        <Text numberOfLines={1} style="flex-1 text-15 text-500 mh-8">
          {title}
        </Text>
        <Text style="text-12 text-2">{messageSubTypeDesc || '其他'}</Text>
      </LinearGradient>
      <Text numberOfLines={2} style="text-14 text-2 ph-12 pt-8">
        {content}
      </Text>
      <View style="row wrap justify-end gap-8 pa-12">
        {listOf(buttons).map((button, index) => (
          <TaskButton key={index} button={button} />
        ))}
      </View>
    </Card>
  )
}
