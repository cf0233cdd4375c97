import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import type { ComponentType, ContextType, ReactNode } from 'react'
import { eventEmitter } from '@/services/events'
import { Button } from './Button'
import { Footer } from './Footer'
import { useRequest } from './hooks/useRequest'
import { useSubmit } from './hooks/useSubmit'
import { List } from './List'
import { pagesOf } from './pagesOf'
import { RecordButton } from './RecordButton'
import { RecordRow } from './RecordRow'

/** Answers that the test gives one by one. */
let answers: { reply: (value: string) => void; fail: (error: Error) => void }[] = []
const load = () => new Promise<string>((reply, fail) => answers.push({ reply, fail }))
const loadPage = async () => ({ records: [await load()], last: true })
const send = jest.fn(async (_: string) => undefined)

const toasts: string[] = []
eventEmitter.addListener('toast', ({ text }) => toasts.push(text))

const useAction = () => useSubmit(send, { events: ['refresh:customer'] })
/** Changes nothing, and tells nobody. */
const useReading = () => useSubmit(async () => undefined)

function Detail() {
  const { data } = useRequest(load, { reloadOn: ['refresh:customer'] })
  const { submit } = useAction()
  return (
    <Footer>
      <RecordButton onPress={() => submit(data ?? '')}>到达现场</RecordButton>
    </Footer>
  )
}

function Rows({ draw }: { draw: (act: () => void) => ReactNode }) {
  const { submit } = useAction()
  return (
    <List
      query={{}}
      onRequest={pagesOf(loadPage)}
      reloadOn={['refresh:customer']}
      scrollEnabled={false}
      renderItem={({ item }) => draw(() => void submit(item))}
    />
  )
}

const Row = () => <Rows draw={(act) => <RecordButton onPress={act}>到达现场</RecordButton>} />

const RowOfSeveral = () => (
  <Rows
    draw={(act) => (
      <RecordRow>
        <Button onPress={act}>到达现场</Button>
      </RecordRow>
    )}
  />
)

const screens: [string, ComponentType][] = [
  ['under a record', Detail],
  ['in a row', Row],
  ['among others in a row', RowOfSeveral],
]

function show(Screen: ComponentType) {
  const navigation = { isFocused: () => true, addListener: () => () => undefined }
  render(
    <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>
      <Screen />
    </NavigationContext>,
  )
}

const press = async (name: string) => {
  await act(async () => void fireEvent.press(screen.getByText(name)))
  await act(() => jest.advanceTimersByTimeAsync(600)) // until the same button would take another press
}

beforeEach(() => {
  jest.useFakeTimers()
  answers = []
  send.mockClear()
  toasts.splice(0)
})
afterEach(() => jest.useRealTimers())

test.each(screens)(
  'a button %s waits after an action until the record has come anew, and loads it if that failed',
  async (_, Screen) => {
    show(Screen)
    await act(async () => answers[0]?.reply('on the way'))
    await press('到达现场')
    await press('到达现场')
    expect(send.mock.calls).toEqual([['on the way']])

    await act(async () => answers[1]?.fail(new Error('网络异常')))
    expect(toasts).toEqual(['网络异常'])
    expect(screen.queryByText('到达现场')).toBeNull()
    await press('重新加载')
    await act(async () => answers[2]?.reply('there'))
    await press('到达现场')
    expect(send.mock.calls).toEqual([['on the way'], ['there']])
  },
)

test.each(screens)(
  'a button %s stays after a mere look, while the record loads anew and when that has failed',
  async (_, Screen) => {
    const reading = renderHook(useReading).result
    show(Screen)
    await act(async () => answers[0]?.reply('on the way'))
    await act(() => reading.current.submit())
    await act(async () => eventEmitter.emit('refresh:customer'))
    await act(() => jest.advanceTimersByTimeAsync(600))
    expect(screen.getByText('到达现场')).toBeOnTheScreen()
    await act(async () => answers[1]?.fail(new Error('网络异常')))
    expect(toasts).toEqual(['网络异常'])
    await press('到达现场')
    expect(send.mock.calls).toEqual([['on the way']])
  },
)

test('a button does not wait for what stands beside its record', async () => {
  function Beside() {
    useRequest(load, { reloadOn: ['refresh:customer'], isBeside: true })
    const { submit } = useAction()
    return <RecordButton onPress={() => submit('')}>到达现场</RecordButton>
  }
  show(Beside)
  await act(async () => answers[0]?.reply('tips'))
  await press('到达现场')
  await press('到达现场')
  expect(send).toHaveBeenCalledTimes(2)
})
