import type { ReactNode } from 'react'
import type { FieldTypes, FormItems } from './registry'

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

type NameOf<Values> = Extract<keyof Values, string>

/** What the field itself reads: its item gets none of these. */
type FieldSettings<Values> = {
  name?: NameOf<Values>
  label?: ReactNode
  renderLabel?: ReactNode | (() => ReactNode)
  /** Whether the label stands above the item or beside it. */
  layout?: 'vertical' | 'horizontal'
  prepend?: ReactNode
  append?: ReactNode
  helpText?: ReactNode
  errorText?: ReactNode
  disabled?: boolean
  /**
   * Choosing what is chosen is reported too. For a choice that asks the server something, which may fail, or that fills
   * other fields: so the user can have it done again.
   */
  tellsAgain?: boolean
}

/**
 * What a rule of `SchemaForm` gets: any value but the {value, values} that those of `Form` get. A rule written for the
 * other form doesn't compile.
 */
export type BareValue =
  | string
  | number
  | boolean
  | null
  | undefined
  | readonly unknown[]
  | (object & { value?: never; values?: never })

/** Rules take the value, conditions the values. */
type SchemaSettings<Values> = FieldSettings<Values> & {
  required?: boolean
  /** In their order; the first result that is not true is the message. */
  rules?: Check<BareValue>[]
  visible?: Check<Values>
}

/** A flag, a function, or an expression that a server sent (see `expression.ts`). */
export type Condition<Values = FormValues> = boolean | string | Check<{ values: Values }>

declare const nothing: unique symbol

/** Beside this one a rule's argument is not guessed: without its type the rule doesn't compile. */
type Untold = Check<{ value: typeof nothing }>

/** What a rule of `Form` gets; a screen names its value's type by it: `({ value }: Checked<string>) => …`. */
export type Checked<Value = unknown, Values = FormValues> = { value: Value; values: Values }

/** Rules take {value, values}, conditions {values}. */
export type FormSettings<Values = FormValues> = FieldSettings<Values> & {
  required?: Condition<Values>
  rules?: (string | Check<Checked<unknown, Values>> | Untold)[]
  visible?: Condition<Values>
  /** A change that the user makes in one of these fields empties this one. */
  clearByNames?: NameOf<Values>[]
  /** "number": typed digits are held as a number. */
  valueType?: 'number'
}

/** What the form hands to an item beside its settings. */
type Handed = 'value' | 'defaultValue' | 'onChange' | 'fieldProps' | 'aria-label' | 'ref'
type Kept = Handed | 'type' | keyof FormSettings<FormValues>

/** As with rules, a screen may name the real types of what a function gets. Null counts as not set. */
type Setting<Value> =
  (Value extends (...args: infer Args) => infer Result ? { set(...args: Args): Result }['set'] : Value) | null

type SettingsOf<Item> = Item extends (props: infer Props) => unknown
  ? { [Name in keyof Props as Exclude<Name, Kept>]: Setting<Props[Name]> }
  : never

/** One registered type with its item's settings. A field without a type is a text input. */
type Described<Items> = {
  [Type in keyof Items]: (Type extends 'input' ? { type?: Type } : { type: Type }) & SettingsOf<Items[Type]>
}[keyof Items]

type AllItems = Omit<FieldTypes, keyof FormItems> & FormItems

/** A group starts a card. */
type Entry<Field> = Field | { type: 'group'; name?: string; title?: ReactNode; children?: readonly Field[] }

/** A field of `SchemaForm`. With the type of the form's values its names are checked too. */
export type FieldDescriptor<Values extends object = FormValues> = Entry<
  SchemaSettings<Values> & Described<FieldTypes>
>

/** A field of `Form` and `DataForm`. With the type of the form's values its names are checked too. */
export type FormField<Values extends object = FormValues> = Entry<FormSettings<Values> & Described<AllItems>>

type NamesIn<Union> = Union extends unknown ? keyof Union : never
type SettingIn<Union, Name> = Union extends unknown ? (Name extends keyof Union ? Union[Name] : never) : never

/** Settings to lay over a field whose type is not told again: those of any type. */
type AnySettings<Union> = { [Name in NamesIn<Union>]?: SettingIn<Union, Name> }

export type SchemaFormHandle<Values extends object = FormValues> = {
  /** A list of one: the values. */
  getFieldsValue(): [Values]
  /** Merges; neither this nor the other commands call `onValuesChange`. */
  setFieldsValue(values: Partial<Values>): void
  resetFields(): void
  /** Rejects with an empty message after the failing fields have shown theirs. */
  validateFields(): Promise<[Values]>
  /** Lays settings over the named fields. */
  setFieldsConfig(configs: {
    [Name in NameOf<Values>]?: SchemaSettings<Values> & AnySettings<Described<FieldTypes>>
  }): void
}

export type FormHandle<Values extends object = FormValues> = {
  /** A copy that the caller may change; the records in it are the form's own. */
  getValues(): Values
  /**
   * Merges; names without a field are kept and handed on. Calls no `onValuesChange`, clears nothing. Of the
   * values that `onValuesChange` got only the handler's changes are taken: what the user typed meanwhile stays.
   */
  setValues(values: Partial<Values>): void
  setConfigs(configs: {
    [Name in NameOf<Values>]?: FormSettings<Values> & AnySettings<Described<AllItems>>
  }): void
  /** All shown fields, or the named ones. Rejects with a message that tells the first failure. */
  validate(names?: NameOf<Values> | NameOf<Values>[]): Promise<{ values: Values }>
}

export type FormChange<Values extends object = FormValues> = {
  [Name in NameOf<Values>]: {
    name: Name
    value: Values[Name]
    /** A copy that the caller may change. */
    values: Values
    /** The picked option, and with several or a path all of them. */
    item?: unknown
    items: unknown[]
  }
}[NameOf<Values>]
