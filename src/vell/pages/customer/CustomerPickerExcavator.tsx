import type { ComponentProps } from 'react'
import CustomerPicker from './CustomerPicker'

/** Also makes new customers without a search. */
export default function CustomerPickerExcavator(props: ComponentProps<typeof CustomerPicker>) {
  return <CustomerPicker {...props} canAdd />
}
