import { act, renderHook } from '@testing-library/react-native'
import { Toast } from '@/services/overlays'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { usePagedList } from './usePagedList'
import type { OnRequest, PageRequest } from './usePagedList'

type Row = { id: string }
const rowsOf = (...ids: string[]) => ids.map((id) => ({ id }))

/** A server whose answers the test gives itself. */
function slowServer() {
  const calls: (PageRequest<Row> & { succeed(): void; fail(message: string): void })[] = []
  const onRequest: OnRequest<Row> = (request) =>
    new Promise<void>((succeed, fail) =>
      calls.push({ ...request, succeed, fail: (message) => fail(new Error(message)) }),
    )
  return { calls, onRequest }
}

const answer = (
  call: ReturnType<typeof slowServer>['calls'][number] | undefined,
  ids: string[],
  hasMore: boolean,
) =>
  act(async () => {
    call?.setData(rowsOf(...ids))
    call?.setHasMore(hasMore)
    call?.succeed()
  })

type Asked = { onRequest: OnRequest<Row>; query?: object }

/** A screen that makes its query and its loader anew at every drawing. */
function open(first: OnRequest<Row>) {
  let inSight: [number, number] = [0, 0]
  const { result, rerender } = renderHook(
    ({ onRequest, query }: Asked) =>
      usePagedList({ ...query }, (request: PageRequest<Row>) => onRequest(request), {
        keyOf: (row) => row.id,
        inSight: () => inSight,
      }),
    { initialProps: { onRequest: first } as Asked },
  )
  const ids = () => result.current.rows.map((row) => row.id)
  const look = (first: number, last: number) => void (inSight = [first, last])
  return { result, ids, draw: rerender, look }
}

test('pages follow each other while more remain, without rows that moved on to the next page', async () => {
  const { calls, onRequest } = slowServer()
  const { result, ids } = open(onRequest)
  await answer(calls[0], ['a', 'b'], true)
  act(() => result.current.loadMore())
  act(() => result.current.loadMore())
  expect(calls.map((call) => call.page)).toEqual([1, 2])
  await answer(calls[1], ['b', 'c'], false)
  expect(ids()).toEqual(['a', 'b', 'c'])

  act(() => result.current.loadMore())
  expect(calls).toHaveLength(2)
  act(() => result.current.refresh())
  expect(calls[2]?.page).toBe(1)
  await answer(calls[2], ['d'], false)
  expect(ids()).toEqual(['d'])
})

test.each([
  {
    name: 'a row with the key of another, or with none, stays unless it is the same',
    first: ['1 首付款', '- 剪叉'],
    second: ['1 首付款', '1 尾款', '- 曲臂', '- 剪叉'],
    rows: ['1 首付款', '- 剪叉', '1 尾款', '- 曲臂'],
  },
  {
    name: 'a record that has changed on its way to the next page shows once',
    first: ['1 待签约', '2 待签约'],
    second: ['2 已签约', '3 待进场'],
    rows: ['1 待签约', '2 待签约', '3 待进场'],
  },
])('$name', async ({ first, second, rows }) => {
  const load = async ({ page, setData, setHasMore }: PageRequest<string>) => {
    setData(page === 1 ? first : second)
    setHasMore(page === 1)
  }
  const { result } = renderHook(() => usePagedList({}, load, { keyOf: (row) => row.split(' ')[0]! }))
  await act(async () => undefined)
  await act(async () => result.current.loadMore())
  expect(result.current.rows).toEqual(rows)
})

test('the same query asks once, however often it is drawn, and later pages come from the newest loader', async () => {
  const [first, newest] = [slowServer(), slowServer()]
  const { ids, draw, result } = open(first.onRequest)
  const id = '9007199254740993'
  draw({ ...first, query: { id, filters: { region: ['武汉'], size: undefined } } })
  await answer(first.calls[1], ['a'], true)
  draw({ ...newest, query: { filters: { region: ['武汉'] }, id } })
  expect(ids()).toEqual(['a'])
  act(() => result.current.loadMore())
  expect(first.calls).toHaveLength(2)
  expect(newest.calls).toMatchObject([{ page: 2, query: { id } }])
  draw({ ...newest, query: { id: '9007199254740992', filters: { region: ['武汉'] } } })
  expect(newest.calls.map(({ page }) => page)).toEqual([2, 1])
})

test('a new query starts afresh and drops what the older one still brings', async () => {
  const [older, newer] = [slowServer(), slowServer()]
  const { result, ids, draw } = open(older.onRequest)
  await answer(older.calls[0], ['old'], true)
  act(() => result.current.loadMore())

  draw({ ...newer, query: { search: '剪叉' } })
  expect(result.current).toMatchObject({ rows: [{ id: 'old' }], phase: 'loading' })
  await answer(newer.calls[0], ['new'], false)
  await answer(older.calls[1], ['late'], true)
  expect(ids()).toEqual(['new'])
  expect(result.current.hasMore).toBe(false)
})

test('the older rows stay for a moment, but neither while the user waits long nor after a failure', async () => {
  jest.useFakeTimers()
  const { calls, onRequest } = slowServer()
  const { ids, draw } = open(onRequest)
  await answer(calls[0], ['old'], false)
  draw({ onRequest, query: { search: '剪' } })
  await act(async () => calls[1]?.fail(''))
  expect(ids()).toEqual([])

  draw({ onRequest, query: {} })
  await answer(calls[2], ['old'], false)
  draw({ onRequest, query: { search: '叉' } })
  expect(ids()).toEqual(['old'])
  act(() => jest.advanceTimersByTime(500))
  expect(ids()).toEqual([])
  jest.useRealTimers()
})

