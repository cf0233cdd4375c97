import { contentOf } from '@/services/contentOf'
import { isSameValue } from '../shared/isSameValue'
import { groupFields } from './cards'
import type { Card, Settings } from './cards'
import { firstRefusal, isEmpty, requiredMessage } from './check'
import { createLender } from './lender'
import type { ChangeRecord, FormValues } from './types'

/** What differs between the two kinds of form. */
export type FormKind = {
  /** `isAssumed` answers for a condition that is not set or cannot be read. */
  holds(condition: unknown, values: FormValues, isAssumed: boolean): boolean
  /** True when the value passes, else the message. */
  check(rule: unknown, value: unknown, values: FormValues): unknown
  /** Fields outside any group stand bare, and a second group of the same name ends its card. */
  hasBareFields: boolean
  /** A line stands above every field but a card's first, also when those before it are hidden. */
  keepsLines: boolean
  /** A field of a type that nobody offers cannot be filled in, so it is not checked. */
  isKnown(type: string): boolean
}

/** The frame or item of a field. `validate` gives true when the field fails. */
export type CheckedPart = {
  validate?(value?: unknown): boolean
  recheck?(value: unknown): void
  focus?(): void
}
export type Frames = Record<string, { current: CheckedPart | null }>

export type FieldState = {
  settings: Settings
  value: unknown
  isShown: boolean
  isRequired: boolean
  isDisabled: boolean
  hasLine: boolean
}

export type Change = ChangeRecord & { name: string; values: FormValues }

export type Failure = { message: string; label: unknown; focus(): void }

const isSame = (one: FieldState | undefined, other: FieldState) =>
  one !== undefined &&
  (Object.keys(other) as (keyof FieldState)[]).every((key) => Object.is(one[key], other[key]))

/** Steppers remember by themselves how a number was written. */
const steppers: readonly unknown[] = ['number', 'inputNumber']

/** Typed digits become a number; in a text box "12." and "12.50" stay texts until the user has done. */
function readTyped({ type, valueType }: Settings, value: unknown) {
  if (typeof value !== 'string' || !value.trim()) return value
  const isDone = steppers.includes(type) || (valueType === 'number' && String(Number(value)) === value)
  return isDone ? Number(value) : value
}

const isText = ({ type = 'input' }: Settings) => type.startsWith('input')

/** Each answer brings new objects, so their content is compared. The very same object means that its item has changed it. */
const isSameChoice = (held: unknown, value: unknown) =>
  typeof value === 'object' && value !== null
    ? value !== held && contentOf(value) === contentOf(held)
    : isSameValue(held, value)

const isNews = (settings: Settings, config: Settings | null | undefined) =>
  Object.entries({ ...config }).some(([name, setting]) => !Object.is(settings[name], setting))

/** Copies a list or record that an item has changed in place: the same object would not be drawn again. */
function renew(value: unknown, held: unknown) {
  if (value !== held || typeof value !== 'object' || value === null) return value
  return Array.isArray(value) ? [...value] : { ...value }
}

export type FormEngine = ReturnType<typeof createFormEngine>

