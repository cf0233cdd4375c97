import type { MessageTabStat } from '@/services/apis/types'
import { afterReading, messageTabs, unreadText } from './messageTabs'

test.each<[unknown, string]>([
  [0, ''],
  [1, ' 1'],
  ['99', ' 99'],
  [100, ' 99+'],
  [null, ''],
  [undefined, ''],
  ['many', ''],
  [-1, ''],
])('an unread count of %p stands as "%s" after the title', (unreadCount, text) => {
  const [tab] = messageTabs([{ messageSubType: 'A', unreadCount } as MessageTabStat])
  expect(unreadText(tab?.append ?? NaN)).toBe(text)
})

test('two kinds that share a name, or have none, still get tabs of their own', () => {
  const tabs = messageTabs([{ messageSubType: 'A' }, { messageSubType: 'A' }, {}, {}])
  expect(new Set(tabs.map(({ name }) => name)).size).toBe(4)
  expect(tabs[0]?.name).toBe('message-list:A')
})

test('reading a notice lowers the count of its kind only', () => {
  const stats = [
    { messageType: 'TASK', messageSubType: 'A', unreadCount: 2 },
    { messageType: 'NOTICE', messageSubType: 'A', unreadCount: 2 },
    { messageType: 'NOTICE', messageSubType: 'B', unreadCount: 2 },
  ]
  const counts = (list: MessageTabStat[]) => list.map(({ unreadCount }) => unreadCount)
  const once = afterReading(stats, { messageSubType: 'A' })
  expect(counts(once)).toEqual([2, 1, 2])
  expect(counts(afterReading(afterReading(once, { messageSubType: 'A' }), { messageSubType: 'A' }))).toEqual([
    2, 0, 2,
  ])
})
