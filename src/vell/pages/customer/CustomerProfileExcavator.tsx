import type { ScreenProps } from '@/services/routes'
import CustomerProfile from './CustomerProfile'

export default function CustomerProfileExcavator(props: ScreenProps<'/customer/info'>) {
  return <CustomerProfile {...props} kind="excavator" />
}
