import type { ScreenProps } from '@/services/routes'
import AuthorizerList from './AuthorizerList'

export default function AuthorizerListExcavator(props: ScreenProps<'/league-order/create/authorizer-list'>) {
  return <AuthorizerList {...props} kind="excavator" />
}
