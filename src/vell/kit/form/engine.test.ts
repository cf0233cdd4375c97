/*
 * Drives the form engine without drawing anything. A test opens an engine with fields, starting
 * values and a kind of form, then plays the user through `change` and program code through
 * `setValues` or `setConfigs`. The outcome is read back as held values, field states, cards,
 * reported changes or the failure that `validate` returns. Fields are addressed by an index that
 * does not count the group entries.
 */
import type { Settings } from './cards'
import { createFormEngine, type Change } from './engine'
import { formKind, schemaFormKind } from './formKinds'
import { registerFieldTypes } from './registry'
import type { ChangeRecord, FormValues } from './types'

// A field without a type counts as 'input' in `validate`, which passes over types that are not
// known, so this one is entered before a form opens.
registerFieldTypes({ input: () => null })

const open = (fields: Settings[], values: FormValues = {}, kind = formKind) =>
  createFormEngine(fields, values, kind)

test('a change by the user empties the fields that name it, then is reported; one from code does neither', () => {
  const engine = open([{ name: 'way' }, { name: 'signer', clearByNames: ['way'] }], { way: 1, signer: 'Li' })
  const changes: Change[] = []
  engine.onChange((change) => changes.push(change))

  engine.setValues({ way: 2 })
  expect(engine.getValues()).toEqual({ way: 2, signer: 'Li' })
  expect(changes).toEqual([])

  // 2 is held since the call of `setValues`, so `change` returns before it empties or reports.
  engine.change(0, { value: 2 })
  expect(engine.getValues().signer).toBe('Li')

  // 3 differs from the held 2: `signer` becomes undefined first, then the listener gets the values
  // that result.
  engine.change(0, { value: 3, data: { id: 3 } })
  expect(engine.getValues()).toEqual({ way: 3, signer: undefined })
  expect(changes.at(-1)).toMatchObject({ name: 'way', value: 3, data: { id: 3 }, values: { way: 3 } })
})

const typed = { value: 'Li' }
const suggested = { value: 'Li', data: { id: 1 } }
const namesake = { value: 'Li', data: { id: 2 } }
// The columns are title, type of `from`, its starting value, the records chosen in turn, and
// whether the last one counts as a change. In the search rows 'Li' is held before the last record,
// so the content of `data` decides: id 1 after no record is news, id 1 after id 1 is not, id 2
// after id 1 is.
test.each<[string, string, unknown, ChangeRecord[], boolean]>([
  ['the chosen option', 'selector', 2, [{ value: 2, data: {} }], false],
  ['its code as a text', 'selector', 2, [{ value: '2', data: {} }], false],
  ['another option', 'selector', 2, [{ value: 3, data: {} }], true],
  ['a place that is told again', 'map', { id: 7, at: [1] }, [{ value: { at: [1], id: 7 } }], false],
  ['another place', 'map', { id: 7, at: [1] }, [{ value: { id: 7, at: [2] } }], true],
  ['a suggestion whose name was typed', 'inputSearch', 'L', [typed, suggested], true],
  ['it once more', 'inputSearch', 'L', [suggested, suggested], false],
  ['another one of this name', 'inputSearch', 'L', [suggested, namesake], true],
])('choosing %s: a change or none, for whoever follows', (_, type, held, records, isChange) => {
  for (const kind of [formKind, schemaFormKind]) {
    const engine = open(
      [
        { name: 'from', type },
        { name: 'machines', clearByNames: ['from'] },
      ],
      { from: held },
      kind,
    )
    const told = jest.fn()
    records.slice(0, -1).forEach((record) => engine.change(0, record))
    // The records before may have emptied `machines`. Filled again, it shows what the last record
    // alone does.
    engine.setValues({ machines: [1] })
    engine.onChange(told)
    engine.change(0, records.at(-1)!)
    expect([told.mock.calls.length, engine.getValues().machines]).toEqual(
      isChange ? [1, undefined] : [0, [1]],
    )
  }
})

