import type { Identity } from '@/services/apis/types'
import { AUTH } from '@/services/constants/authority'

export type StaffUser = {
  identity?: Identity | null
  isExcavatorAccount: boolean
  isMerchantIdentity: boolean
  can: (code: string) => boolean
}

/** What the order tab is for: repairs only where there are no orders to see. They can be opened from other tabs too. */
export function orderTabOf({ identity, isExcavatorAccount, can }: Omit<StaffUser, 'isMerchantIdentity'>) {
  const mayOrder = can(AUTH.order.tab.value) && !isExcavatorAccount
  if (mayOrder && identity === 'MERCHANT') return 'storeOrders'
  if (mayOrder && identity === 'LOGISTICS_PROVIDER') return 'carrierOrders'
  if (can(AUTH.repair.tab.value)) return isExcavatorAccount ? 'excavatorRepairs' : 'repairs'
  return mayOrder ? 'noOrders' : undefined
}
