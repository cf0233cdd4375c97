import { isClosedMerchant } from '@/services/isClosedMerchant'
import type { StoreState } from '@/services/stores/state'

const SETTLED_IN = 4

type Account = Pick<StoreState, 'token' | 'userInfo' | 'userExtra' | 'isMerchantIdentity'>

const isEmpty = (record: object | null | undefined) => !record || Object.keys(record).length === 0

/** The first screen that the account may work on. */
export function chooseRoot({ token, userInfo, userExtra, isMerchantIdentity }: Account) {
  if (!token || isEmpty(userInfo)) return 'waiting'
  if (!isMerchantIdentity) return 'staff'
  if (isClosedMerchant({ isMerchantIdentity, userExtra })) return 'accountException'
  return userExtra?.settleInStatus === SETTLED_IN ? 'merchant' : 'guide'
}
