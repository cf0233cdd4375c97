import type { Call } from '../../endpoints'
import { Refusal } from '../../refusal'
import { merchants } from '../../records/merchants'
import { storefronts } from '../../records/storefronts'

/** The caller's merchant with its shop on the platform. */
export function shopOf(call: Call) {
  const merchant = merchants.find(call.account.merchantId)
  const storefront = storefronts.find(merchant?.id)
  if (!merchant || !storefront) throw new Refusal(404, '当前账号还没有店铺')
  return { merchant, storefront }
}