/** The values and fields of one mounted form. Both kinds of form draw from it. */
export function createFormEngine(entries: readonly Settings[], initialValues: FormValues, kind: FormKind) {
  const { cards, fields } = groupFields(entries, kind.hasBareFields)
  let values: FormValues = { ...initialValues }
  let states: FieldState[] = []
  const redraws = new Set<() => void>()
  const changeListeners = new Set<(change: Change) => void>()
  const frames: { current: Frames } = { current: {} }
  const { lend, changesIn } = createLender()
  const items = new Map<number, CheckedPart>()
  /** The records that came with the values, by field; none with a text that was typed. */
  const brought = new Map<string, unknown>()

  /** Keeps the state object of every field that did not change, so that only the others are drawn again. */
  function update() {
    const next: FieldState[] = []
    for (const card of cards) {
      let hasOneAbove = false
      for (const index of card.fields) {
        const settings = fields[index]!
        const isShown = kind.holds(settings.visible, values, true)
        const state = {
          settings,
          value: settings.name === undefined ? undefined : values[settings.name],
          isShown,
          isRequired: kind.holds(settings.required, values, false),
          isDisabled: kind.holds(settings.disabled, values, false),
          hasLine: hasOneAbove,
        }
        const earlier = states[index]
        next[index] = earlier && isSame(earlier, state) ? earlier : state
        hasOneAbove ||= isShown || kind.keepsLines
      }
    }
    const before = states
    states = next
    redraws.forEach((redraw) => redraw())
    // A rule may look at other fields too. Those that are drawn anew are checked after that.
    next.forEach((state, index) => state === before[index] && recheck(index))
  }

  /** Brings the message of a field up to date that shows one. */
  function recheck(index: number) {
    const { settings, value } = states[index]!
    frames.current[settings.name ?? '']?.current?.recheck?.(value)
  }

  function refusal(index: number, value: unknown) {
    const { settings } = states[index]!
    const rules = Array.isArray(settings.rules) ? settings.rules : []
    const current = settings.name === undefined ? values : { ...values, [settings.name]: value }
    return firstRefusal(
      rules.map((rule: unknown) => (tried) => kind.check(rule, tried, current)),
      value,
    )
  }

  /** Null when the field passes. Shows the failure at the field. */
  function examine(index: number): Failure | null {
    const { settings, value, isRequired } = states[index]!
    const frame = frames.current[settings.name ?? '']?.current
    const item = items.get(index)
    // Without a frame the item's own `validate` decides alone, also whether the field may be empty.
    if (!frame && item?.validate) {
      return item.validate() ? { message: '', label: settings.label, focus: () => item.focus?.() } : null
    }
    const own = isRequired && isEmpty(value) ? { message: requiredMessage } : refusal(index, value)
    const fails = frame?.validate ? frame.validate(value ?? null) : own !== null
    if (!fails && (item === frame || item?.validate?.() !== true)) return null
    return {
      // An item whose own `validate` fails has shown its message already.
      message: typeof own?.message === 'string' ? own.message : '',
      label: settings.label,
      focus: () => (frame ?? item)?.focus?.(),
    }
  }

  update()

  return {
    cards,
    /** Where the fields' frames enter themselves by name. */
    frames,
    read: (index: number) => states[index]!,
    hasShown: (card: Card) => card.fields.some((index) => states[index]!.isShown),
    getValues: () => values,
    /** For sending: what was typed for a number is one. */
    readValues() {
      const read = { ...values }
      for (const { name, valueType } of fields) {
        const typed = name === undefined ? undefined : read[name]
        if (valueType !== 'number' || typeof typed !== 'string' || !typed.trim()) continue
        if (Number.isFinite(Number(typed))) read[name!] = Number(typed)
      }
      return read
    },
    subscribe(redraw: () => void) {
      redraws.add(redraw)
      return () => void redraws.delete(redraw)
    },
    onChange(listener: (change: Change) => void) {
      changeListeners.add(listener)
      return () => void changeListeners.delete(listener)
    },
    /** Enters the item itself: its `validate` counts as well as that of the frame. */
    setItem(index: number, item: CheckedPart | null) {
      if (item) items.set(index, item)
      else items.delete(index)
    },
    /** After the field was drawn with a new value or new settings. */
    recheck,
    /** The first rule that refuses the value: its message, else true. */
    checkRules(index: number, value: unknown) {
      const refused = refusal(index, value)
      return refused ? refused.message : true
    },

    /** The user changed a field. Only this empties dependent fields and is reported. */
    change(index: number, record: ChangeRecord) {
      const { settings } = states[index]!
      const { name } = settings
      if (name === undefined) return
      const chosen = readTyped(settings, record.value)
      // Choosing what is chosen changes nothing; a field may ask to be told of it. A text may be right already, and get
      // its record only now.
      const bringsRecord = () =>
        isText(settings) && record.data != null && contentOf(record.data) !== contentOf(brought.get(name))
      const isChosen = isSameChoice(values[name], chosen) && !bringsRecord()
      if (isChosen && !settings.tellsAgain) return
      brought.set(name, record.data)
      const value = isChosen ? values[name] : renew(chosen, values[name])
      const changed: FormValues = { ...values, [name]: value }
      for (const field of fields) {
        const isCleared = Array.isArray(field.clearByNames) && field.clearByNames.includes(name)
        if (!isChosen && isCleared && field.name !== undefined && field.name !== name)
          changed[field.name] = undefined
      }
      values = changed
      update()
      changeListeners.forEach((listener) => listener({ ...record, name, value, values: lend(changed) }))
    },

    setValues(given: FormValues | null | undefined) {
      values = { ...values, ...changesIn(given) }
      update()
    },
    replaceValues(given: FormValues) {
      values = { ...given }
      update()
    },

    /** Lays settings over the first field of that name in every card. */
    setConfigs(configs: object) {
      for (const [name, config] of Object.entries<Settings | null | undefined>({ ...configs })) {
        for (const card of cards) {
          const index = card.fields.find((each) => fields[each]!.name === name)
          // Screens repeat the same settings after every change: only new ones draw the field again.
          if (index !== undefined && isNews(fields[index]!, config))
            fields[index] = { ...fields[index], ...config }
        }
      }
      update()
    },

    /** Checks every shown field, or the named ones, so that each shows its failure; gives the topmost one. */
    validate(names?: readonly string[]): Failure | null {
      let topmost: Failure | null = null
      // From the last to the first: of several fields that toast their failure, the first one's stays.
      for (let index = fields.length - 1; index >= 0; index--) {
        const { settings, isShown } = states[index]!
        const isAsked = !names || (settings.name !== undefined && names.includes(settings.name))
        if (isShown && isAsked && kind.isKnown(settings.type ?? 'input')) topmost = examine(index) ?? topmost
      }
      return topmost
    },
  }
}
