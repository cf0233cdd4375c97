import type { Id } from '@/services/apis/types'
import { leadOn, navigate } from '@/services/context'
import type { ScreenNavigation } from '@/services/routes'

type Launched = {
  page: '/enter/detail' | '/exit/detail'
  noticeId?: Id | null
  customerOrderId?: Id | null
  /** Where the launch began. */
  sourceRoute?: string | null
  /** The navigation of the form that was sent. */
  navigation: ScreenNavigation
}

/** Shows the new notice, with the screen below it from which it was launched. */
export async function showLaunched({ page, noticeId, customerOrderId, sourceRoute, navigation }: Launched) {
  const isInSight = navigation.isFocused()
  if (sourceRoute === '/order/list') leadOn(navigation, 2, '/order/list')
  else leadOn(navigation, 2, '/order/sign-order-detail', { id: customerOrderId })
  if (noticeId && isInSight) await navigate(page, { noticeId })
}
