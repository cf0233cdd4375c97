import { money } from '@/services/money'
import { Refusal } from '../../refusal'
import type { Account } from '../../records/accounts'
import { receipts } from '../../records/receipts'
import { storefronts } from '../../records/storefronts'
import { now } from '../../time'

/** Puts money into the account of the user's shop, once for each order. */
export function recharge({ id, name, merchantId }: Account, amount: number, orderNo?: string) {
  if (orderNo && receipts.all().some((receipt) => receipt.orderNo === orderNo)) return
  const storefront = storefronts.find(merchantId)
  if (!storefront) throw new Refusal(404, '当前账号还没有店铺')
  storefronts.update(storefront, { balance: Number(money.add(storefront.balance, amount)) })
  const receipt = {
    objectId: storefront.id,
    payer: name,
    amount,
    photos: [],
    accountId: id,
    time: now(),
    orderNo,
  }
  receipts.add({ kind: 'recharge', ...receipt })
}
