/*
 * Tests the repair components and the amounts they print by rendering them and watching two mocks.
 * `opened` records the screens that are asked for, `onChange` the values that a field hands back.
 * No real screen is opened: the answer of one is imitated by emitting its event. The sample lines
 * at the top are shared by the cases, so changing a price or a count there also changes expected
 * sums and lists further down.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import type { ExcavatorRepairOrder } from '@/services/apis/types'
import { provideNavigation } from '@/services/context'
import type { AppNavigation } from '@/services/context'
import { eventEmitter } from '@/services/events'
import type { EventName } from '@/services/events'
import { AdditionFees } from '../costs/AdditionFees'
import { Picker } from '../fieldTypes/Picker'
import { formatAmount, formatCosts } from './partLines'
import * as repairComponents from './repairComponents'

const { CardBaseInfoHandling, CardContractInfo, CardFaultDetail, RepairCard, StatusHeader } = repairComponents

/**
 * Each call is stored with the method's name first, as in ['push', path, params], so one mock
 * tells both ways of navigating apart and keeps their order.
 */
const opened = jest.fn()
provideNavigation({
  push: (...target: unknown[]) => opened('push', ...target),
  navigate: (...target: unknown[]) => opened('navigate', ...target),
  getState: () => ({ index: 0, routes: [{ name: '/form' }] }),
} as Partial<AppNavigation> as AppNavigation)
// The mocks outlive a single case, and some cases compare the full list of calls, so leftovers
// from an earlier case would fail them.
beforeEach(() => opened.mockClear())

const onChange = jest.fn()
beforeEach(() => onChange.mockClear())

/**
 * The fields in the table below take different props; this is the common shape that they are cast
 * to.
 */
type AnyField = ComponentType<{ value?: unknown; onChange: (change: unknown) => void }>

/**
 * Ids, counts and prices are numbers in one sample and texts in the other on purpose: the cases
 * cover both forms, and `bomId: 1` has to match '1'.
 */
const pump = { bomId: 1, repairPartName: '主泵', num: 2, price: '10.5' }
const teeth = { bomId: '2', repairPartName: '斗齿', num: '5', price: 3 }
const hours = { additionType: 'MAN_HOUR', additionTypeDesc: ['工时费'], amount: '90', num: 3 }
const cleaning = { additionType: 'CLEAN', amount: 40 }
const towing = { feeName: '拖车费', feeAmount: '100' }
const night = { feeName: '夜间补贴', feeAmount: 20.5 }

const parts = 'change:repair-parts'
const costs = 'change:repair-extra-cost'
const fees = 'change:addition-fee'

// Columns: name, field, value before, event, what the screen answers, value expected after. An
// expected `undefined` means that `onChange` must stay silent, as for a part that is listed
// already and comes without `isEdit`. With `isEdit` the same id replaces its line in place. For
// fees the index decides: 0 replaces the first one, 7 lies beyond a list of one and appends.
it.each<[string, unknown, unknown[] | null | undefined, EventName, unknown, unknown[] | undefined]>([
  ['a new part', Picker.RepairParts, [pump], parts, teeth, [pump, teeth]],
  ['the first part', Picker.RepairParts, null, parts, pump, [pump]],
  ['a part chosen again', Picker.RepairParts, [pump], parts, { bomId: '1', num: 9 }, undefined],
  [
    'an edited part',
    Picker.RepairPartsExcavator,
    [pump, teeth],
    parts,
    { bomId: '1', isEdit: true },
    [{ bomId: '1', isEdit: true }, teeth],
  ],
  ['priced parts', Picker.RepairPartsCost, [pump], 'change:repair-parts-cost', { value: [teeth] }, [teeth]],
  ['a further cost', Picker.RepairExtraCost, [hours], costs, cleaning, [hours, cleaning]],
  [
    'a cost of the same kind',
    Picker.RepairExtraCost,
    [hours, cleaning],
    costs,
    { ...hours, num: 4 },
    [{ ...hours, num: 4 }, cleaning],
  ],
  ['a changed fee', AdditionFees, [towing, night], fees, { data: night, index: 0 }, [night, night]],
  ['a fee from beyond the end', AdditionFees, [towing], fees, { data: night, index: 7 }, [towing, night]],
])('takes %s', async (_, Field, value, event, answer, changed) => {
  const Item = Field as AnyField
  render(<Item value={value} onChange={onChange} />)
  // Presses every button of the field, openers and line buttons alike, before the answer is
  // emitted. The async `act` lets promises started by the presses settle first.
  await act(async () => screen.getAllByRole('button').forEach((opener) => void fireEvent.press(opener)))
  act(() => eventEmitter.emit(event, answer))
  if (changed) expect(onChange).toHaveBeenCalledWith({ value: changed })
  else expect(onChange).not.toHaveBeenCalled()
})

