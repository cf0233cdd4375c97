import type { Id } from './apis/types'
import { constants } from './constants'
import { deployment } from './deployment'
import { objectToQuery } from './objectToQuery'

type Customer = { customerId?: Id | null; phone?: string | null; authStatus?: number | null }

/** The mini-program card that leads a customer to the certification of his enterprise. */
export function certificationShare({ customerId, phone, authStatus }: Customer) {
  const isNew = authStatus === constants.customer.enterprise.auth.UNVERIFIED
  const action = 'enterprise-verify'
  const query = objectToQuery({ action, customerId, phone, redirectTo: isNew ? undefined : action })
  return {
    shareType: 'MINI_PROGRAM' as const,
    shareScenes: ['SESSION' as const, 'SESSION_WORK' as const],
    title: isNew ? '去Quarlo认证' : '您有一个客户企业认证即将到期',
    description: '',
    userName: deployment.MINI_PROGRAM_ID,
    webpageUrl: deployment.WEB_SITE_URL,
    thumbImageUrl: `${deployment.STATIC_URL}league-customer-index.png`,
    path: `/pages/jump/jump?${query}`,
  }
}
