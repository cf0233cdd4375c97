/*
 * The shared `expired` stamp, given 58 where the contract's gets 64.
 */
import { expired } from './parts/expired'
import { stampIcon } from './parts/stampIcon'

export const IconCouponExpired = stampIcon(expired, 58)
