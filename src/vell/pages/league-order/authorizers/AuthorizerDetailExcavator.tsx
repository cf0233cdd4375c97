import type { ScreenProps } from '@/services/routes'
import AuthorizerDetail from './AuthorizerDetail'

export default function AuthorizerDetailExcavator(
  props: ScreenProps<'/league-order/create/authorizer-detail'>,
) {
  return <AuthorizerDetail {...props} kind="excavator" />
}
