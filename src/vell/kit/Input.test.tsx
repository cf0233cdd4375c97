import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef, useState } from 'react'
import type { TextInput } from 'react-native'
import * as platform from '@/phone/platform'
import { eventEmitter } from '@/services/events'
import { Button } from './Button'
import { Input } from './Input'
import type { InputProps } from './Input'
import { OverlayHost } from './overlays/OverlayHost'

// Test renderers lay nothing out, so nothing there can be measured.
jest.mock('./overlays/anchor', () => ({
  hostFrame: { current: null },
  measureAnchor: (_anchor: unknown, _base: unknown, tell: (rect: object) => void) =>
    tell({ x: 12, y: 100, width: 300, height: 40 }),
}))

const box = (name = '名称') => screen.getByLabelText(name)
const type = (text: string, name?: string) => fireEvent.changeText(box(name), text)
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }))
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

describe('the text input', () => {
  test('keeps its own text only when its owner gives none', () => {
    const onChange = jest.fn()
    const { rerender } = render(<Input aria-label="名称" defaultValue={7} onChange={onChange} />)
    type('78')
    expect(box().props.value).toBe('78')
    rerender(<Input aria-label="名称" value={0} onChange={onChange} />)
    type('05')
    expect(onChange).toHaveBeenLastCalledWith(expect.objectContaining({ value: '05' }))
    expect(box().props.value).toBe('0')
    rerender(<Input aria-label="名称" value={null} countable />)
    expect(box().props.value).toBe('')
    screen.getByText('0/250')
  })

  describe.each(['ios', 'android'])('on %s', (name) => {
    beforeEach(() => void jest.replaceProperty(platform, 'isIOS', name === 'ios'))
    afterEach(() => jest.restoreAllMocks())

    test.each<[InputProps['keyboardType'], number, string, string, string | undefined]>([
      ['default', 250, '', ' 12 00\n', ' 12 00'],
      ['number-pad', 4, '3000', '1,200', '1200'],
      ['number-pad', 4, '3000', '1,200.00', '1200'],
      ['number-pad', 4, '3000', '1,200.50', undefined],
      ['number-pad', 4, '1234', '12345', undefined],
      ['number-pad', 4, '1200.50', '1200.5', '1200.5'],
      ['number-pad', 4, '1200.50', '1200.505', undefined],
      ['number-pad', 50, '', '6222 0212 0000\n', '622202120000'],
      ['number-pad', 50, '', '00861234', '00861234'],
      ['decimal-pad', 8, '50000.00', '510000.00', undefined], // the caret would lose its place
      ['decimal-pad', 8, '50000.00', '1,234,567.00', '1234567'],
      ['decimal-pad', 8, '', '￥ 1,200.50元', '1200.50'],
      ['decimal-pad', 8, '', '１，２００．５', '1200.5'],
      ['decimal-pad', 8, '', '。5', '0.5'],
      ['decimal-pad', 8, '', '1,5', '1,5'],
      ['decimal-pad', 8, '', '-500', '-500'],
      // Two prices stay two, for the field's rules to refuse, or aren't taken.
      ['decimal-pad', 250, '', '8000，200', '8000，200'],
      ['decimal-pad', 250, '', '800，200', '800，200'],
      ['decimal-pad', 250, '', '8000,200', '8000,200'],
      ['decimal-pad', 250, '', '1,200,50', '1,200,50'],
      ['decimal-pad', 250, '', '1,200.50,300', '1200.50,300'],
      ['decimal-pad', 250, '7', '8000元200元', undefined],
      ['number-pad', 250, '7', '¥8000/￥200', undefined],
      ['decimal-pad', 250, '7', '8000 200', undefined],
      ['decimal-pad', 250, '8000,200', '800,200', '800,200'],
      ['decimal-pad', 250, '8000 元/月 200', '8000 元/月 20', '8000 元/月 20'], // as it was stored
      ['decimal-pad', 8, '', '6666.66666667', '6666.67'],
      ['decimal-pad', 8, '', '1199.99999999', '1200.00'],
      ['decimal-pad', 6, '', '1199.99999999', '1200.0'],
      ['decimal-pad', 8, '7', '666666.66666667', undefined],
      ['numeric', 8, '7', '1200\t300', undefined],
      ['numeric', 8, '7', '￥1,200\r\n￥300\r\n', undefined],
    ])('by the keyboard "%s" takes up to %i characters: over "%s" %j is %j', (...row) => {
      const [keyboardType, maxLength, stood, typed, taken] = row
      const onChange = jest.fn()
      render(<Input aria-label="名称" {...{ keyboardType, maxLength, onChange }} defaultValue={stood} />)
      type(typed)
      expect(box().props.value).toBe(taken ?? stood)
      expect(onChange.mock.calls.map(([{ value }]) => value)).toEqual(taken === undefined ? [] : [taken])
    })

    test('joins thousands that are typed key by key', () => {
      render(<Input aria-label="名称" keyboardType="decimal-pad" />)
      for (const key of '1,200，000.50') type(`${box().props.value}${key}`)
      expect(box().props.value).toBe('1200000.50')
    })

    test('takes no digit too many of those that a busy phone hands over at once', () => {
      render(<Input aria-label="名称" keyboardType="number-pad" maxLength={4} />)
      expect(box().props.maxLength).toBeUndefined() // a phone would cut what is pasted
      act(() => ['1', '12', '123', '1234', '12345'].forEach((text) => type(text)))
      expect(box().props.value).toBe('1234')
    })
  })

  test.each([Input, Input.Number])(
    'lets new digits follow where those at its beginning are deleted',
    (Field) => {
      const onChange = jest.fn()
      const Owner = () => {
        const [value, setValue] = useState<string | number | null>('500.50')
        onChange(value)
        return (
          <Field
            aria-label="名称"
            keyboardType="decimal-pad"
            value={value}
            onChange={(change: { value: string | number | null }) => setValue(change.value)}
          />
        )
      }
      render(<Owner />)
      fireEvent(box(), 'focus', {})
      for (const text of ['50.50', '5.50', '.50']) type(text)
      expect(box().props.value).toBe('.50')
      type('8.50')
      expect(box().props.value).toBe('8.50')
      type('.50')
      fireEvent(box(), 'blur', { nativeEvent: {} })
      expect(Number(onChange.mock.lastCall?.[0])).toBe(0.5)
      expect(box().props.value).toMatch(/^0\.50?$/)
      for (const text of ['105', '05']) type(text)
      expect(box().props.value).toBe('05')
    },
  )

  test('takes a text that an iPhone tells again, as when its field is tapped, for no change', () => {
    const onChange = jest.fn()
    const { rerender } = render(<Input aria-label="名称" value="" onChange={onChange} />)
    rerender(<Input aria-label="名称" value="王工" onChange={onChange} />)
    type('王工')
    expect(onChange).not.toHaveBeenCalled()
  })

  test('keeps a stored text above its limit whole: phones cut by the limit that they are told', () => {
    render(<Input aria-label="名称" maxLength={4} defaultValue={'1'.repeat(40)} />)
    expect(box().props.maxLength).toBeGreaterThanOrEqual(40)
    type('123')
    expect(box().props.maxLength).toBeLessThan(40)
  })

  test('on iOS lets a character be composed at the end of a full text, and then counts', () => {
    const onChange = jest.fn()
    render(<Input aria-label="名称" maxLength={4} defaultValue="一二三" onChange={onChange} />)
    fireEvent(box(), 'focus', {})
    for (const [typed, taken] of [
      ['一二三zhong guo', '一二三zhong guo'],
      ['一二三中国', '一二三中'],
      ['一二zhong三中', '一二zhong三中'], // in the middle of a full text
      ['一二国三中', '一二三中'],
      ['一二三😀', '一二三'], // an emoji counts as two
      ['一二😀', '一二😀'],
      ['一二三🈀', '一二三'], // its second half is that of the emoji before
      ['一二三中z', '一二三中z'],
    ] as const) {
      type(typed)
      expect(box().props.value).toBe(taken)
    }
    fireEvent(box(), 'blur', { nativeEvent: {} })
    expect(onChange).toHaveBeenLastCalledWith(expect.objectContaining({ value: '一二三中' }))
    type('s\u2006y')
    fireEvent(box(), 'blur', { nativeEvent: {} })
    expect(onChange).toHaveBeenLastCalledWith(expect.objectContaining({ value: 'sy' }))
  })

  test('offers to clear the text while it is written in', () => {
    const input = createRef<TextInput>()
    render(<Input ref={input} aria-label="名称" defaultValue="张三" />)
    expect(screen.queryByRole('button')).toBeNull()
    fireEvent(box(), 'focus', {})
    press('清除')
    expect(box().props.value).toBe('')
    type('李四')
    act(() => input.current!.clear())
    expect(box().props.value).toBe('')
    type('李四')
    fireEvent(box(), 'blur', {})
    expect(screen.queryByRole('button')).toBeNull()
  })

  test.each([{ readOnly: true }, { disabled: true }])('is a button when it takes no text: %j', (lock) => {
    const [onPress, onChange] = [jest.fn(), jest.fn()]
    render(<Input {...lock} aria-label="项目" value="虹桥" onPress={onPress} onChange={onChange} />)
    press('项目：虹桥')
    fireEvent.changeText(screen.getByDisplayValue('虹桥', { includeHiddenElements: true }), '外滩')
    expect(onPress).toHaveBeenCalledTimes(1)
    expect(onChange).not.toHaveBeenCalled()
  })
})

