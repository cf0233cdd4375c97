/*
 * Drives the hooks that load records, load paged rows and send forms through the orders of events
 * that go wrong on a real phone: late answers, covered screens, double taps, failures. A test
 * mostly holds the promises itself and settles them in an order of its choice, then compares what
 * the hook shows, how often it called and what was toasted. Calls are numbered from 0 in the order
 * they were sent, so one call more or less shifts the numbers that follow. The event emitter and
 * `timeLockStore` are shared by the whole app, so a test removes the listeners it adds to the
 * emitter.
 */
import { NavigationContext } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react-native'
import { createElement } from 'react'
import type { ContextType } from 'react'
import { turnApp } from '../../../../scripts/tools/turnApp'
import { eventEmitter } from '@/services/events'
import { Toast } from '@/services/overlays'
import { request, sendThrough } from '@/services/request/endpoint'
import { RequestFailure } from '@/services/request/failure'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { tellOfChanges } from '@/services/tellOfChanges'
import { TabCount } from '../shared/tabCount'
import { useBriefly } from './useLasting'
import { usePagedList } from './usePagedList'
import type { PageRequest } from './usePagedList'
import { useRequest } from './useRequest'
import { useSubmit } from './useSubmit'

/** Calls that the test answers one by one. */
function server<Reply>() {
  const calls: { args: unknown[]; reply: (value: Reply) => void; fail: (error: unknown) => void }[] = []
  const send = jest.fn((...args: unknown[]) => {
    return new Promise<Reply>((reply, fail) => calls.push({ args, reply, fail }))
  })
  // An index without a call falls back to the first one. If that is settled already, answering it
  // again does nothing, and the test then fails at its next expectation rather than here.
  const at = (index: number) => calls[index] ?? calls[0]!
  return { send, at }
}

/** A screen that the test covers and shows again. */
function screenInSight() {
  let isFocused = true
  const listeners = new Set<() => void>()
  const navigation = {
    isFocused: () => isFocused,
    // The event's name is dropped: a listener runs at covering and at showing alike, and has to
    // ask `isFocused` which of the two it was.
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  } as unknown as ContextType<typeof NavigationContext>
  // The flag changes before the listeners run, since they read it through `isFocused`.
  const show = (isInSight: boolean) => {
    isFocused = isInSight
    listeners.forEach((listener) => listener())
  }
  return { navigation, show }
}

const toasts: string[] = []
const subscription = eventEmitter.addListener('toast', ({ text }) => toasts.push(text))
// Emptied in place, because the listener above keeps pushing to this same array.
beforeEach(() => toasts.splice(0))
afterAll(subscription.remove)

