import { act, renderHook } from '@testing-library/react-native'
import { eventEmitter } from '@/services/events'
import { useRequest } from './useRequest'
import { useSubmit } from './useSubmit'

/** Calls that the test answers one by one. */
function server<Reply>() {
  const calls: { args: unknown[]; reply: (value: Reply) => void; fail: (error: unknown) => void }[] = []
  const send = jest.fn((...args: unknown[]) => {
    return new Promise<Reply>((reply, fail) => calls.push({ args, reply, fail }))
  })
  const at = (index: number) => calls[index] ?? calls[0]!
  return { send, at }
}

const toasts: string[] = []
const subscription = eventEmitter.addListener('toast', ({ text }) => toasts.push(text))
beforeEach(() => toasts.splice(0))
afterAll(subscription.remove)

describe('useRequest', () => {
  test('the reply to an older call is dropped', async () => {
    const { send, at } = server<string>()
    const { result } = renderHook(() => useRequest(send))
    act(() => result.current.run('new'))
    await act(async () => at(1).reply('new'))
    await act(async () => at(0).reply('old'))
    expect(result.current).toMatchObject({ data: 'new', loading: false })
  })

  test('a failure shows its message and keeps the data; without a message it is silent', async () => {
    const { send, at } = server<string>()
    const { result } = renderHook(() => useRequest(send, { manual: true }))
    expect(send).not.toHaveBeenCalled()
    for (const index of [0, 1, 2]) {
      act(() => result.current.run())
      await act(async () =>
        [() => at(0).reply('data'), () => at(1).fail(new Error('网络异常')), () => at(2).fail(new Error())][
          index
        ]?.(),
      )
    }
    expect(result.current).toMatchObject({ data: 'data', loading: false })
    expect(toasts).toEqual(['网络异常'])
  })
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
      void result.current.submit('second')
    })
    expect(result.current.isSending).toBe(true)
    await act(async () => at(0).reply({ id: '7' }))
    await act(() => result.current.submit('while the screen slides away'))
    expect(send.mock.calls).toEqual([['first']])
    expect(toasts).toEqual(['保存成功'])
    expect(steps).toEqual(['refresh', '7'])
    expect(result.current.isSending).toBe(false)
    refresh.remove()
  })

  test('a failed check sends nothing, and the next tap may try again', async () => {
    const { send } = server<void>()
    const checks = [() => '请输入姓名', () => Promise.reject(new Error()), () => undefined]
    const { result } = renderHook(() => useSubmit(send, { validate: () => checks.shift()?.() }))
    await act(() => result.current.submit())
    await act(() => result.current.submit())
    expect(send).not.toHaveBeenCalled()
    expect(toasts).toEqual(['请输入姓名'])
    await act(async () => void result.current.submit())
    expect(send).toHaveBeenCalledTimes(1)
  })
})