describe.each(['Autocomplete', 'Search'] as const)('suggestions: %s', (kind) => {
  type Reply = (names: string[]) => void
  const replies: Record<string, Reply> = {}
  const request = jest.fn(
    (text: string) =>
      new Promise<{ name: string }[]>((resolve, reject) => {
        replies[text] = (names) =>
          names.length ? resolve(names.map((name) => ({ name }))) : reject(new Error('超时'))
      }),
  )
  const answer = async (text: string, ...names: string[]) => {
    replies[text]?.(names)
    await settle()
  }
  type ScreenProps = { triggerLength?: number; pause?: number; onChange?: jest.Mock }
  const Screen = ({ triggerLength, pause, onChange }: ScreenProps) => {
    const [value, setValue] = useState<string | null>(null)
    const Kind = Input[kind]
    return (
      <>
        <Kind
          aria-label="名称"
          request={request}
          nameKey="name"
          triggerLength={triggerLength}
          pause={pause}
          value={value}
          onChange={(event) => {
            setValue(event.value)
            onChange?.(event)
          }}
        />
        <OverlayHost />
      </>
    )
  }
  beforeEach(() => request.mockClear())

  test('only the reply for the newest text shows, and none after a choice', async () => {
    const onChange = jest.fn()
    render(<Screen onChange={onChange} />)
    fireEvent(box(), 'focus', {})
    type('宏')
    expect(request).not.toHaveBeenCalled()
    type('宏图')
    type('宏图机')
    await answer('宏图机', '宏图机械')
    await answer('宏图', '宏图建设')
    expect(screen.queryByRole('button', { name: '宏图建设' })).toBeNull()
    await settle(250)
    press('宏图机械')
    await settle()
    expect(onChange).toHaveBeenLastCalledWith({ value: '宏图机械', data: { name: '宏图机械' } })
    expect(request).toHaveBeenCalledTimes(2)
    expect(screen.queryByRole('button', { name: '宏图机械' })).toBeNull()
  })

  test('a field that is left with a whole name has chosen it, whichever reply comes last', async () => {
    const onChange = jest.fn()
    render(<Screen onChange={onChange} />)
    fireEvent(box(), 'focus', {})
    type('宏图')
    type('宏图机械')
    await answer('宏图机械', '宏图机械')
    await answer('宏图', '宏图建设')
    fireEvent(box(), 'blur', {})
    expect(onChange).toHaveBeenLastCalledWith({ value: '宏图机械', data: { name: '宏图机械' } })
  })

  test('a pressed button finds a whole name chosen, though on phones its field keeps the focus', async () => {
    const sent = jest.fn()
    const Form = () => {
      const [person, setPerson] = useState<unknown>('萧霞')
      return (
        <>
          <Screen onChange={jest.fn(({ data }) => data && setPerson(data))} />
          <Button onPress={() => sent(person)}>提交</Button>
        </>
      )
    }
    render(<Form />)
    fireEvent(box(), 'focus', {})
    type('潘德胜')
    await answer('潘德胜', '潘德胜')
    press('提交')
    await settle(50)
    expect(sent.mock.calls).toEqual([[{ name: '潘德胜' }]])
  })

  test('what has just come is not chosen by a thumb on its way to the next field', async () => {
    const onChange = jest.fn()
    render(<Screen onChange={onChange} />)
    fireEvent(box(), 'focus', {})
    type('宏大')
    onChange.mockClear()
    await answer('宏大', '宏大建筑')
    press('宏大建筑')
    expect(onChange).not.toHaveBeenCalled()
    await settle(250)
    press('宏大建筑')
    expect(onChange).toHaveBeenCalledTimes(1)
  })

  test('a failed request and a shorter text take the list away', async () => {
    render(<Screen />)
    fireEvent(box(), 'focus', {})
    for (const leave of [() => type('宏'), () => type('宏大厦')]) {
      type('宏大')
      await answer('宏大', '宏大建筑')
      screen.getByRole('button', { name: '宏大建筑' })
      leave()
      await answer('宏大厦')
      expect(screen.queryByRole('button', { name: '宏大建筑' })).toBeNull()
    }
  })

  test('a list waits for a pause to open, but drops at once what no longer fits', async () => {
    render(<Screen pause={650} />)
    fireEvent(box(), 'focus', {})
    type('宏大')
    await answer('宏大', '宏大建筑')
    expect(screen.queryByRole('button', { name: '宏大建筑' })).toBeNull()
    await settle(650)
    screen.getByRole('button', { name: '宏大建筑' })
    type('宏大厦')
    await answer('宏大厦', '宏大厦物业')
    expect(screen.queryByRole('button', { name: '宏大建筑' })).toBeNull()
  })

  test('with a trigger length of 0 an empty input suggests once it has the focus', async () => {
    render(<Screen triggerLength={0} />)
    fireEvent(box(), 'focus', {})
    await settle(500)
    await answer('', '最近的客户')
    screen.getByRole('button', { name: '最近的客户' })
    type('宏大')
    await settle()
    expect(screen.queryByRole('button', { name: '最近的客户' })).toBeNull()
  })
})

