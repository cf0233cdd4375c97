/*
 * Checks the kit's choice inputs and how they behave when several presses and text changes arrive
 * together. The first tests give Selector, Radio.Group and Toggle fixed values and look at what
 * onChange is told, while the request tests decide when and in what order replies come. The last
 * two run small forms with real state on fake timers, because there the outcome depends on whether
 * a render happens between two handlers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Button } from './Button'
import { InputNumber } from './InputNumber'
import { InputText } from './InputText'
import { Radio } from './Radio'
import { Selector } from './Selector'
import { Toggle } from './Toggle'
import { UploaderImage } from './UploaderImage'

const options = [1, 2, 3].map((value) => ({ label: `选项${value}`, value }))
const press = (role: 'radio' | 'checkbox' | 'switch', name?: string) =>
  fireEvent.press(screen.getByRole(role, { name }))
/**
 * Gives the chosen values in the order of the options, not of the presses. An option drawn under
 * another role counts as unchecked.
 */
const checked = (role: 'radio' | 'checkbox') =>
  options
    .filter(({ label }) => screen.queryByRole(role, { name: label, checked: true }))
    .map(({ value }) => value)

// A row without `told` expects no call at all, as when a press would go below min, above max or
// hit a disabled option. Pressing a chosen option takes it out, [1, 3] to [1]; a new one goes to
// the end, [1, 3, 2], unsorted.
test.each([
  { value: 1, pressed: 1, told: 1 },
  { value: 1, pressed: 2, told: 2 },
  { value: undefined, pressed: 3, told: 3 },
  { multiple: true, value: [1, 3], pressed: 3, told: [1] },
  { multiple: true, value: [1, 3], pressed: 2, told: [1, 3, 2] },
  { multiple: true, value: null, pressed: 2, told: [2] },
  { multiple: true, value: [1], min: 1, pressed: 1 },
  { multiple: true, value: [1, 3], max: 2, pressed: 2 },
  { max: 3, value: [1, 3], pressed: 2, told: [1, 3, 2] },
  // 9 is offered no more.
  { multiple: true, value: [1, 9], max: 2, pressed: 2, told: [1, 2] },
  { value: 1, disabledValues: [2], pressed: 2 },
  { value: 1, disabled: true, pressed: 3 },
])('a selector: %j', ({ pressed, told, ...props }) => {
  const onChange = jest.fn()
  render(<Selector<(typeof options)[0]> {...props} options={options} onChange={onChange} />)
  // A max of 3 without `multiple` still reports a list, so that row has to look for checkboxes as
  // well.
  const role = Array.isArray(told) || props.multiple ? 'checkbox' : 'radio'
  // Brings single values, lists and nothing to one form: 1 gives [1], null gives []. The 9 has no
  // option that could be checked.
  expect(checked(role)).toEqual([props.value ?? []].flat().filter((value) => value !== 9))
  press(role, `选项${pressed}`)
  const data = options[pressed - 1]
  expect(onChange.mock.calls).toEqual(
    told === undefined ? [] : [[{ value: told, label: data?.label, data, item: data }]],
  )
})

test('options load again with another request, whose reply counts', async () => {
  const replies: ((records: typeof options) => void)[] = []
  const request = () => new Promise<typeof options>((resolve) => replies.push(resolve))
  const { rerender } = render(<Selector request={() => request()} />)
  rerender(<Selector request={() => request()} />)
  // Each render passes a new arrow function, hence two requests. The second is answered first and
  // the outdated first one last, so a Selector that took whichever reply came last would show 选项1.
  await act(async () => {
    replies[1]?.([options[1]!])
    replies[0]?.([options[0]!])
  })
  expect(screen.getAllByRole('radio')).toHaveLength(1)
  screen.getByText('选项2')
})

test('the last options stay in sight while others load, and cannot be chosen', async () => {
  const onChange = jest.fn()
  const { rerender } = render(<Selector request={async () => options} onChange={onChange} />)
  await screen.findByText('选项3')
  // Does nothing until the second request runs and puts its resolve here, which keeps that load
  // open while 选项3 is pressed.
  let answer = (_: typeof options) => {}
  const request = () => new Promise<typeof options>((resolve) => (answer = resolve))
  rerender(<Selector request={request} onChange={onChange} />)
  press('radio', '选项3')
  expect(onChange).not.toHaveBeenCalled()
  await act(async () => answer(options.slice(0, 1)))
  expect(screen.queryByText('选项3')).toBeNull()
  press('radio', '选项1')
  expect(onChange).toHaveBeenCalledWith(expect.objectContaining({ value: 1 }))
})

test('options that did not come can be asked for again', async () => {
  // Fails once and then succeeds, so the two calls counted below are the first load and the one
  // retry.
  const request = jest.fn().mockRejectedValueOnce(new Error('网络异常')).mockResolvedValue(options)
  render(<Selector request={request} />)
  const link = await screen.findByText('加载失败，点击重试')
  await act(async () => fireEvent.press(link))
  expect(screen.getAllByRole('radio')).toHaveLength(options.length)
  expect(request).toHaveBeenCalledTimes(2)
})

test.each([
  ['{label, value}', options],
  ['{label, trueValue}', options.map(({ label, value }) => ({ label, trueValue: value }))],
])('a radio group of %s checks the one that is chosen', (_, given) => {
  const onChange = jest.fn()
  render(<Radio.Group options={given} value={2} onChange={onChange} />)
  expect(checked('radio')).toEqual([2])
  press('radio', '选项3')
  expect(onChange).toHaveBeenCalledWith({ value: 3, label: '选项3' })
})

