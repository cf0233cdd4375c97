import { push } from '@/services/context'
import type { ParamsOf } from '@/services/routes'

/** Settles from anywhere how the customer signs that machines came or left. */
export const SignConfirmOrder = {
  confirm: (params: ParamsOf<'/enter/sign-confirm-order'>) => push('/enter/sign-confirm-order', params),
}
