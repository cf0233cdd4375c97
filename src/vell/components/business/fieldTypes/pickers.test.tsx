/*
 * Mounts pickers on their own, without a form, and checks what they show and what they report
 * through `onChange`. Some open a screen, recorded in `opened`, and get their answer as an event
 * or through a callback in the route's parameters; others open a sheet, which needs the overlay
 * host beside them. As `onChange` is a mock, a reported value does not come back by itself: a test
 * that needs it draws the picker again with the new value. The route list, the store and the
 * failing `fetch` are shared by all tests here.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { Apis } from '@/services/apis'
import { provideNavigation } from '@/services/context'
import type { AppNavigation } from '@/services/context'
import { eventEmitter } from '@/services/events'
import type { EventName } from '@/services/events'
import { store } from '@/services/store'
import { debtOf } from '../project/debts'
import { Picker } from './Picker'
import { PickerDate } from '../fields/PickerDate'

// Pickers that keep an id load its record; here the server is away.
jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error())

/**
 * Gets the way of opening as its first argument, so the path is the second and the parameters are
 * the third.
 */
const opened = jest.fn()
/**
 * Kept as one array that a test can extend to put a screen on top; whoever adds a route has to
 * take it off again.
 */
const routes: { name: string }[] = [{ name: '/form' }]
provideNavigation({
  push: (...target: unknown[]) => opened('push', ...target),
  navigate: (...target: unknown[]) => opened('navigate', ...target),
  // The index stays 0 even when a route is added, so the test with a second route rests on the
  // list alone.
  getState: () => ({ index: 0, routes }),
} as Partial<AppNavigation> as AppNavigation)

beforeEach(() => opened.mockClear())

/**
 * The table below mixes components with different props; this loose type lets one loop draw them
 * all.
 */
type AnyPicker = ComponentType<{ value?: unknown; onChange: (change: unknown) => void; multiple?: boolean }>

/** Presses all buttons: one of them opens the picking screen. */
const ask = () =>
  act(async () => screen.getAllByRole('button').forEach((opener) => void fireEvent.press(opener)))
/**
 * Wrapped in a synchronous `act`, so what the answer changes is drawn before the next line.
 */
const emit = (event: EventName, answer: unknown) => act(() => eventEmitter.emit(event, answer))

it('never looks empty while the record of an id is on its way, or could not be had', async () => {
  render(<Picker.Project value={5} onChange={jest.fn()} />)
  // The id is known but its record is not, so the field shows that it is loading instead of its
  // placeholder.
  expect(screen.getByText('加载中')).toBeOnTheScreen()
  expect(await screen.findByText('加载失败')).toBeOnTheScreen()
})

it('keeps the place of what a record tells, and loads none that the form knows', async () => {
  const { rerender } = render(<Picker.Customer value={5} />)
  // The label is there but hidden while the record loads, which holds its room; once loading has
  // failed it is gone.
  expect(screen.getByText('联系方式', { includeHiddenElements: true })).toBeOnTheScreen()
  await screen.findByText('加载失败')
  expect(screen.queryByText('联系方式')).toBeNull()
  // A form may get its values after its fields are drawn.
  rerender(<Picker.Customer value="6" record={{ id: 6, name: '周涛' }} />)
  // The text "6" fits the record with the number 6, so the name shows at once and nothing is
  // loaded.
  expect(screen.getByText('周涛')).toBeOnTheScreen()
  // The record now belongs to someone else. The field must load 7 and not go on showing the name
  // that it was given.
  rerender(<Picker.Customer value={7} record={{ id: 6, name: '周涛' }} />)
  expect(screen.getByText('加载中')).toBeOnTheScreen()
})

