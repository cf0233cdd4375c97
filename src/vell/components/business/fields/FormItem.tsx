import type { ComponentType } from 'react'
import { Field } from '@/kit/Field'
import type { FieldProps } from '@/kit/Field'
import type { PickerProps } from './usePicking'

type Framed = {
  /** For the `Field` that the item draws round itself. */
  fieldProps?: FieldProps
  ref?: unknown
}

/** What a data form hands to a business item, beside the settings of its field. */
export type FormItemProps<Value> = PickerProps<Value> & Framed

/** A data form's item from a part that schema forms draw too: the same part in a frame of its own. */
export function framed<Props extends object>(Part: ComponentType<Props>) {
  return function FormItem({ fieldProps, ...item }: Props & Framed) {
    return (
      <Field {...fieldProps}>
        <Part {...(item as unknown as Props)} />
      </Field>
    )
  }
}
