import type { MessageRecord, MessageTabStat } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'

const countOf = ({ unreadCount }: MessageTabStat) => Math.max(0, numberOf(unreadCount))

/** What stands after a tab's title. */
export const unreadText = (count: number) => (count > 99 ? ' 99+' : count ? ` ${count}` : '')

type MessageTab = { name: string; title: string; append: number; stat?: MessageTabStat }

/** One tab for each kind that has messages; their names must differ, whatever the server sends. */
export function messageTabs(stats: MessageTabStat[]): MessageTab[] {
  if (!stats.length) return [{ name: '全部', title: '全部', append: 0 }]
  const names = stats.map(({ messageSubType }) => `message-list:${messageSubType}`)
  return stats.map((stat, index) => ({
    name: names.indexOf(names[index] ?? '') === index ? (names[index] ?? '') : `${names[index]}:${index}`,
    title: stat.messageSubTypeDesc ?? '',
    append: countOf(stat),
    stat,
  }))
}

/** The tabs after one message was read: its kind has one unread message less, without asking the server. */
export const afterReading = (stats: MessageTabStat[], { messageType, messageSubType }: MessageRecord) =>
  stats.map((stat) =>
    stat.messageSubType === messageSubType && stat.messageType === (messageType || 'NOTICE')
      ? { ...stat, unreadCount: Math.max(0, countOf(stat) - 1) }
      : stat,
  )
