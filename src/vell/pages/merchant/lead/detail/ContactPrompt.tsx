/*
 * Turns the tip type of a lead into a card with a title and either a fixed advice or a reminder of
 * when to call. The type picks an entry from a table, and a type without an entry renders nothing.
 */
import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconInfoCircleFilled } from '@/kit/icons/IconInfoCircleFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { LeadDetailRecord } from '@/services/apis/types'
import { ContactTimeReminder } from '../parts/ContactTimeReminder'

/**
 * Leaving out text is a choice: the card then shows ContactTimeReminder, fed with the suggested
 * time and the server's current time.
 */
type Prompt = { title: string; text?: string }

/**
 * Shared by types 1 and 2; having no text, both lead to the time reminder.
 */
const notCalled = { title: '您还没有联系客户' }

/**
 * Partial makes the lookup admit a miss. Type 3, for example, has no entry and so gives no card.
 */
const prompts: Partial<Record<number, Prompt>> = {
  1: notCalled,
  2: notCalled,
  4: {
    title: '电话未接通',
    text: '客户可能正忙，未能接听您的电话，平台将提醒客户注意来电，建议您稍后10-30分钟再拨',
  },
  5: { title: '请再次拨打', text: '上次呼叫未接通，平台已通知客户注意来电，您可尝试再次联系' },
  6: { title: '客户来电未接听', text: '您刚刚错过了客户来电，请尽快回拨给客户' },
}

/** What the merchant should do next about the lead's customer. */
export function ContactPrompt({ tipsInfo, serverCurrentTime }: LeadDetailRecord): ReactNode {
  // Missing tipsInfo or tipsType falls back to 0, which must stay out of the table for the card to
  // stay hidden.
  const prompt = prompts[tipsInfo?.tipsType ?? 0]
  if (!prompt) return null
  return (
    <Card style="row gap-8">
      <IconInfoCircleFilled width={20} height={20} style={css('text-warning mt-2')} />
      <View style="flex-1 gap-2">
        <Text style="text-16 text-500">{prompt.title}</Text>
        {prompt.text ? (
          <Text style="text-12 text-2">{prompt.text}</Text>
        ) : (
          <ContactTimeReminder targetTime={tipsInfo?.suggestTime} currentTime={serverCurrentTime} inDetail />
        )}
      </View>
    </Card>
  )
}