describe('answers of picking screens', () => {
  const customer = { id: '7', name: '周涛' }
  const project = { id: 8, projectName: '二期厂房' }
  const line = { spuId: '1', num: 2 }
  const company = { id: 3, name: '宏达' }

  // A row names the case, the picker, its props, the event, the answer and the expected change;
  // undefined means that nothing may be reported. Customer and project report an id, the sales
  // person and the debtor a whole record. Ids are compared across text and number: a line with
  // spuId 1 replaces the one with '1', and company '3' counts as known.
  it.each<[string, unknown, object, EventName, unknown, unknown]>([
    ['a customer', Picker.Customer, {}, 'pick:customer', customer, { value: '7' }],
    [
      'several customers',
      Picker.Customer,
      { multiple: true },
      'pick:customer:multiple',
      { 7: customer },
      { value: { 7: customer } },
    ],
    [
      'one customer where several are wanted',
      Picker.Customer,
      { multiple: true },
      'pick:customer',
      customer,
      undefined,
    ],
    ['a project', Picker.Project, {}, 'pick:project', project, { value: 8 }],
    [
      'a sales person',
      Picker.BusinessDeveloper,
      {},
      'pick:businessDeveloper',
      { id: 1 },
      { value: { id: 1 } },
    ],
    ['a debtor', Picker.Debtor, {}, 'change:debtor-picker', { value: { id: 2 } }, { value: { id: 2 } }],
    [
      'a further company',
      Picker.Enterprise,
      { value: [company] },
      'change:enterprise',
      { id: 4 },
      { value: [company, { id: 4 }] },
    ],
    ['a known company', Picker.Enterprise, { value: [company] }, 'change:enterprise', { id: '3' }, undefined],
    [
      'no contract',
      Picker.PickerRelateContact,
      {},
      'pick:relate-contract',
      { contractInfo: { projectName: '库内' } },
      { value: { projectName: '库内' } },
    ],
    ['machines', Picker.Device, {}, 'change:device', { 1: line }, { value: [line] }],
    [
      'a changed line',
      Picker.Device,
      { value: [line] },
      'change:device-form',
      { value: { spuId: 1, num: 3 } },
      { value: [{ spuId: 1, num: 3 }] },
    ],
    [
      'a deleted line',
      Picker.Device,
      { value: [line] },
      'change:device-form',
      { value: { spuId: '1', num: 0 } },
      { value: [] },
    ],
    [
      'an unknown line',
      Picker.Device,
      { value: [line] },
      'change:device-form',
      { value: { spuId: '9', num: 1 } },
      { value: [line] },
    ],
    ['what is locked', Picker.Project, { disabled: true }, 'pick:project', project, undefined],
  ])('%s', async (_, Field, props, event, answer, change) => {
    const onChange = jest.fn()
    const Item = Field as AnyPicker
    render(<Item {...props} onChange={onChange} />)
    // A picker takes an answer only after it has asked. The locked one cannot ask, so the same
    // answer passes it by.
    await ask()
    // Pressing all the buttons can itself cause a report, as where a row has a button of its own;
    // only what follows the answer counts.
    onChange.mockClear()
    emit(event, answer)
    // Compares just the keys listed in the row; a picker may report more beside the value.
    if (change) expect(onChange).toHaveBeenCalledWith(expect.objectContaining(change))
    else expect(onChange).not.toHaveBeenCalled()
  })

  it('reach the field that has asked last, of those that are still there', async () => {
    const [below, above] = [jest.fn(), jest.fn()]
    const form = (isCovered: boolean) => (
      <>
        <Picker.Project aria-label="下面" onChange={below} />
        {isCovered ? <Picker.Project aria-label="上面" onChange={above} /> : null}
      </>
    )
    const { rerender } = render(form(true))
    // The order matters: the upper field asks last and so gets the first answer, although the
    // lower one is waiting too.
    for (const label of [/^下面/, /^上面/]) {
      await act(async () => fireEvent.press(screen.getByLabelText(label)))
    }
    emit('pick:project', project)
    expect([below, above].map(({ mock }) => mock.calls.length)).toEqual([0, 1])
    // Takes the upper field away. The lower one has not been answered yet, so the next answer is
    // its own, and the counts go from 0 and 1 to 1 and 1.
    rerender(form(false))
    emit('pick:project', project)
    expect([below, above].map(({ mock }) => mock.calls.length)).toEqual([1, 1])
  })

  it('show at once, and go with the value', async () => {
    const onChange = jest.fn()
    const { rerender } = render(<Picker.Project aria-label="工程" onChange={onChange} />)
    await ask()
    emit('pick:project', project)
    // The form may hold the id as a text.
    for (const value of [8, '8']) {
      // Plays the part of the form, which hands the reported id back. Since `fetch` fails, the
      // name can only come from the answer that the picker has kept.
      rerender(<Picker.Project aria-label="工程" value={value} onChange={onChange} />)
      expect(screen.getByLabelText('工程：二期厂房')).toBeVisible()
    }
    // The kept name belongs to the id: without a value it must not show any more.
    rerender(<Picker.Project aria-label="工程" value={null} onChange={onChange} />)
    expect(screen.getByLabelText('工程：请选择')).toBeVisible()
  })
})