describe('the number input', () => {
  test.each([
    ['', [null]],
    ['-', []],
    ['5a', []],
    ['11', []],
    ['12.', []],
    ['8.', ['8.']],
    ['1.50', [1.5]],
  ])('typed "%s" is told as %j', (text, told) => {
    const onChange = jest.fn()
    render(<Input.Number label="台量" value={3} max={10} onChange={onChange} />)
    type(text, '台量')
    expect(onChange.mock.calls.map(([event]) => event.value)).toEqual(told)
    expect(box('台量').props.value).toBe('3')
  })

  test.each([
    ['3.5', { whole: true }, 3, '3.'],
    ['.5', { whole: false }, 0.5, '0.5'],
    ['.5', { whole: true, min: 1 }, null, '0.'],
    ['1.05', { whole: false }, 1.05, '1.05'],
    ['3.<', { whole: true }, 3, '3'],
    ['05', { whole: true }, 5, '5'],
  ])('the keys "%s" make no other number: %j', (keys, { whole, ...props }, value, shown) => {
    let count: unknown
    const Screen = () => {
      const [number, setNumber] = useState<number | string | null>(null)
      count = number
      const change = (next: number | string | null) =>
        setNumber(whole && next !== null ? Math.trunc(Number(next)) : next)
      return <Input.Number {...props} label="台量" value={number} onChange={(event) => change(event.value)} />
    }
    render(<Screen />)
    for (const key of keys) {
      const text = String(box('台量').props.value)
      type(key === '<' ? text.slice(0, -1) : text + key, '台量')
    }
    expect([count, box('台量').props.value]).toEqual([value, shown])
  })

  test.each([
    { value: '8.', max: 10, button: '增加', told: [9] },
    { value: 9.5, max: 10, button: '增加', told: [], toast: '最大值为10' },
    { value: 9.5, max: 10, maxTip: '库存不足', button: '增加', told: [], toast: '库存不足' },
    { value: 10, max: 10, button: '增加', told: [] },
    { value: null, button: '增加', told: [1] },
    { value: 1, min: 1, button: '减少', told: [] },
    { value: 1.5, min: 1, button: '减少', told: [] },
    { value: 0, button: '减少', told: [-1] },
    { value: null, min: 2, button: '增加', told: [2] },
    { value: 5, max: 2, button: '减少', told: [2] },
    { value: 1, max: 5, text: '12', told: [], toast: '最大值为5' },
  ])('a step or a typed number: %j', ({ button, text = '', told, toast, ...props }) => {
    const [onChange, onToast] = [jest.fn(), jest.fn()]
    const { remove } = eventEmitter.addListener('toast', ({ text }) => onToast(text))
    render(<Input.Number {...props} label="台量" onChange={onChange} />)
    if (button) press(button)
    else type(text, '台量')
    remove()
    expect(onChange.mock.calls.map(([event]) => event.value)).toEqual(told)
    expect(onToast.mock.calls).toEqual(toast ? [[toast]] : [])
  })
})

