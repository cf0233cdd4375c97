import { accounts, type Account } from '../../records/accounts'
import { merchants } from '../../records/merchants'
import { noPlace } from '../../records/places'

/** Somebody who has just registered has no merchant yet: the first thing that he writes for one makes it. */
export function foundMerchant(account: Account, name: string) {
  const own = merchants.find(account.merchantId)
  if (own) return own
  const merchant = merchants.add({
    name,
    storeId: '',
    storeName: name,
    bizGroupCode: 1,
    bizTypeCode: 3,
    businessType: 4,
    settleInStatus: 0,
    enableStatus: 0,
    place: noPlace,
  })
  accounts.update(account, { merchantId: merchant.id })
  return merchant
}
