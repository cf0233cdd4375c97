import type { ReactNode } from 'react'

export type FormValues = Record<string, unknown>

/** What every form item hands to its `onChange`. */
export type ChangeRecord = {
  value?: unknown
  /** The record that came with the value, such as the picked row. */
  data?: unknown
  /** The text shown for the value. */
  label?: unknown
}

/** Written as a method, so that a screen may name the real type of its values in a rule or condition. */
type Check<Argument> = { check(argument: Argument): unknown }['check']

type FieldSettings = {
  /** Key of the field types; a text input when left out, "group" starts a card. */
  type?: string
  name?: string
  label?: ReactNode
  renderLabel?: ReactNode | (() => ReactNode)
  /** "vertical" puts the label above the item, any other value beside it. */
  layout?: string
  prepend?: ReactNode
  append?: ReactNode
  helpText?: ReactNode
  errorText?: ReactNode
  disabled?: boolean
  /** Everything else goes to the item. */
  [itemSetting: string]: unknown
}

/** A field of `SchemaForm`: rules take the value, conditions the values. */
export type FieldDescriptor = FieldSettings & {
  required?: boolean
  /** In their order; the first result that is not true is the message. */
  rules?: Check<unknown>[]
  visible?: Check<FormValues>
}

/** A flag, a function, or an expression that a server sent (see `expression.ts`). */
export type Condition = boolean | string | Check<{ values: FormValues }>

/** A field of `Form` and `DataForm`: rules take {value, values}, conditions {values}. */
export type FormField = FieldSettings & {
  required?: Condition
  rules?: (string | Check<{ value: unknown; values: FormValues }>)[]
  visible?: Condition
  /** A change that the user makes in one of these fields empties this one. */
  clearByNames?: string[]
  /** "number": typed digits are held as a number. */
  valueType?: string
}

export type SchemaFormHandle<Values extends object = FormValues> = {
  /** A list of one: the values. */
  getFieldsValue(): [Values]
  /** Merges; neither this nor the other commands call `onValuesChange`. */
  setFieldsValue(values: Partial<Values>): void
  resetFields(): void
  /** Rejects with an empty message after the failing fields have shown theirs. */
  validateFields(): Promise<[Values]>
  /** Lays settings over the named fields. */
  setFieldsConfig(configs: Record<string, FieldDescriptor>): void
}

export type FormHandle<Values extends object = FormValues> = {
  /** A copy that the caller may change; the records in it are the form's own. */
  getValues(): Values
  /**
   * Merges; names without a field are kept and handed on. Calls no `onValuesChange`, clears nothing. Of the
   * values that `onValuesChange` got only the handler's changes are taken: what the user typed meanwhile stays.
   */
  setValues(values: Partial<Values>): void
  setConfigs(configs: Record<string, FormField>): void
  /** All shown fields, or the named ones. Rejects with a message that tells the first failure. */
  validate(names?: string | string[]): Promise<{ values: Values }>
}

export type FormChange<Values extends object = FormValues> = {
  name: string
  value: unknown
  /** A copy that the caller may change. */
  values: Values
  /** The picked option, and with several or a path all of them. */
  item?: unknown
  items: unknown[]
}