test('a group holds every text behind its label, from nothing on', () => {
  const onChange = jest.fn()
  const fields = [
    { name: 'length', label: '长' },
    { name: 'width', label: '宽' },
  ]
  const { rerender } = render(<Input.Group fields={fields} value={null} onChange={onChange} />)
  type('3', '长')
  const value = { length: '长3', width: '宽' }
  expect(onChange).toHaveBeenLastCalledWith({ value })
  rerender(<Input.Group fields={fields} value={value} onChange={onChange} />)
  expect(box('长').props.value).toBe('3')
  expect(box('宽').props.value).toBe('')
})

test('a stuck label can neither be deleted nor entered, and every keystroke is told at once', () => {
  const onChange = jest.fn()
  render(<Input.StickTags options={[{ name: 'next', label: '下一步' }]} value={null} onChange={onChange} />)
  const line = () => box('下一步')
  const steps = [
    ['下一步回访', '回访'],
    ['下一回访', '回访'],
    ['', ''],
  ]
  for (const [typed, text] of steps) {
    fireEvent.changeText(line(), typed)
    expect(onChange.mock.lastCall[0].value).toEqual({ next: text })
    expect(line().props.value).toBe(`下一步${text}`)
  }
  fireEvent(line(), 'selectionChange', { nativeEvent: { selection: { start: 0, end: 1 } } })
  expect(line().props.selection).toEqual({ start: 3, end: 3 })
})