describe('useRequest', () => {
  test('the newest answer stays, also when a later call fails, which is told once', async () => {
    const { send, at } = server<string>()
    const { result } = renderHook(() => useRequest(send))
    expect(result.current.phase).toBe('loading')
    // Call 0 came from mounting and is still open; this is call 1. It is answered first, so the
    // later 'old' must be dropped although it arrives last.
    act(() => void result.current.refresh())
    await act(async () => at(1).reply('new'))
    await act(async () => at(0).reply('old'))
    expect(result.current).toMatchObject({ data: 'new', phase: 'idle' })

    for (const message of ['网络异常', undefined]) {
      act(() => void result.current.refresh())
      // The newest call fails each time. `new Error(undefined)` has no message, so the second
      // failure is silent and one toast remains for two failures.
      await act(async () => at(send.mock.calls.length - 1).fail(new Error(message)))
    }
    expect(result.current).toMatchObject({ data: 'new', phase: 'idle' })
    expect(toasts).toEqual(['网络异常'])
  })

  test('after a failure a record stays, and counts as outdated until a load succeeds', async () => {
    const { send, at } = server<string>()
    const { result } = renderHook(() => useRequest(send))
    await act(async () => at(0).reply('old'))
    act(() => void result.current.refresh())
    // A reload that is merely under way leaves the phase idle and the record not outdated; only
    // its failure sets the mark.
    expect(result.current).toMatchObject({ data: 'old', phase: 'idle', isOutdated: false })
    await act(async () => at(1).fail(new Error()))
    expect(result.current).toMatchObject({ data: 'old', phase: 'idle', isOutdated: true })
    act(() => void result.current.refresh())
    await act(async () => at(2).reply('new'))
    expect(result.current).toMatchObject({ data: 'new', isOutdated: false })
  })

  test('another id loads anew and never shows the record of the last one', async () => {
    const { send, at } = server<string>()
    // Query and loader are new at every drawing.
    const { result, rerender } = renderHook(
      ({ id }: { id: string }) => useRequest((query: { id: string }) => send(query), { query: { id } }),
      { initialProps: { id: '1' } },
    )
    await act(async () => at(0).reply('first'))
    // The same id in a new query object with a new loader sends nothing: the list of queries at
    // the end has '1' just twice, from mounting and from the refresh below.
    rerender({ id: '1' })
    const { refresh } = result.current
    act(() => void refresh())
    rerender({ id: '2' })
    // The old record must be gone in the very drawing that brings the new id, before any answer.
    // Call 1 still belongs to id 1, so its answer is ignored below.
    expect(result.current).toMatchObject({ data: undefined, phase: 'loading' })
    await act(async () => at(1).reply('first again'))
    await act(async () => at(2).fail(new Error('网络异常')))
    expect(result.current).toMatchObject({ data: undefined, phase: 'failed' })
    act(() => void refresh()) // by someone who has kept it since the first id
    // The kept function asks with the query of now: call 3 carries id 2.
    await act(async () => at(3).reply('second'))
    expect(result.current.data).toBe('second')
    expect(send.mock.calls.map(([query]) => query)).toEqual(['1', '1', '2', '2'].map((id) => ({ id })))
  })

  test('the overlay stands until the first answer, and who leaves before hears no more of it', async () => {
    const { send, at } = server<string>()
    const holds: boolean[] = []
    const holding = eventEmitter.addListener('loading', ({ visible }) => holds.push(visible))
    const { unmount } = renderHook(() => useRequest(send, { isLoading: true }))
    unmount()
    // Leaving has to take the overlay away itself, as call 0 is still open. Its failure afterwards
    // finds nobody and isn't toasted.
    expect(holds.slice(0, 2)).toEqual([true, false])
    await act(async () => at(0).fail(new Error('网络异常')))
    expect(toasts).toEqual([])

    const { result } = renderHook(() => useRequest(send, { isLoading: true }))
    await act(async () => at(1).reply('old'))
    // Forgets the overlay of the first load, so that the next check sees only what `renew` emits.
    holds.splice(0)
    act(() => void result.current.renew())
    expect(holds).toEqual([]) // the old record stays in sight
    holding.remove()
  })

  test('it loads each time its screen comes into sight, whatever the last look still waits for', async () => {
    const { send, at } = server<string>()
    const { navigation, show } = screenInSight()
    const { result } = renderHook(() => useRequest(send, { refreshOnWindowFocus: true }), {
      wrapper: ({ children }) => createElement(NavigationContext, { value: navigation }, children),
    })
    await act(async () => at(0).reply('first'))
    // Two of the four steps bring the screen into sight, which makes 1 + 2 = 3 calls, though call
    // 1 is unanswered when call 2 starts. The answers then come in reverse, and the newer call
    // wins.
    for (const isInSight of [false, true, false, true]) act(() => show(isInSight))
    expect(send).toHaveBeenCalledTimes(3)
    await act(async () => at(2).reply('new'))
    await act(async () => at(1).reply('old'))
    expect(result.current.data).toBe('new')
  })

  test('what has changed out of sight loads once it is seen again, and at each look until it has come', async () => {
    const { send, at } = server<string>()
    const { navigation, show } = screenInSight()
    const { result } = renderHook(() => useRequest(send, { reloadOn: ['refresh:customer'] }), {
      wrapper: ({ children }) => createElement(NavigationContext, { value: navigation }, children),
    })
    await act(async () => at(0).reply('old'))
    act(() => show(false))
    act(() => eventEmitter.emit('refresh:customer'))
    // Out of sight the event is only remembered; the call follows when the screen is shown.
    expect(send).toHaveBeenCalledTimes(1)
    act(() => show(true))
    await act(async () => at(1).fail(new Error('网络异常')))
    // Call 1 failed, so the change still counts as not loaded and the next look sends call 2. Once
    // that has succeeded, the look after it sends nothing, and the total stays at 3.
    for (const isInSight of [false, true]) act(() => show(isInSight))
    await act(async () => at(2).reply('new'))
    for (const isInSight of [false, true]) act(() => show(isInSight))
    expect(result.current.data).toBe('new')
    expect(send).toHaveBeenCalledTimes(3)
    expect(toasts).toEqual(['网络异常'])
  })
})

