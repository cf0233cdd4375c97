import type { ScreenProps } from '@/services/routes'
import CustomerDetail from './CustomerDetail'

export default function CustomerDetailExcavator(props: ScreenProps<'/customer/detail'>) {
  return <CustomerDetail {...props} kind="excavator" />
}
