import type { ComponentProps } from 'react'
import CustomerPicker from './CustomerPicker'

/** Also makes new customers. */
export default function CustomerPickerExcavator(props: ComponentProps<typeof CustomerPicker>) {
  return <CustomerPicker {...props} canAdd />
}
