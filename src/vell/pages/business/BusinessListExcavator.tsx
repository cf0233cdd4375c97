import type { ScreenProps } from '@/services/routes'
import BusinessList from './BusinessList'

export default function BusinessListExcavator(props: ScreenProps<'/business'>) {
  return <BusinessList {...props} kind="excavator" />
}
