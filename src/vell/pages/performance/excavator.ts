import dayjs from 'dayjs'
import type { Id } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { navigate } from '@/services/context'

export const todayText = () => dayjs().format('YYYY-MM-DD')

type Launched = {
  page: '/enter/detail' | '/exit/detail'
  noticeId?: Id | null
  customerOrderId?: Id | null
  /** Where the launch began. */
  sourceRoute?: string | null
}

/** Shows the new notice, with the screen below it from which it was launched. */
export async function showLaunched({ page, noticeId, customerOrderId, sourceRoute }: Launched) {
  if (sourceRoute === '/order/list') {
    await navigate('/order/list')
    eventEmitter.emit('refresh:order-list')
  } else {
    await navigate('/order/sign-order-detail', { id: customerOrderId })
  }
  if (noticeId) await navigate(page, { noticeId })
}
