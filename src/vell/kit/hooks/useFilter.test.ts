import { act, renderHook } from '@testing-library/react-native'
import { eventEmitter } from '@/services/events'
import { useFilter, type FilterOptions } from './useFilter'

const wuhan = { label: '武汉', value: '4201', children: [{ label: '江汉', value: '420103' }] }
const yichang = { label: '宜昌', value: '4205' }
const hubei = { label: '湖北', value: '42', children: [wuhan, yichang] }
const macau = { label: '澳门', value: '82', children: [] }
const options = [hubei, macau]

function panel(props: FilterOptions) {
  const onChange = jest.fn()
  const { result, rerender } = renderHook((changed: FilterOptions) => useFilter(changed), {
    initialProps: { options, ...props, onChange },
  })
  return {
    onChange,
    filter: () => result.current,
    labels: (level: number) =>
      result.current.retrieveOptions(level).map((record) => Reflect.get(record, 'label')),
    press: async (level: number, label: string) => {
      const record = result.current.retrieveOptions(level).find((one) => Reflect.get(one, 'label') === label)
      await act(async () => {
        result.current.onItemPress(level, record!)
        await new Promise((resolve) => setTimeout(resolve))
      })
    },
    show: (value: FilterOptions['value']) => rerender({ options, ...props, onChange, value }),
  }
}

test('a single choice is reported at its leaf; "all" clears the filter', async () => {
  const { onChange, labels, press } = panel({ level: 2 })
  expect([labels(0), labels(1)]).toEqual([['全部', '湖北', '澳门'], []])
  await press(0, '湖北')
  expect(labels(1)).toEqual(['武汉', '宜昌'])
  expect(onChange).not.toHaveBeenCalled()
  await press(1, '宜昌')
  expect(onChange).toHaveBeenLastCalledWith({ data: [[hubei, yichang]], label: '宜昌' })
  await press(0, '澳门')
  expect(onChange).toHaveBeenLastCalledWith({ data: [[macau]], label: '澳门' })
  await press(0, '全部')
  expect(onChange).toHaveBeenLastCalledWith({ data: [], label: null })
})

test('an unrestricted choice may end above the last level', async () => {
  const { onChange, labels, press } = panel({
    level: 3,
    unrestricted: true,
    deselectionTexts: ['全国', '全省'],
  })
  await press(0, '湖北')
  expect([labels(0)[0], labels(1)[0]]).toEqual(['全国', '全省'])
  await press(1, '全省')
  expect(onChange).toHaveBeenCalledWith({
    data: [[hubei, expect.objectContaining({ value: null })]],
    label: '湖北',
  })
  expect(labels(2)).toEqual([])
})

test('several choices are ticked, unticked and confirmed together', async () => {
  const toast = jest.fn()
  const subscription = eventEmitter.addListener('toast', toast)
  const { onChange, filter, press, show } = panel({ level: 2, multiple: true })
  act(() => filter().onConfirmPress())
  expect(toast).toHaveBeenCalledWith({ text: '请至少选1项' })
  subscription.remove()

  await press(0, '湖北')
  await press(1, '武汉')
  await press(1, '宜昌')
  show([]) // drawn again, without another value
  expect(filter().hasSelected(1, wuhan)).toBe(true)
  await press(1, '武汉')
  expect(filter().hasSelected(1, wuhan)).toBe(false)
  act(() => filter().onConfirmPress())
  expect(onChange).toHaveBeenCalledWith({ data: [[hubei, yichang]], label: '选中1项' })

  show([[hubei, wuhan]])
  expect([filter().hasSelected(1, wuhan), filter().getActiveIndex(1)]).toEqual([true, 0])
  show([])
  expect(filter().activeValue).toEqual([])
})

test('a choice that is offered no more does not count', async () => {
  const gone = { label: '荆州', value: '4210' }
  const { onChange, filter, press } = panel({
    level: 2,
    multiple: true,
    value: [
      [hubei, gone],
      [hubei, wuhan],
    ],
  })
  await press(1, '宜昌')
  act(() => filter().onConfirmPress())
  expect(onChange).toHaveBeenCalledWith({
    data: [
      [hubei, wuhan],
      [hubei, yichang],
    ],
    label: '选中2项',
  })
})

test('"all" among the options takes the place of the choices beside it, and they of it', async () => {
  const all = { label: '不限', value: null }
  const { filter, press } = panel({ level: 1, multiple: true, options: [all, hubei, macau] })
  await press(0, '湖北')
  await press(0, '澳门')
  await press(0, '不限')
  expect([all, hubei, macau].map((record) => filter().hasSelected(0, record))).toEqual([true, false, false])
  await press(0, '湖北')
  expect([all, hubei, macau].map((record) => filter().hasSelected(0, record))).toEqual([false, true, false])
})

test('a preset may hold as a number what the options hold as a text', async () => {
  const { filter, press } = panel({ level: 1, multiple: true, value: [[{ value: 82 }]] })
  expect([macau, hubei].map((record) => filter().hasSelected(0, record))).toEqual([true, false])
  await press(0, '澳门')
  expect(filter().hasSelected(0, macau)).toBe(false)
})
