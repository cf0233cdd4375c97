import type { ComponentType } from 'react'

/** Items take settings of all kinds: each reads its own. */
type Item = ComponentType<never>
export type DrawnItem = ComponentType<Record<string, unknown>>

const fieldTypes = new Map<string, DrawnItem>()
const formItems = new Map<string, DrawnItem>()

function add(registry: Map<string, DrawnItem>, items: Record<string, Item>) {
  for (const [type, item] of Object.entries(items)) registry.set(type, item as DrawnItem)
}

/**
 * Items that a form draws inside a field frame; both kinds of form know them. They take `value`, `disabled`,
 * `onChange({value, data, label})` and the field's own settings. Hand in `lazy` components to keep them out of
 * the start.
 */
export const registerFieldTypes = (items: Record<string, Item>) => add(fieldTypes, items)

/**
 * Items that draw the frame themselves, with the `fieldProps` that they are given. Only `Form` and `DataForm`
 * know them, and prefer them to a field type of the same name.
 */
export const registerFormItems = (items: Record<string, Item>) => add(formItems, items)

export const isFieldType = (type: string) => fieldTypes.has(type)
export const isFormItem = (type: string) => formItems.has(type)
export const fieldType = (type: string) => fieldTypes.get(type)
export const formItem = (type: string) => formItems.get(type)
