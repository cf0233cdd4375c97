import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { loadLayout } from '../../../../../scripts/tools/layOut'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import type { Phase } from '@/kit/ListStatus'
import { eventEmitter } from '@/services/events'
import { FilterBar } from './FilterBar'
import type { ValuesOf } from './types'

const staff = [
  { id: 7, name: '罗敏' },
  { id: 8, name: '高翔' },
]
const reply = [null, {}, ...staff] as typeof staff
const configs = {
  salesBdIds: { name: '维护BD', options: reply, labelKey: 'name', valueKey: 'id', multiple: true },
  status: { name: '状态', options: [{ label: '待签约', value: 'WAIT_SIGN' }] },
}
const extraConfigs = {
  days: { name: '租期', options: [{ label: '一周内', value: 7 }] },
  rent: { name: '月租金', options: [{ label: '2千以下', value: 2000 }], multiple: true },
}

const pass = (ms = 500) => act(() => jest.advanceTimersByTime(ms))
const press = (name: string) => {
  fireEvent.press(screen.getByText(name))
  pass()
}

beforeEach(() => {
  jest.useFakeTimers()
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation((onMeasured) => onMeasured(0, 100, 375, 48))
})
afterEach(() => jest.useRealTimers())

function open(props: { defaultValue?: ValuesOf<typeof configs, typeof extraConfigs> } = {}) {
  const onChange = jest.fn()
  render(
    <>
      <FilterBar configs={configs} extraConfigs={extraConfigs} searchable {...props} onChange={onChange} />
      <OverlayHost />
    </>,
  )
  return onChange
}

test('every report holds all that is set: choices, criteria and the search text', () => {
  const onChange = open({ defaultValue: { keyword: { value: '王' }, status: { value: 'WAIT_SIGN' } } })
  const status = { value: 'WAIT_SIGN' }
  press('维护BD')
  press('高翔')
  press('确认')
  const salesBdIds = { data: [[staff[1]]], label: '选中1项', value: staff[1] }
  expect(onChange).toHaveBeenLastCalledWith({ keyword: { value: '王' }, status, salesBdIds })

  press('筛选')
  press('一周内')
  press('2千以下')
  press('确定')
  const criteria = {
    days: expect.objectContaining({ value: 7, label: '一周内' }),
    rent: expect.objectContaining({ value: [2000] }),
  }
  expect(onChange).toHaveBeenLastCalledWith({ keyword: { value: '王' }, status, salesBdIds, ...criteria })

  press('筛选')
  press('重置')
  press('确定')
  expect(onChange).toHaveBeenLastCalledWith({ keyword: { value: '王' }, status, salesBdIds })
})

test('"all" of a list gives its button the name back; an empty choice is no choice', () => {
  const toast = jest.fn()
  const listener = eventEmitter.addListener('toast', toast)
  const onChange = open({ defaultValue: { status: { value: 'WAIT_SIGN' } } })
  press('待签约')
  press('全部')
  expect(onChange).toHaveBeenLastCalledWith({ status: { data: [], label: null, value: {} } })
  expect(screen.getByText('状态')).toBeTruthy()

  press('维护BD')
  press('确认')
  expect(toast).toHaveBeenCalledWith({ text: '请至少选1项' })
  expect(onChange).toHaveBeenCalledTimes(1)
  listener.remove()
})

test('typing closes an open panel, but not what an iPhone tells as the box loses the focus to its button', () => {
  open()
  const box = screen.getByLabelText('搜索')
  fireEvent(box, 'focus', {})
  press('状态')
  fireEvent.changeText(box, '王')
  pass()
  expect(screen.getByText('待签约')).toBeTruthy()
  fireEvent(box, 'focus', {})
  fireEvent.changeText(box, '王工')
  pass()
  expect(screen.queryByText('待签约')).toBeNull()
})

test('a panel that opens before its choices waits for them, and offers another try', () => {
  const refresh = jest.fn()
  const bar = (phase: Phase, options: typeof staff = []) => (
    <>
      <FilterBar
        configs={{ staff: { name: '维护BD', options, labelKey: 'name', source: { phase, refresh } } }}
      />
      <OverlayHost />
    </>
  )
  const { rerender } = render(bar('loading'))
  press('维护BD')
  expect(screen.getByLabelText('加载中')).toBeTruthy()
  rerender(bar('failed'))
  press('重新加载')
  expect(refresh).toHaveBeenCalledTimes(1)
  rerender(bar('idle', staff))
  expect(screen.getByText('高翔')).toBeVisible()
})

test('a phone shows the names of filters beside a search whole', async () => {
  const layOut = await loadLayout()
  render(<FilterBar searchable configs={{ staff: { name: '维护BD' }, state: { name: '转派状态' } }} />)
  const { texts } = layOut(screen.toJSON())
  expect(texts.map(({ text, isCut }) => isCut || text)).toEqual(
    expect.arrayContaining(['维护BD', '转派状态']),
  )
})