test('a field that asks for it tells of a choice made again, and still empties nothing', () => {
  const engine = open(
    [
      { name: 'company', type: 'selector', tellsAgain: true },
      { name: 'freight', clearByNames: ['company'] },
    ],
    { company: 2, freight: 300 },
  )
  const told = jest.fn()
  engine.onChange(told)
  // '2' is the held 2 written as a text. The listener gets the held value with the new `data`, and
  // the step that would empty `freight` is left out.
  engine.change(0, { value: '2', data: { id: '2' } })
  expect(told.mock.calls).toEqual([
    [expect.objectContaining({ name: 'company', value: 2, data: { id: '2' } })],
  ])
  expect(engine.getValues()).toEqual({ company: 2, freight: 300 })
})

test('two changes in one tick both stay, also one made while the first is reported', () => {
  const engine = open([{ name: 'month' }, { name: 'day' }])
  // `change` stores the new values before it calls listeners, so this call adds `total` to them,
  // and the change of `day` starts from the result.
  engine.onChange(({ name }) => name === 'month' && engine.setValues({ total: 5 }))
  engine.change(0, { value: 1 })
  engine.change(1, { value: 2 })
  expect(engine.getValues()).toEqual({ month: 1, day: 2, total: 5 })
})

test('what the user types while a handler asks the server outlives the handler’s copy of the values', () => {
  const engine = open([{ name: 'fee' }, { name: 'way' }], { rate: 3 })
  const copies: FormValues[] = []
  engine.onChange(({ values }) => copies.push(values))
  engine.change(0, { value: '1' })
  engine.change(0, { value: '12' })
  // Lent when `fee` was '1'; the engine has held '12' since. The copy's `fee` is untouched, so
  // `setValues` takes `rate` from it and leaves '12' alone.
  const copy = copies[0]!
  copy.rate = 9
  engine.setValues(copy)
  expect(engine.getValues()).toEqual({ fee: '12', rate: 9 })
  engine.change(1, { value: 2 })
  // This time the handler itself writes `fee`, so its 0 replaces '12'. `way` is not in the copy
  // and stays 2.
  copy.fee = 0
  engine.setValues(copy)
  expect(engine.getValues()).toEqual({ fee: 0, way: 2, rate: 9 })
})

test('checks "required" before the rules, the rules in their order, and tells the topmost failure', () => {
  const rules = [
    ({ value }: { value: string }) => Number(value) >= 0 || '请输入非负数',
    ({ value, values }: { value: string; values: FormValues }) => value <= String(values.limit) || '太大',
  ]
  const engine = open(
    [
      { name: 'fee', label: '费用', required: true, rules },
      { name: 'note', required: true },
    ],
    {
      limit: 5,
    },
  )
  const firstMessage = () => engine.validate()?.message
  expect(engine.validate()).toMatchObject({ label: '费用', message: '必填' })
  engine.setValues({ fee: '-1' })
  expect(firstMessage()).toBe('请输入非负数')
  // The second rule compares texts: '9' passes the first rule, then '9' <= '5' is false.
  engine.setValues({ fee: '9' })
  expect(firstMessage()).toBe('太大')
  // 0 is not empty and passes both rules, so the empty `note`, which has no label, is now the
  // topmost failure.
  engine.setValues({ fee: 0 })
  expect(engine.validate()).toMatchObject({ message: '必填', label: undefined })
  expect(engine.validate(['fee'])).toBeNull()
})

test('a hidden field keeps its value and is not checked, whoever hid it', () => {
  const engine = open(
    [
      { name: 'kind' },
      {
        name: 'plate',
        required: true,
        visible: ({ values }: { values: FormValues }) => values.kind === 'truck',
      },
      { name: 'limit', required: "event.values.kind === 'van'" },
    ],
    { kind: 'truck' },
  )
  expect(engine.validate()).not.toBeNull()
  engine.setValues({ plate: '', kind: 'walk' })
  expect(engine.validate()).toBeNull()
  engine.setValues({ kind: 'van' })
  expect(engine.validate()).not.toBeNull()
  engine.setConfigs({ limit: { visible: false }, nobody: { visible: true } })
  expect(engine.validate()).toBeNull()
  expect(engine.getValues()).toEqual({ kind: 'van', plate: '' })
})