it('hands its settings to the picking screen, and opens it once', async () => {
  const props = {
    'aria-label': '客户',
    placeholder: '选一个',
    disabledValues: [{ id: 1 }],
    onChange: jest.fn(),
  }
  const { rerender } = render(<Picker.Customer {...props} disabled />)
  const press = () => act(async () => fireEvent.press(screen.getByLabelText('客户：选一个')))
  // Locked, so the press opens nothing; the same press after the redraw does.
  await press()
  expect(opened).not.toHaveBeenCalled()

  rerender(<Picker.Customer {...props} />)
  await press()
  // Without a value the picking screen gets an empty object as its starting choice, not undefined.
  expect(opened).toHaveBeenCalledWith('push', '/customer/picker', {
    disabledValues: [{ id: 1 }],
    defaultValue: {},
  })
  // Stands for the picking screen being open, so a second quick press finds it there and the count
  // stays at 1.
  routes.push({ name: '/customer/picker' })
  await press()
  expect(opened).toHaveBeenCalledTimes(1)
  // The list outlives this test and is not reset before the next one, where the leftover route
  // would still be on top.
  routes.pop()
})

it('changes the authorizer who was edited, also when his id comes back as a text', async () => {
  const onChange = jest.fn()
  const other = { id: 2, authorizerName: '李芳' }
  render(<Picker.Authorizer value={[{ id: 1, authorizerName: '王军' }, other]} onChange={onChange} />)
  await act(async () => fireEvent.press(screen.getByLabelText('修改王军')))
  // The screen answers through a function in its parameters here, not through an event.
  opened.mock.lastCall[2].callback({ id: '1', authorizerName: '王建军' })
  // The entry keeps its number 1 and its place in the list, and takes over the new name.
  expect(onChange).toHaveBeenCalledWith({ value: [{ id: 1, authorizerName: '王建军' }, other] })
})

it.each([
  ['all of them at first', null, [1, 2]],
  ['those that were chosen when a visit is continued, as they stand now', [{ projectId: '2' }], [2]],
  ['all of them once the chosen ones are paid', [{ projectId: 3 }], [1, 2]],
])('a customer’s debts: %s', async (_, chosen, ids) => {
  // These are the debts still open: projects 1 and 2, with 10 each. Project 3 is missing, which
  // makes it a paid one.
  const debts = [1, 2].map((projectId) => ({ projectId, amount2Pay: 10 }))
  jest.spyOn(Apis.project, 'receivableProjectList').mockResolvedValue(debts)
  const onChange = jest.fn()
  // The chosen entries carry no amount, so a correct sum can only come from the list just loaded.
  render(<Picker.DebtProject customerId={7} value={chosen && debtOf(chosen)} onChange={onChange} />)
  // Gives the mocked list a turn to arrive, since the picker reports without being pressed.
  await act(async () => undefined)
  const expected = debtOf(debts.filter(({ projectId }) => ids.includes(projectId)))
  // Compares all calls, so a second report of the same choice would fail as well.
  expect(onChange.mock.calls).toEqual([[{ value: expected }]])
})

// Numbers and numeric texts add up to a text with two decimals: 12.5 + 7.5 gives 20.00. One amount
// that is missing or no number makes the whole sum null, so that a part is never shown as the
// total.
it.each([
  [[12.5, '7.5'], '20.00'],
  [[0, null], null],
  [[5, undefined], null],
  [[5, 'viel'], null],
])('sums the debts %j to %s', (amounts, sum) => {
  expect(debtOf(amounts.map((amount2Pay) => ({ amount2Pay }))).amount2Pay).toBe(sum)
})