// The number is the total of loads: 2 means the one from mounting and one after `tellOfChanges`.
// With no options a record loads just once, so that what a user has typed over it isn't replaced.
test.each<[string, Parameters<typeof useRequest>[1], number]>([
  ['a record that an event renews', { reloadOn: ['refresh:customer'] }, 2],
  ['a record that hears of nothing else', { reloadOn: ['change:records'] }, 2],
  ['a record that each look renews', { refreshOnWindowFocus: true }, 2],
  ['a figure of a tab', { staysFresh: true }, 2],
  ['what a form begins with', {}, 1],
])('after a change that nobody can name: %s', async (_, options, times) => {
  const load = jest.fn(async () => 1)
  renderHook(() => useRequest(load, options))
  // Lets the first load settle, so that the change comes after it and not in its midst.
  await act(async () => undefined)
  await act(async () => tellOfChanges())
  expect(load).toHaveBeenCalledTimes(times)
})

test.each([
  ['a POST', request('/customer/save')],
  ['a GET that writes', request('/customer/confirm', 'get', { writes: true })],
])('the same question is asked once at a time, and again after %s', async (_, save) => {
  const { send, at } = server<string>()
  // From here requests end in `send`, which gets only the address; the queries don't show in its
  // calls.
  sendThrough((url) => send(url))
  const get = request<string>('/customer', 'get')
  const [detail, profile] = [1, 1].map((id) => renderHook(() => useRequest(get, { query: { id } })).result)
  renderHook(() => useRequest(get, { query: { id: 2 } }))
  // Three hooks but two calls: both with id 1 share call 0, and id 2 has call 1. The save below is
  // therefore call 2.
  expect(send).toHaveBeenCalledTimes(2)
  void save()
  await act(async () => at(2).reply('saved'))
  act(() => [detail, profile].forEach((shown) => void shown?.current.refresh()))
  // Both refreshes share call 3. They must not join call 0, which is still open but was asked
  // before the save and may hold the old record.
  expect(send).toHaveBeenCalledTimes(4)
  await act(async () => at(0).reply('old'))
  await act(async () => at(3).reply('new'))
  expect([detail?.current.data, profile?.current.data]).toEqual(['new', 'new'])
})

test('a tab loads anew, and once, when it is seen after a change, however many tell of it', async () => {
  const { navigation, show } = screenInSight()
  const load = jest.fn(async ({ setData }: PageRequest<number>) => setData([1]))
  const figure = jest.fn(async () => 1)
  let count = 0
  const { result, rerender } = renderHook(
    () => {
      useRequest(figure, { staysFresh: true, reloadOn: ['refresh:customer'] })
      return usePagedList({}, load, { staysFresh: true })
    },
    {
      wrapper: ({ children }) =>
        createElement(
          NavigationContext,
          { value: navigation },
          createElement(TabCount, { value: count }, children),
        ),
    },
  )
  const recount = async () => {
    count++
    await act(async () => rerender({}))
  }
  await recount() // the first count comes after the first rows
  const tell = () => act(async () => result.current.reload())
  // The totals run on from row to row. Row two tells of a change four times and adds a new count,
  // yet rows and figure each go from 1 to 2. In row three a count alone loads the rows again, 2 to
  // 3, while the figure stays at 2. In row four the count changes out of sight, and the rows
  // follow to 4. Looks without any change add nothing.
  const times: [out: (() => unknown)[], back: (() => unknown)[], rows: number, figures: number][] = [
    [[], [], 1, 1],
    [[tell, tell, timeLockStore.markAllStale, () => eventEmitter.emit('refresh:customer')], [recount], 2, 2],
    [[], [recount], 3, 2],
    [[recount], [], 4, 2],
    [[], [], 4, 2],
  ]
  for (const [out, back, rows, figures] of times) {
    await act(async () => show(false))
    for (const step of out) await act(async () => void (await step()))
    await act(async () => show(true))
    // These steps run after the tab is in sight again, as a count from the server would arrive.
    // `recount` brings its own `act`.
    for (const step of back) await step()
    expect([load.mock.calls.length, figure.mock.calls.length]).toEqual([rows, figures])
  }
})

