/*
 * The shared `expired` stamp, given 64 where the coupon's gets 58.
 */
import { expired } from './parts/expired'
import { stampIcon } from './parts/stampIcon'

export const IconContractExpired = stampIcon(expired, 64)
