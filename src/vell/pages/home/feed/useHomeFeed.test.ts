import { NavigationContext } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react-native'
import { createElement } from 'react'
import type { ContextType } from 'react'
import { turnApp } from '../../../../../scripts/tools/turnApp'
import type { MessageRecord } from '@/services/apis/types'
import { omega } from '@/services/omega'
import { sendThrough } from '@/services/request/endpoint'
import { messageStore } from '@/services/stores/messageStore'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { useHomeFeed } from './useHomeFeed'

jest.spyOn(omega, 'onEvent').mockImplementation(() => undefined)
jest.spyOn(messageStore, 'getMessageUnreadCount').mockResolvedValue(undefined)

const messagesOn = (page: number, note: string): MessageRecord[] =>
  [1, 2].map((row) => ({ id: page * 10 + row, title: `${page}.${row}${note}` }))

test('who comes back to the feed finds all that he had loaded, renewed, without what he closed meanwhile', async () => {
  let note = ''
  let held: Promise<unknown> = Promise.resolve()
  sendThrough(async (url, _method, _options, data) => {
    if (!String(url).endsWith('home-page')) return []
    const { page } = data as { page: number }
    const records = messagesOn(page, note)
    await held
    return { records, last: page === 3 }
  })
  let isFocused = true
  const listeners = new Set<() => void>()
  const navigation = {
    isFocused: () => isFocused,
    addListener(_: string, listener: () => void) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  } as unknown as ContextType<typeof NavigationContext>
  const comeBack = () => {
    for (isFocused of [false, true]) listeners.forEach((listener) => listener())
  }

  const { result } = renderHook(() => useHomeFeed(), {
    wrapper: ({ children }) => createElement(NavigationContext, { value: navigation }, children),
  })
  const titles = () => result.current.feed?.records.map(({ title }) => title)
  await act(async () => undefined)
  await act(async () => result.current.loadMore())
  expect(titles()).toEqual(['1.1', '1.2', '2.1', '2.2'])

  note = ' new'
  let answer: () => void = () => undefined
  held = new Promise<void>((resolve) => (answer = resolve))
  timeLockStore.markAllStale()
  act(comeBack)
  const [, closed] = result.current.feed?.records ?? []
  act(() => result.current.remove(closed ?? {}))
  expect(titles()).toEqual(['1.1', '2.1', '2.2'])
  await act(async () => answer())
  expect(titles()).toEqual(['1.1 new', '2.1 new', '2.2 new'])

  note = ' after hours in a pocket'
  timeLockStore.markAllStale()
  await act(async () => turnApp('background'))
  await act(async () => turnApp('active'))
  expect(titles()?.[0]).toBe('1.1 after hours in a pocket')
})