// Amounts are rounded to three decimals and then lose the last digit: 12.3456 becomes 12.346 and
// prints 12.34, while 1.9996 becomes 2.000 and prints 2.00. Missing amounts and texts that aren't
// numbers print as zero.
it.each([
  [12.3456, '12.34'],
  [12.345, '12.34'],
  [0.999, '0.99'],
  [1.9996, '2.00'],
  ['8600.5', '8600.50'],
  [0, '0.00'],
  [undefined, '0.00'],
  ['12元', '0.00'],
])('prints %s as %s', (amount, text) => expect(formatAmount(amount)).toBe(text))

it('adds up prices and counts, whether they are numbers or texts, and leaves out what is neither', () => {
  // 2 × 10.5 is 21 and 5 × 3 is 15, together 36; the empty line and the one priced "-" add
  // nothing.
  expect(formatCosts([pump, teeth, {}, { num: 2, price: '-' }])).toBe('36.00')
})

// The second column is the complete list of `onChange` calls: none after cancelling, exactly one
// with the remaining line after confirming.
it.each([
  ['取消', []],
  ['删除', [[{ value: [teeth] }]]],
])('asks before it removes a line: %s', (answer, changes) => {
  // The host is rendered beside the field so that the question's buttons can be found and pressed
  // in the same tree.
  render(
    <>
      <Picker.RepairParts value={[pump, teeth]} onChange={onChange} />
      <OverlayHost />
    </>,
  )
  fireEvent.press(screen.getByLabelText('删除主泵'))
  fireEvent.press(screen.getByText(answer))
  expect(onChange.mock.calls).toEqual(changes)
})

it('hands its settings, and nothing of the form, to the screens of its lines', async () => {
  // `damageType` is the setting that has to travel; value, placeholder, label and callback belong
  // to the form and must not show up in the route params.
  const props = {
    value: [hours],
    damageType: 'EXIT',
    placeholder: '请选择',
    'aria-label': '其他费用',
    onChange,
  }
  render(<Picker.RepairExtraCost {...props} />)
  await act(async () => fireEvent.press(screen.getByText('添加')))
  await act(async () => fireEvent.press(screen.getByText('工时费')))
  // Adding passes the kinds that are already listed, while opening a line passes the fields of
  // that line itself.
  expect(opened.mock.calls).toEqual([
    ['push', '/repair/extra-cost-form', { damageType: 'EXIT', existedAdditionTypes: ['MAN_HOUR'] }],
    ['navigate', '/repair/extra-cost-form', { damageType: 'EXIT', ...hours }],
  ])
})

// Without a machine id the press must open nothing, hence the empty list of calls.
it.each([
  [undefined, []],
  ['9', [['push', '/repair/parts-picker', { deviceInstanceId: '9', withCost: false }]]],
])('chooses parts of an excavator only for a known machine: %s', async (deviceInstanceId, screens) => {
  render(<Picker.RepairPartsExcavator deviceInstanceId={deviceInstanceId} onChange={onChange} />)
  await act(async () => fireEvent.press(screen.getByText('添加')))
  expect(opened.mock.calls).toEqual(screens)
})

const cards = { CardBaseInfoHandling, CardContractInfo, CardFaultDetail, StatusHeader }
/**
 * Mixes nulls with half-filled objects, to reach code that checks the outer record but then reads
 * something inside it.
 */
const gaps: ExcavatorRepairOrder = {
  solution: { sceneType: 1 },
  details: null,
  additionAmount: 5,
  additionFeeList: null,
  deviceInstanceInfo: null,
  contractInfo: { contractId: 1 },
}

it.each(Object.entries(cards))('%s bears records with gaps', (_, Card) => {
  // There is no `expect` here: the case passes if no render throws.
  for (const order of [null, {}, gaps]) render(<Card detailData={order} />)
  render(<RepairCard data={{ deviceInstanceInfo: { images: null } }} />)
})