// The value has a day and a time in each case; the mode decides which part is shown. Confirming
// without a turn must report just that part.
it.each([
  [{}, '2026-05-01'],
  [{ mode: 'minute' }, '2026-05-01 10:30'],
  [{ mode: 'time' }, '10:30'],
])('a form date %j starts at its value and reports it in its format', async (settings, text) => {
  const onChange = jest.fn()
  render(
    <>
      <PickerDate {...settings} aria-label="日期" value="2026-05-01 10:30" onChange={onChange} />
      <OverlayHost />
    </>,
  )
  fireEvent.press(screen.getByLabelText(`日期：${text}`))
  fireEvent.press(screen.getByText('确定'))
  expect(onChange).toHaveBeenCalledWith({ value: text })
})

it('opens the wheels of a moment where it stands', () => {
  const onChange = jest.fn()
  render(
    <>
      <Picker.DateTime aria-label="进场" value="2031-05-06 10:30" onChange={onChange} />
      <OverlayHost />
    </>,
  )
  fireEvent.press(screen.getByLabelText('进场：2031-05-06 10:30'))
  fireEvent.press(screen.getByText('确定'))
  // Nothing was turned, so wheels that opened anywhere else would report another moment here.
  expect(onChange).toHaveBeenCalledWith({ value: '2031-05-06 10:30' })
})

describe('wheels', () => {
  // One branch with two leaves and one plain leaf, so the number of wheels depends on the row
  // chosen in the first.
  const options = [
    {
      label: '厂房',
      value: 1,
      children: [
        { label: '钢结构', value: 11 },
        { label: '混凝土', value: 12 },
      ],
    },
    { label: '学校', value: 2 },
  ]
  const onChange = jest.fn()
  // Moves a wheel by one row through its accessibility action, as scrolling cannot be played here.
  // Increment goes down the list, decrement up.
  const turn = (wheel: string, actionName = 'increment') =>
    fireEvent(screen.getByLabelText(wheel), 'accessibilityAction', { nativeEvent: { actionName } })
  const press = (text: string) => fireEvent.press(screen.getByText(text))
  // Clears the shared mock first, so a test counts only its own reports.
  const open = (value?: unknown, tree: object[] = options) => {
    onChange.mockClear()
    render(
      <>
        <Picker aria-label="类型" value={value} options={tree} onChange={onChange} />
        <OverlayHost />
      </>,
    )
    fireEvent.press(screen.getByLabelText(/^类型：/))
  }

  it('stand on the value and report the path to another leaf', () => {
    open(11)
    expect(screen.getByLabelText('类型：钢结构')).toBeTruthy()
    // The second wheel is labelled with the branch it belongs to. One step takes it from 钢结构 to
    // 混凝土.
    turn('厂房')
    press('确定')
    const [branch] = options
    // `data` holds the path from the root to the leaf, while value and label are those of the leaf
    // alone.
    expect(onChange).toHaveBeenCalledWith({
      value: 12,
      label: '混凝土',
      data: [branch, branch?.children?.[1]],
    })
  })

  it('report nothing while a branch is open, nor what was cancelled before', () => {
    open()
    // The wheel starts on the blank row, so one step reaches 厂房. Its children are not chosen yet,
    // and confirming such a half path reports nothing.
    turn('选项')
    press('确定')
    expect(onChange).not.toHaveBeenCalled()

    fireEvent.press(screen.getByLabelText(/^类型：/))
    // Two steps reach the leaf 学校, which would be reported if it were confirmed. After the cancel
    // the wheels have to start afresh.
    turn('选项')
    turn('选项')
    press('取消')
    fireEvent.press(screen.getByLabelText(/^类型：/))
    press('确定')
    expect(onChange).not.toHaveBeenCalled()
  })

  it('report what was chosen in them once more when it is confirmed again', () => {
    open(2)
    // The wheels have not been touched and show what the field already holds, so there is no
    // change to report.
    press('确定')
    expect(onChange).not.toHaveBeenCalled()
    const confirmAgain = (...ways: string[]) => {
      fireEvent.press(screen.getByLabelText(/^类型：/))
      ways.forEach((way) => turn('选项', way))
      press('确定')
    }
    // Up to 厂房 and back to 学校: the result is the old value, but it was chosen by hand and is
    // reported.
    confirmAgain('decrement', 'increment')
    // No turn this time, yet the choice made before still stands in the wheels and is reported
    // again.
    confirmAgain()
    const school = { value: 2, label: '学校', data: [options[1]] }
    expect(onChange.mock.calls).toEqual([[school], [school]])
  })

  it('empty the field by the blank row', () => {
    open(2)
    // From 学校 the first step leads to 厂房, the second to the blank row above it.
    turn('选项', 'decrement')
    turn('选项', 'decrement')
    press('确定')
    // The blank row is an empty object in the path, so value and label come out as undefined.
    expect(onChange).toHaveBeenCalledWith({ value: undefined, label: undefined, data: [{}] })
  })

  it('bear a tree without anything, and a value that is not in it', () => {
    open('旧值', [])
    // A value that the tree does not know is shown as it is instead of looking like an empty
    // field.
    expect(screen.getByLabelText('类型：旧值')).toBeTruthy()
    press('确定')
    expect(onChange).not.toHaveBeenCalled()
  })

  it('show no bare id while the names are on their way', async () => {
    const request = jest.fn(async () => options)
    render(<Picker aria-label="类型" value={2} request={request} />)
    // The tree has not arrived, so the 2 cannot be named yet; showing it bare would put a
    // meaningless number before the user.
    expect(screen.getByLabelText('类型：加载中')).toBeTruthy()
    expect(await screen.findByLabelText('类型：学校')).toBeTruthy()
  })

  it('say in their sheet when nothing has come to choose from, and try again', async () => {
    // This test draws its picker itself and so does not get the clearing that `open` does.
    onChange.mockClear()
    // Only the first request fails; the one started by the reload button gets the options.
    const request = jest.fn(async () => options).mockRejectedValueOnce(new Error('网络异常'))
    render(
      <>
        <Picker aria-label="类型" request={request} onChange={onChange} />
        <OverlayHost />
      </>,
    )
    fireEvent.press(await screen.findByLabelText('类型：请选择'))
    fireEvent.press(await screen.findByText('重新加载'))
    // The wheel appears only after the second request is done, so turning has to wait for it.
    await screen.findByLabelText('选项')
    turn('选项')
    turn('选项')
    press('确定')
    expect(onChange).toHaveBeenCalledWith({ value: 2, label: '学校', data: [options[1]] })
  })
})

