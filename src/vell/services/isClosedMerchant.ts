import type { StoreState } from './stores/state'

const DISABLED = 1

type Account = Pick<StoreState, 'isMerchantIdentity' | 'userExtra'>

/** Whether the platform has closed the user's merchant: he sees that, and nothing else. */
export const isClosedMerchant = ({ isMerchantIdentity, userExtra }: Account) =>
  isMerchantIdentity && userExtra?.enableStatus === DISABLED