test('rows that could not be renewed after an action can be loaded again, also when another count comes', async () => {
  const { navigation, show } = screenInSight()
  const { send, at } = server<number[]>()
  const load = async ({ setData }: PageRequest<number>) => setData(await send())
  let count = 0
  const { result, rerender } = renderHook(() => usePagedList({}, load), {
    wrapper: ({ children }) =>
      createElement(
        NavigationContext,
        { value: navigation },
        createElement(TabCount, { value: count }, children),
      ),
  })
  await act(async () => at(0).reply([1]))
  await act(async () => show(false))
  timeLockStore.markAllStale()
  // Asked for while covered. The load that showing the screen brings is call 1, which then fails.
  await act(async () => result.current.reload())
  await act(async () => show(true))
  await act(async () => at(1).fail(new Error('网络异常')))
  count++
  await act(async () => rerender({}))
  // The new count must not pass for a renewal: the rows stay marked as stale until someone asks
  // again, and that load is call 2.
  expect(result.current.freshness).toBe('stale')
  await act(async () => result.current.reload())
  expect(result.current.freshness).toBe('renewing')
  await act(async () => at(2).reply([2]))
  expect([result.current.rows, result.current.freshness]).toEqual([[2], 'fresh'])
})

test('what is in front when the phone comes out of a pocket loads anew, but not after a glance elsewhere', async () => {
  const [rows, rowsOfTab] = [1, 2].map(() =>
    jest.fn(async ({ setData }: PageRequest<number>) => setData([1])),
  )
  const [figure, record, form] = [1, 2, 3].map(() => jest.fn(async () => 1))
  let count = 0
  const { rerender } = renderHook(
    () => {
      usePagedList({}, rows, { staysFresh: true })
      usePagedList({}, rowsOfTab)
      useRequest(figure!, { staysFresh: true })
      useRequest(record!, { refreshOnWindowFocus: true })
      useRequest(form!)
    },
    { wrapper: ({ children }) => createElement(TabCount, { value: count }, children) },
  )
  const away = (hours: number) =>
    act(async () => {
      turnApp('background')
      // The clock jumps only while the app turns active, so it seems to have been away that long:
      // 3 hours are 10,800,000 ms. `Date.now()` in the argument still gives the real time, because
      // a fresh spy calls through. Timers don't move.
      const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3_600_000)
      turnApp('active')
      now.mockRestore()
    })
  // The order here differs from that of the hooks above: `rowsOfTab` comes last.
  const times = () => [rows, figure, record, form, rowsOfTab].map((load) => load?.mock.calls.length)
  await act(async () => undefined)
  await away(0)
  expect(times()).toEqual([1, 1, 1, 1, 1])
  // Rows and figure that stay fresh, and the record that each look renews, load a second time. The
  // form keeps what it has, and the plain rows wait for a count.
  await away(3)
  expect(times()).toEqual([2, 2, 2, 1, 1])
  count++ // one of the figures stands on the rows' own tab
  await act(async () => rerender({}))
  // The count now loads the plain rows, but not `rows`, which have just been renewed: they stay at
  // 2.
  expect(times()).toEqual([2, 2, 2, 1, 2])
})

test('a slow answer that the user has changed something after is asked for again', async () => {
  const { navigation, show } = screenInSight()
  const { send, at } = server<number[]>()
  const load = async ({ setData }: PageRequest<number>) => setData(await send())
  const { result } = renderHook(() => usePagedList({}, load, { staysFresh: true }), {
    wrapper: ({ children }) => createElement(NavigationContext, { value: navigation }, children),
  })
  // Looks at the tab while call 0 is open; unlike with `refreshOnWindowFocus` above, they send no
  // further call, as the total of 2 below shows.
  for (const isInSight of [false, true, false]) await act(async () => show(isInSight))
  timeLockStore.markAllStale()
  await act(async () => show(true))
  await act(async () => at(0).reply([1]))
  // Call 0 was sent before the change, so its answer may be too old and a second call has to
  // follow. The answer to that one is newer than the change and ends it: still 2 calls.
  expect(send).toHaveBeenCalledTimes(2)
  await act(async () => at(1).reply([2]))
  expect(result.current.rows).toEqual([2])
  expect(send).toHaveBeenCalledTimes(2)
})

test('what stands below a late part waits for it, but no longer than a second', () => {
  // Must come before the hook is drawn, or its timer would run on the real clock.
  jest.useFakeTimers()
  const { result } = renderHook(() => useBriefly(true))
  act(() => jest.advanceTimersByTime(999))
  expect(result.current).toBe(true)
  act(() => jest.advanceTimersByTime(1))
  expect(result.current).toBe(false)
  jest.useRealTimers()
})