it('forgets the purpose when another category is chosen', () => {
  const purposes = [
    { code: 'A', name: '营销', children: [{ code: 'A1', name: '签约' }] },
    { code: 'B', name: '服务', children: [{ code: 'B1', name: '回访' }] },
  ]
  // The picker reads its choices from the store, so they have to be there before it is drawn.
  store.setState({ TOLMERE_VISIT_PURPOSE: purposes })
  const onChange = jest.fn()
  render(
    <>
      <Picker.Purpose role="bd" index={1} onChange={onChange} />
      <OverlayHost />
    </>,
  )
  const press = (label: string) => fireEvent.press(screen.getByText(label))
  fireEvent.press(screen.getByLabelText('目的：请选择'))
  press('营销')
  press('签约')
  // Goes back with both steps chosen, category A and purpose A1, so that the next press changes a
  // complete choice.
  fireEvent.press(screen.getByLabelText('上一步'))
  press('服务')
  // A1 does not belong to category B and is dropped, which leaves the choice incomplete until a
  // purpose of B is pressed.
  expect(screen.getByRole('button', { name: '完成' })).toBeDisabled()
  press('回访')
  press('完成')
  // Codes and names of both levels go into one flat object, together with the `index` that the
  // picker was given.
  const purpose = {
    categoryCode: 'B',
    categoryName: '服务',
    purposeCode: 'B1',
    purposeName: '回访',
    index: 1,
  }
  expect(onChange).toHaveBeenCalledWith({ value: { purpose } })
})