// Only a value equal to trueValue counts as on. Both 2 and null read as off, so a press reports 1
// for them, just as it does for 0.
test.each([
  [1, true, 0],
  [0, false, 1],
  [2, false, 1],
  [null, false, 1],
])('a switch between 1 and 0 at %j', (value, isOn, told) => {
  const onChange = jest.fn()
  render(<Toggle label="加急" trueValue={1} falseValue={0} value={value} onChange={onChange} />)
  expect(screen.getByRole('switch', { checked: isOn, name: '加急' })).toBeTruthy()
  press('switch')
  expect(onChange).toHaveBeenCalledWith({ value: told, label: '加急' })
})

test('what a busy phone hands over at once counts one after another', () => {
  jest.useFakeTimers()
  const onSave = jest.fn()
  function Form() {
    // Both handlers spread the `form` of the render they belong to. Run without a render in
    // between, the second would write back the old state and lose the first change, so this form
    // reveals whether handlers wait for each other.
    const [form, setForm] = useState({ kinds: [] as number[], note: '' })
    return (
      <>
        <Selector
          multiple
          options={options}
          value={form.kinds}
          onChange={({ value }) => setForm({ ...form, kinds: value })}
        />
        <InputText
          value={form.note}
          onChange={({ value }) => setForm({ ...form, note: value })}
          onDone={() => undefined}
        />
        <Button onPress={() => onSave(form)}>保存</Button>
      </>
    )
  }
  render(<Form />)
  // Stamps the touch first and moves the clock afterwards, so the press arrives `time`
  // milliseconds after the finger, as on a phone that was busy.
  const touchBefore = (time: number) => {
    const touch = { nativeEvent: { timestamp: performance.now() } }
    jest.advanceTimersByTime(time)
    return touch
  }
  let touch = touchBefore(1000)
  act(() => {
    for (const { label } of options) fireEvent.press(screen.getByRole('checkbox', { name: label }), touch)
  })
  // A separate act for each 50 ms lets React render between one press and the next.
  options.forEach(() => act(() => jest.advanceTimersByTime(50)))
  expect(checked('checkbox')).toEqual([1, 2, 3])
  const note = screen.getByPlaceholderText('请输入')
  // The last text equals the one the form started with, and the field must still show it instead
  // of keeping 错.
  act(() => ['错', ''].forEach((text) => fireEvent.changeText(note, text)))
  expect(note.props.value).toBe('')
  fireEvent(note, 'focus', {})
  touch = touchBefore(1000)
  // Text, choice and save come in one batch. Save must see both changes before it: [1, 2, 3]
  // without 1 is [2, 3], and the note is 急.
  act(() => {
    fireEvent.changeText(note, '急')
    fireEvent.press(screen.getByRole('checkbox', { name: '选项1' }), touch)
    fireEvent.press(screen.getByRole('button', { name: '保存' }), touch)
  })
  for (let turn = 0; turn < 5; turn++) act(() => jest.advanceTimersByTime(50))
  expect(onSave.mock.calls).toEqual([[{ kinds: [2, 3], note: '急' }]])
  jest.useRealTimers()
})

test('an impatient second press on a switch or a delete badge is the first one, while each step of a number counts', () => {
  jest.useFakeTimers()
  function Form() {
    const [isUrgent, setUrgent] = useState<unknown>(false)
    const [count, setCount] = useState<unknown>(1)
    const [kind, setKind] = useState<unknown>(1)
    const [photos, setPhotos] = useState(['甲', '乙', '丙', '丁'].map((url) => ({ url })))
    const save = () => onSave({ isUrgent, count, kind, photos: photos.map(({ url }) => url).join('') })
    return (
      <>
        <Toggle value={isUrgent} onChange={({ value }) => setUrgent(value)} />
        <InputNumber value={Number(count)} onChange={({ value }) => setCount(value)} />
        <Selector options={options} value={kind} onChange={({ value }) => setKind(value)} />
        <UploaderImage value={photos} onChange={({ value }) => setPhotos(value as typeof photos)} />
        <Button onPress={save}>保存</Button>
      </>
    )
  }
  const onSave = jest.fn()
  render(<Form />)
  const toggle = screen.getByRole('switch')
  const [more] = screen.getAllByRole('button', { name: '增加' })
  const [first, second] = screen.getAllByRole('button', { name: '删除图片' })
  const [one, other] = screen.getAllByRole('radio')
  const save = screen.getByRole('button', { name: '保存' })
  // All presses share one timestamp and one act, so no render comes between them, and the buttons
  // are those found before the first press.
  const pressAtOnce = (...buttons: (typeof toggle | undefined)[]) => {
    const touch = { nativeEvent: { timestamp: performance.now() } }
    act(() => buttons.forEach((button) => fireEvent.press(button!, touch)))
  }
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time))
  // Runs 500 ms in steps of 50, with room for renders in between, and then returns what the latest
  // save was given.
  const saved = () => {
    for (let turn = 0; turn < 10; turn++) wait(50)
    return onSave.mock.lastCall?.[0]
  }
  wait(1000)
  // The doubled toggle counts once and gives true, while three steps raise 1 to 4. The doubled
  // first badge removes 甲 only and the second one 乙, which leaves 丙丁. Of the two radios the later
  // press wins, so kind ends at 1.
  pressAtOnce(toggle, toggle, more, more, more, first, first, second, other, one)
  wait(60)
  // Who saves while the others still wait for their turn has pressed last.
  pressAtOnce(save)
  expect(saved()).toEqual({ isUrgent: true, count: 4, kind: 1, photos: '丙丁' })
  // Starts from true. This press turns the switch off and the one 20 ms later turns it on again,
  // so true is saved only if both count.
  pressAtOnce(toggle)
  wait(20)
  // He has seen it, though the phone has had no rest since.
  pressAtOnce(toggle)
  pressAtOnce(save)
  expect(saved()).toMatchObject({ isUrgent: true })
  jest.useRealTimers()
})
