import type { ComponentType } from 'react'

/** Items take settings of all kinds: each reads its own. */
type Item = ComponentType<never>
type Registry = Record<string, ComponentType<Record<string, unknown>> | undefined>

/**
 * The types of what is registered: from here `FieldDescriptor` and `FormField` know every type and its settings.
 * Whoever registers a record adds it, as `fieldTypes.ts` does.
 */
export interface FieldTypes {}
export interface FormItems {}

export const fieldTypes: Registry = Object.create(null)
export const formItems: Registry = Object.create(null)

/**
 * Items that a form draws inside a field frame; both kinds of form know them. They take `value`, `disabled`,
 * `onChange({value, data, label})` and the field's own settings. Wrap those in `lazyItem` that not every
 * form shows.
 */
export const registerFieldTypes = (items: Record<string, Item>) => void Object.assign(fieldTypes, items)

/**
 * Items that draw the frame themselves, with the `fieldProps` that they are given. Only `Form` and `DataForm`
 * know them, and prefer them to a field type of the same name.
 */
export const registerFormItems = (items: Record<string, Item>) => void Object.assign(formItems, items)
