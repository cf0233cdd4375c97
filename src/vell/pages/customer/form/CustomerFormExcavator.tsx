import type { ScreenProps } from '@/services/routes'
import CustomerForm from './CustomerForm'

export default function CustomerFormExcavator(props: ScreenProps<'/customer/form'>) {
  return <CustomerForm {...props} kind="excavator" />
}