test('an answer that comes as patience ends is not thrown away', async () => {
  jest.useFakeTimers()
  const { calls, onRequest } = slowServer()
  const { ids, draw } = open(onRequest)
  await answer(calls[0], ['a'], false)
  draw({ onRequest, query: { search: 'b' } })
  await act(async () => {
    calls[1]?.setData(rowsOf('b'))
    // The screen has not been drawn with the answer yet.
    jest.advanceTimersByTime(400)
    calls[1]?.succeed()
  })
  expect(ids()).toEqual(['b'])
  jest.useRealTimers()
})

test('a failed page says why and can be asked for again', async () => {
  const show = jest.spyOn(Toast, 'show')
  const { calls, onRequest } = slowServer()
  const { result, ids } = open(onRequest)
  await answer(calls[0], ['a'], true)
  act(() => result.current.loadMore())
  await act(async () => calls[1]?.fail('网络异常'))
  expect(show).toHaveBeenCalledWith('网络异常', expect.anything())
  expect(result.current.phase).toBe('failed')

  act(() => result.current.retry())
  expect(calls[2]?.page).toBe(2)
  // A callback that caught its own failure ends without rows.
  await act(async () => calls[2]?.succeed())
  expect(result.current.phase).toBe('failed')
  act(() => result.current.retry())
  await answer(calls[3], ['b'], false)
  expect(ids()).toEqual(['a', 'b'])
})

test('changed rows come anew page by page: the first, those in sight, and the others once they are seen', async () => {
  const { calls, onRequest } = slowServer()
  const { result, ids, look } = open(onRequest)
  await answer(calls[0], ['a', 'b'], true)
  act(() => result.current.loadMore())
  await answer(calls[1], ['c', 'd'], true)
  act(() => result.current.loadMore())
  await answer(calls[2], ['e', 'f'], true)
  look(4, 5)
  const signal = () =>
    act(async () => {
      for (const reload of [result.current.reload, result.current.reload]) reload() // one change, two signals
    })

  await signal()
  await act(async () => calls[3]?.fail('断网'))
  expect(ids()).toEqual(['a', 'b', 'c', 'd', 'e', 'f'])
  expect(calls).toHaveLength(4)

  await signal()
  expect(calls[4]?.page).toBe(1)
  await answer(calls[4], ['b', 'c'], true) // "a" is done
  expect(ids()).toEqual(['b', 'c', 'd', 'e', 'f'])
  expect(calls[5]?.page).toBe(3)
  await answer(calls[5], ['f', 'g'], false)
  expect(ids()).toEqual(['b', 'c', 'd', 'f', 'g'])
  expect(calls).toHaveLength(6)

  look(2, 3)
  act(() => void result.current.renew())
  expect(calls[6]?.page).toBe(2)
  await answer(calls[6], ['d', 'e'], true)
  expect(ids()).toEqual(['b', 'c', 'd', 'e', 'f', 'g'])
  expect(calls).toHaveLength(7)

  await signal()
  await answer(calls[7], ['g'], false)
  expect(ids()).toEqual(['g'])
  expect(result.current.hasMore).toBe(false)

  await signal()
  await signal()
  await answer(calls[9], ['i'], false)
  await answer(calls[8], ['h'], false) // overtaken
  expect(ids()).toEqual(['i'])
  expect(calls).toHaveLength(10)
})

test('an old call that fails after newer rows have come says nothing, and they can be acted on', async () => {
  const show = jest.spyOn(Toast, 'show').mockClear()
  const { calls, onRequest } = slowServer()
  const { result, draw } = open(onRequest)
  await answer(calls[0], ['a'], false)
  await act(async () => result.current.reload())
  act(() => result.current.refresh())
  await answer(calls[2], ['b'], false)
  await act(async () => calls[1]?.fail('请求超时'))
  expect(result.current.freshness).toBe('fresh')

  await act(async () => result.current.reload())
  draw({ onRequest, query: { search: '剪' } })
  await answer(calls[4], ['c'], false)
  await act(async () => calls[3]?.fail('请求超时'))
  expect(result.current.freshness).toBe('fresh')
  expect(show).not.toHaveBeenCalled()
})

test('rows in sight come anew, though a page further down could not be loaded', async () => {
  const { calls, onRequest } = slowServer()
  const { result, ids } = open(onRequest)
  await answer(calls[0], ['a'], true)
  act(() => result.current.loadMore())
  await act(async () => calls[1]?.fail('网络异常'))
  timeLockStore.markAllStale()
  await act(async () => result.current.reload())
  expect(calls.map(({ page }) => page)).toEqual([1, 2, 1])
  expect(result.current.freshness).toBe('renewing')
  await answer(calls[2], ['b'], true)
  expect([ids(), result.current.freshness]).toEqual([['b'], 'fresh'])
})

test('an empty list to which the user has added a row says nothing of there being none until it knows', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] })
  const { calls, onRequest } = slowServer()
  const { result, ids } = open(onRequest)
  await answer(calls[0], [], false)
  expect(result.current.phase).toBe('idle')
  timeLockStore.markAllStale()
  await act(async () => result.current.reload())
  act(() => jest.advanceTimersByTime(500))
  expect(result.current.phase).toBe('loading')
  await act(async () => calls[1]?.fail('断网'))
  expect(result.current.phase).toBe('failed')
  act(() => result.current.retry())
  await answer(calls[2], ['a'], false)
  expect(ids()).toEqual(['a'])
  expect(result.current.phase).toBe('idle')
  jest.useRealTimers()
})
