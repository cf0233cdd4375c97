/*
 * Runs the paging hook against a server whose requests stay open until the test settles them, so
 * the order of answers is under its control. Each request is recorded with its page number, its
 * setters and the two ways to end it. The tests read the hook's rows, phase and hasMore after each
 * answer, and count the recorded calls to see whether a request was made at all.
 */
import { act, renderHook } from '@testing-library/react-native'
import { Toast } from '@/services/overlays'
import { usePagedList } from './usePagedList'
import type { OnRequest, PageRequest } from './usePagedList'

type Row = { id: string }
const rowsOf = (...ids: string[]) => ids.map((id) => ({ id }))

/** A server whose answers the test gives itself. */
function slowServer() {
  // Calls are kept in the order they were made: calls[0] is the first request of this server,
  // whatever page it asks for.
  const calls: (PageRequest<Row> & { succeed(): void; fail(message: string): void })[] = []
  const onRequest: OnRequest<Row> = (request) =>
    new Promise<void>((succeed, fail) =>
      calls.push({ ...request, succeed, fail: (message) => fail(new Error(message)) }),
    )
  return { calls, onRequest }
}

/**
 * Accepts a call that was never made and then does nothing, so that the expectations after it fail
 * instead of the helper.
 */
const answer = (
  call: ReturnType<typeof slowServer>['calls'][number] | undefined,
  ids: string[],
  hasMore: boolean,
) =>
  act(async () => {
    // Rows have to be set before the promise resolves: a request that ends without them counts as
    // failed, as the last test shows. The async act lets the hook's follow-up work finish too.
    call?.setData(rowsOf(...ids))
    call?.setHasMore(hasMore)
    call?.succeed()
  })

/**
 * `ids` reads result.current anew at each call, so it gives the rows of the latest render. `ask`
 * renders again with another callback, which the hook takes for a new query.
 */
function open(first: OnRequest<Row>) {
  const { result, rerender, unmount } = renderHook(
    ({ onRequest }: { onRequest: OnRequest<Row> }) => usePagedList(onRequest, (row) => row.id),
    { initialProps: { onRequest: first } },
  )
  const ids = () => result.current.rows.map((row) => row.id)
  return { result, ids, ask: (onRequest: OnRequest<Row>) => rerender({ onRequest }), unmount }
}

test('pages follow each other while more remain, without rows that moved on to the next page', async () => {
  const { calls, onRequest } = slowServer()
  const { result, ids } = open(onRequest)
  await answer(calls[0], ['a', 'b'], true)
  act(() => result.current.loadMore())
  // Page 2 is still under way, so this second call must not ask for it again.
  act(() => result.current.loadMore())
  expect(calls.map((call) => call.page)).toEqual([1, 2])
  // Row b has moved on to page 2 since page 1 was read. Its id is already listed, so only c is
  // added.
  await answer(calls[1], ['b', 'c'], false)
  expect(ids()).toEqual(['a', 'b', 'c'])

  // The last answer said that nothing remains, so no third request may go out.
  act(() => result.current.loadMore())
  expect(calls).toHaveLength(2)
  act(() => result.current.refresh())
  expect(calls[2]?.page).toBe(1)
  // A refresh starts at page 1 and its answer replaces a, b and c instead of joining them.
  await answer(calls[2], ['d'], false)
  expect(ids()).toEqual(['d'])
})

test('a new query starts afresh and drops what the older one still brings', async () => {
  const [older, newer] = [slowServer(), slowServer()]
  const { result, ids, ask } = open(older.onRequest)
  await answer(older.calls[0], ['old'], true)
  act(() => result.current.loadMore())

  ask(newer.onRequest)
  expect(result.current).toMatchObject({ rows: [], phase: 'loading' })
  await answer(newer.calls[0], ['new'], false)
  // The older query's page 2 arrives last, with a row and hasMore true. Neither may reach the
  // newer list.
  await answer(older.calls[1], ['late'], true)
  expect(ids()).toEqual(['new'])
  expect(result.current.hasMore).toBe(false)
})

test('a failed page says why and can be asked for again', async () => {
  const show = jest.spyOn(Toast, 'show')
  const { calls, onRequest } = slowServer()
  const { result, ids } = open(onRequest)
  await answer(calls[0], ['a'], true)
  act(() => result.current.loadMore())
  await act(async () => calls[1]?.fail('网络异常'))
  expect(show).toHaveBeenCalledWith('网络异常')
  expect(result.current.phase).toBe('failed')

  act(() => result.current.retry())
  // Retrying asks for the page that failed, not for the first one, and row a stays in place.
  expect(calls[2]?.page).toBe(2)
  // A callback that caught its own failure ends without rows.
  await act(async () => calls[2]?.succeed())
  expect(result.current.phase).toBe('failed')
  act(() => result.current.retry())
  await answer(calls[3], ['b'], false)
  expect(ids()).toEqual(['a', 'b'])
})
