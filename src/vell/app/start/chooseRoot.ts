import { hasUser } from '@/services/fromOutside'
import { isClosedMerchant } from '@/services/isClosedMerchant'
import type { StoreState } from '@/services/stores/state'

const SETTLED_IN = 4

type Account = Pick<StoreState, 'token' | 'userInfo' | 'userExtra' | 'isMerchantIdentity'>

/** The first screen that the account may work on. */
export function chooseRoot({ token, userInfo, userExtra, isMerchantIdentity }: Account) {
  if (!hasUser({ token, userInfo })) return 'waiting'
  if (!isMerchantIdentity) return 'staff'
  if (isClosedMerchant({ isMerchantIdentity, userExtra })) return 'accountException'
  return userExtra?.settleInStatus === SETTLED_IN ? 'merchant' : 'guide'
}
