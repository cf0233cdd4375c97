import type { ComponentProps } from 'react'
import CustomerPicker from './CustomerPicker'

/** Also makes new customers, and shows them at once. */
export default function CustomerPickerExcavator(props: ComponentProps<typeof CustomerPicker>) {
  return <CustomerPicker {...props} canAdd />
}
