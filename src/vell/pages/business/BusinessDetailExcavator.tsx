import type { ScreenProps } from '@/services/routes'
import BusinessDetail from './BusinessDetail'

export default function BusinessDetailExcavator(props: ScreenProps<'/business/detail'>) {
  return <BusinessDetail {...props} kind="excavator" />
}