test('skips frames that have gone, and asks an item that checks itself only when its frame passes', () => {
  const engine = open([{ name: 'assets', required: true }])
  const item = { validate: jest.fn(() => true) }
  // True means failure here. `examine` hands over null for a missing value, so this frame fails
  // until `assets` is set.
  const frame = { validate: (value: unknown) => value === null, focus: jest.fn() }
  engine.setItem(0, item)
  engine.frames.current.assets = { current: frame }
  expect(engine.validate()?.message).toBe('必填')
  expect(item.validate).not.toHaveBeenCalled()

  engine.setValues({ assets: [1] })
  const failure = engine.validate()
  // The value itself passes, so there is no message to give: the item has failed, and the focus
  // still goes to the frame.
  expect(failure?.message).toBe('')
  failure?.focus()
  expect(frame.focus).toHaveBeenCalled()

  engine.setItem(0, null)
  // An entry whose `current` is null counts as no frame; with the item gone too, the plain check
  // of [1] passes.
  engine.frames.current.assets = { current: null }
  expect(engine.validate()).toBeNull()
})

test('settings laid over a field stay until set again and touch no other field', () => {
  const engine = open([
    { type: 'group' },
    { name: 'a', label: 'A' },
    { name: 'b' },
    { type: 'group' },
    { name: 'a' },
  ])
  const other = engine.read(1)
  engine.setConfigs({ a: { options: [1] } })
  engine.setConfigs({ a: { disabled: true } })
  expect(engine.read(0)).toMatchObject({ isDisabled: true, settings: { label: 'A', options: [1] } })
  expect(engine.read(2).isDisabled).toBe(true)
  expect(engine.read(1)).toBe(other)
})

test('a field of an unknown type does not hold up the form', () => {
  expect(open([{ type: 'hologram', name: 'x', required: true }]).validate()).toBeNull()
})

test('a list that an item changed in place is drawn again, its records stay the same', () => {
  const line = { num: 1 }
  const lines = [line]
  const engine = open([{ name: 'devices' }], { devices: lines })
  const before = engine.read(0)
  line.num = 2
  // The engine holds this very array, since starting values are copied one level deep. Getting the
  // held object again counts as a change, and the array is copied while its records are not.
  engine.change(0, { value: lines })
  expect(engine.read(0)).not.toBe(before)
  expect((engine.getValues().devices as object[])[0]).toBe(line)
})

test('a number is held as one once it is written out', () => {
  const engine = open([{ name: 'hours', valueType: 'number' }])
  // '12.' stays a text because 12 written out is '12', while '12.5' reads back as itself.
  const typed = ['1', '12', '12.', '12.5', ''].map((value) => {
    engine.change(0, { value })
    return engine.getValues().hours
  })
  expect(typed).toEqual([1, 12, '12.', 12.5, ''])
})

test('a stepper never leaves a text: "3." is 3', () => {
  const engine = open([{ name: 'count', type: 'inputNumber' }], {}, schemaFormKind)
  engine.change(0, { value: '3.' })
  expect(engine.getValues().count).toBe(3)
})

test('groups become cards: the schema form ends one at its second mention, the other leaves no field bare', () => {
  const fields = [
    { name: 'bare' },
    { type: 'group', name: 'A' },
    { name: 'one' },
    { type: 'group', name: 'A' },
    { name: 'two' },
  ]
  const drawn = (kind: typeof formKind) =>
    open(fields, {}, kind).cards.map((card) => [Boolean(card.group), card.fields.length])
  expect(drawn(schemaFormKind)).toEqual([
    [false, 1],
    [true, 1],
    [false, 1],
  ])
  expect(drawn(formKind)).toEqual([
    [true, 1],
    [true, 1],
    [true, 1],
  ])
})
