import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { Text } from '@/kit/Text'
import { eventEmitter } from '@/services/events'
import { valueIn } from './chosen'
import { FilteredList } from './FilteredList'

const options = [
  { label: '待签约', value: 'WAIT_SIGN' },
  { label: '已签约', value: 'SIGNED' },
]

type Query = { search?: string; status?: string }

const pass = () => act(() => jest.advanceTimersByTimeAsync(600))

beforeEach(() => {
  jest.useFakeTimers()
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation((onMeasured) => onMeasured(0, 100, 375, 48))
})
afterEach(() => jest.useRealTimers())

test('rows follow the filters, the search once it is long enough, and what changes them', async () => {
  const asked: object[] = []
  const load = async ({ query, setData }: PageRequest<{ id: number }, Query>) => {
    asked.push(query)
    setData([{ id: 1 }])
  }
  render(
    <>
      <FilteredList
        placeholder="查找"
        minimum={3}
        configs={{ status: { name: '状态', options } }}
        start={{ status: { value: 'WAIT_SIGN' } }}
        query={({ keyword, status }) => ({ search: keyword?.value, status: valueIn(status, 'value') })}
        onRequest={load}
        reloadOn={['refresh:list']}
        idOf={({ id }) => id}
        renderRow={({ id }) => <Text>{`工程${id}`}</Text>}
      />
      <OverlayHost />
    </>,
  )
  const type = async (text: string) => {
    fireEvent.changeText(screen.getByPlaceholderText('查找'), text)
    await pass()
  }
  await pass()
  expect(screen.getByText('工程1')).toBeTruthy()
  expect(asked.splice(0)).toEqual([{ status: 'WAIT_SIGN' }])

  await type('浦江')
  expect(asked).toEqual([])
  fireEvent.press(screen.getByText('待签约'))
  await pass()
  fireEvent.press(screen.getByText('已签约'))
  await pass()
  expect(asked.splice(0)).toEqual([{ status: 'SIGNED' }])

  await type('浦江大')
  expect(asked.splice(0)).toEqual([{ status: 'SIGNED', search: '浦江大' }])
  act(() => eventEmitter.emit('refresh:list'))
  await pass()
  expect(asked.splice(0)).toEqual([{ status: 'SIGNED', search: '浦江大' }])
  await type('')
  expect(asked).toEqual([{ status: 'SIGNED', search: '' }])
})
