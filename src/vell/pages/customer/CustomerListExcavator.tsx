import type { ScreenProps } from '@/services/routes'
import CustomerList from './CustomerList'

export default function CustomerListExcavator(props: ScreenProps<'/customer'>) {
  return <CustomerList {...props} kind="excavator" />
}
