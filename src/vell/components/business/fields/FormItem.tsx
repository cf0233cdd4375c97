import type { ComponentType } from 'react'
import { Field } from '@/kit/Field'
import type { FieldProps } from '@/kit/Field'
import type { PickerProps } from './usePicking'

/** What a data form hands to a business item; all other settings of its field come along. */
export type FormItemProps<Value> = PickerProps<Value> & {
  /** For the `Field` that the item draws round itself. */
  fieldProps?: FieldProps
}

/** A data form's item from a part that schema forms draw too: the same part in a frame of its own. */
export function framed<Value>(Part: ComponentType<PickerProps<Value>>) {
  return function FormItem({ fieldProps, ...item }: FormItemProps<Value>) {
    return (
      <Field {...fieldProps}>
        <Part {...item} />
      </Field>
    )
  }
}
