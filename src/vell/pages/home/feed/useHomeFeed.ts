import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useLook } from '@/kit/hooks/useFocus'
import { onActive } from '@/phone/appState'
import { isIOS } from '@/phone/platform'
import { messageKey } from '@/pages/message'
import { Apis } from '@/services/apis'
import type { HomePointerCard, MessageRecord } from '@/services/apis/types'
import { instant } from '@/services/instant'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { store } from '@/services/store'
import { messageStore } from '@/services/stores/messageStore'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { areMessagesFresh, noteMessages } from '../messageTime'

const SIZE = 10

/** Tells the server that the user looks, so that it gathers what is new. The reply is not shown. */
async function checkRealTime() {
  if (!store.state.token) return
  try {
    if (await areMessagesFresh()) return
    await Apis.message.list({ page: 1, size: SIZE, realTimeCheck: true })
  } catch (error) {
    if (__DEV__) console.log('Real-time check:', error)
  }
}

/** Leaves out rows that are there already: a new message pushes the last row of a page onto the next one. */
function append(rows: MessageRecord[], more: MessageRecord[]) {
  const known = new Set(rows.map(messageKey))
  return [...rows, ...more.filter((row, index) => !known.has(messageKey(row, rows.length + index)))]
}

const idOf = ({ id, taskId }: MessageRecord) => id ?? taskId

/** The same message may have been loaded anew. */
const isSame = (one: MessageRecord, other: MessageRecord) => one === other || isSameId(idOf(one), idOf(other))

type Feed = { records: MessageRecord[]; page: number; hasMore: boolean; card: HomePointerCard }

/** The messages of the home, page by page, and the figures above them. */
export function useHomeFeed() {
  const [feed, setFeed] = useState<Feed>()
  /** An answer that was on its way when one was closed brings it once more. */
  const [closed, setClosed] = useState<MessageRecord[]>([])
  const [isRefreshing, setIsRefreshing] = useState(false)
  const run = useRef<object>(null)
  const isCounted = useRef(false)
  const askedAt = useRef(0)

  const ask = async (page: number) => {
    const isFirst = page === 1
    const [messages, cards] = await Promise.all([
      Apis.message.list({ page, size: SIZE }),
      isFirst ? Apis.user.getHomeCard() : undefined,
      isFirst ? messageStore.getMessageUnreadCount() : undefined,
    ])
    const records = listOf(messages?.records)
    if (isFirst && !isCounted.current) {
      isCounted.current = true
      omega.onEvent('rizad_home_jmc_sw', { count: messages?.totalElements })
    }
    return (old: Feed | undefined): Feed => ({
      page,
      hasMore: messages?.last === false,
      records: isFirst ? records : append(old?.records ?? [], records),
      card: cards?.length ? (cards[0] ?? {}) : (old?.card ?? {}),
    })
  }

  /** The newest load wins. If it fails, the page is emptied and a pull loads it again, unless it `keepsRows`. */
  const load = async (pages: number[], keepsRows = false) => {
    const own = { askedAt: instant() }
    run.current = own
    askedAt.current = askedAt.current || own.askedAt // without a time, a first load that fails would never count as stale
    const answers = await Promise.all(pages.map(ask)).catch(() => undefined)
    if (run.current !== own) return
    run.current = null
    setIsRefreshing(false)
    setFeed((old) =>
      answers
        ? answers.reduce<Feed | undefined>((feed, add) => add(feed), old)
        : (keepsRows && old) || { records: [], page: 1, hasMore: false, card: {} },
    )
    if (!answers) return
    askedAt.current = own.askedAt
    if (pages[0] === 1) noteMessages()
  }

  /** A pull begins with the first page. Whoever comes back gets all loaded pages anew, to find the row that he has left. */
  const refresh = (keepsRows: boolean) => {
    const count = (keepsRows && feed?.page) || 1
    omega.onEvent('rizad_home_jmcrefresh_ck')
    // On iOS the spinner pushes the rows down: there it belongs to a pull only.
    setIsRefreshing(!(isIOS && keepsRows))
    void load(
      Array.from({ length: count }, (_, index) => index + 1),
      keepsRows,
    )
  }

  const loadMore = () => {
    if (run.current || !feed?.hasMore) return
    omega.onEvent('rizad_home_jmcmore_ck')
    void load([feed.page + 1])
  }

  const start = useEffectEvent(() => void load([1]))
  useEffect(() => {
    start()
    return () => {
      run.current = null
    }
  }, [])

  const isLoaded = feed !== undefined
  useEffect(() => (isLoaded ? onActive(() => void checkRealTime()) : undefined), [isLoaded])
  useLook((isReturn) => {
    if (!isReturn) void checkRealTime()
    if (timeLockStore.isLockRelease(askedAt.current)) refresh(true)
  })

  const isOpen = (record: MessageRecord) => !closed.some((one) => isSame(one, record))
  return {
    feed: feed && { ...feed, records: feed.records.filter(isOpen) },
    isRefreshing,
    refresh: () => refresh(false),
    loadMore,
    remove: (record: MessageRecord) => setClosed((before) => [...before, record]),
  }
}