describe('useSubmit', () => {
  test('a double tap sends once; then come toast, events and the way out', async () => {
    const { send, at } = server<{ id: string }>()
    const steps: unknown[] = []
    const refresh = eventEmitter.addListener('refresh:customer', () => steps.push('refresh'))
    const { result } = renderHook(() =>
      useSubmit(send, {
        success: '保存成功',
        events: ['refresh:customer'],
        onDone: ({ id }) => steps.push(id),
      }),
    )
    await act(async () => {
      void result.current.submit('first')
      // Both taps fall before the next drawing, so `isSending` can't hold the second one back; the
      // hook has to know at once that it is busy.
      void result.current.submit('second')
    })
    expect(result.current.isSending).toBe(true)
    await act(async () => at(0).reply({ id: '7' }))
    // Taps are still ignored shortly after a success, although `isSending` is false again by then.
    // The two are separate, and a button that looks ready may yet do nothing.
    await act(() => result.current.submit('while the screen slides away'))
    expect(send.mock.calls).toEqual([['first']])
    expect(toasts).toEqual(['保存成功'])
    // The event goes out before `onDone`, which gets the reply.
    expect(steps).toEqual(['refresh', '7'])
    expect(result.current.isSending).toBe(false)
    refresh.remove()
  })

  test('after a refusal and a lost call it says why, and who shows the record loads it anew', async () => {
    const records = server<string>()
    const { result: shown } = renderHook(() => useRequest(records.send))
    await act(async () => records.at(0).reply('old'))
    const refresh = eventEmitter.addListener('refresh:customer', () => void shown.current.renew())
    const renew = jest.fn()
    const answer = { status: 200, headers: {}, data: '' }
    // The first failure carries no answer, as when the call was lost and may have been carried out
    // all the same; the second comes with one. Both must lead to a reload.
    const failures = [
      new RequestFailure('网络异常'),
      new RequestFailure('系统繁忙，请稍后再试', 500, undefined, answer),
    ]
    const { result } = renderHook(() =>
      useSubmit(() => Promise.reject(failures.shift()!), {
        success: '保存成功',
        events: ['refresh:customer'],
        renew,
      }),
    )
    // `call` is also the index of the reload: call 0 was the first load, and each failed submit
    // emits the event that starts the next one.
    for (const call of [1, 2]) {
      await act(() => result.current.submit())
      await act(async () => records.at(call).fail(new Error('加载失败')))
    }
    // The reason for the failed submit comes first, then that of the failed reload. The text for
    // success doesn't appear, though the events were sent.
    expect(toasts).toEqual(['网络异常', '加载失败', '系统繁忙，请稍后再试', '加载失败'])
    expect(renew).toHaveBeenCalledTimes(2)
    expect(shown.current.data).toBe('old')
    refresh.remove()
  })

  test('who is thrown out reads why, whatever the form says of other failures', async () => {
    const answer = { status: 200, headers: {}, data: '' }
    const failures = [
      new RequestFailure('该记录已被引用', 500, undefined, answer),
      new RequestFailure('您的账号已在其他地方登录。', 4002, undefined, answer),
    ]
    const onFail = () => Toast.show('删除失败')
    const { result } = renderHook(() => useSubmit(() => Promise.reject(failures.shift()!), { onFail }))
    await act(() => result.current.submit())
    await act(() => result.current.submit())
    // For the first failure `onFail` replaces the message. For the second, with code 4002, the
    // failure's own message is shown and that of `onFail` is not.
    expect(toasts).toEqual(['删除失败', '您的账号已在其他地方登录。'])
  })

  test('whoever leaves the form while it is checked sends nothing', async () => {
    const { send } = server<void>()
    // Set only when the hook calls `validate`, so `submit` has to run before `answer` is used.
    let answer!: () => void
    const validate = () => new Promise<void>((done) => (answer = done))
    const { result, unmount } = renderHook(() => useSubmit(send, { validate }))
    act(() => void result.current.submit())
    unmount()
    // The check succeeds, but after the form is gone: the hook has to look again between checking
    // and sending.
    await act(async () => answer())
    expect(send).not.toHaveBeenCalled()
  })

  test('a failed check sends nothing, and the next tap may try again', async () => {
    const { send } = server<void>()
    // One for each submit. A returned text is the reason and is toasted; a rejection without a
    // message stops quietly, as when the fields have shown their own errors; undefined lets the
    // form go out.
    const checks = [() => '请输入姓名', () => Promise.reject(new Error()), () => undefined]
    const { result } = renderHook(() => useSubmit(send, { validate: () => checks.shift()?.() }))
    await act(() => result.current.submit())
    await act(() => result.current.submit())
    expect(send).not.toHaveBeenCalled()
    expect(toasts).toEqual(['请输入姓名'])
    // Not awaited, since nobody answers this call and its promise would stay open. That it is sent
    // right after two failed checks shows that a failure frees the button at once.
    await act(async () => void result.current.submit())
    expect(send).toHaveBeenCalledTimes(1)
  })
})
