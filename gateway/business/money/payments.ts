import { randomUUID } from 'node:crypto'
import type { PayInfo, PaymentConfirm, PurchaseReply } from '@/services/apis/types'
import { money } from '@/services/money'
import type { Call } from '../../endpoints'
import { Refusal } from '../../refusal'
import type { Account } from '../../records/accounts'
import { payments, type Payment } from '../../records/payments'
import { storefronts, type Storefront } from '../../records/storefronts'
import type { Key } from '../../store'
import { recharge } from './recharge'

function accountOf(merchantId: Key | undefined) {
  const storefront = storefronts.find(merchantId)
  if (!storefront) throw new Refusal(404, '当前账号还没有店铺')
  return storefront
}

const book = (storefront: Storefront, amount: number) =>
  storefronts.update(storefront, { balance: Number(money.add(storefront.balance, amount)) })

const byBalance = (paymentAmount: number): PayInfo => ({
  paymentAmount,
  paymentChannel: 'BALANCE',
  paymentMethod: 'ACCOUNT',
})
const byWechat = (paymentAmount: number): PayInfo => ({
  paymentAmount,
  paymentChannel: 'WX_APP',
  paymentMethod: 'WECHAT',
})

/** The ways in which a merchant can pay a sum. */
export function waysToPay(call: Call, total: number): PaymentConfirm {
  const { balance } = accountOf(call.merchant.id)
  const both = [byBalance(balance), byWechat(Number(money.subtract(total, balance)))]
  return {
    paymentAmount: total,
    availableBalanceAmount: balance,
    combinationPayInfoMap: {
      ACCOUNT: [byBalance(total)],
      WECHAT: [byWechat(total)],
      ...(balance > 0 && balance < total && { ACCOUNT_AND_WECHAT: both }),
    },
  }
}

const sumOf = (parts: PayInfo[]) => Number(money.add(...parts.map(({ paymentAmount }) => paymentAmount)))

type Order = Pick<Payment, 'merchantId' | 'total' | 'fromWechat' | 'deliver'>

/** Without a part for WeChat to take it is paid at once. */
const addPayment = (order: Order) =>
  payments.add({ ...order, state: order.fromWechat ? 'waiting' : 'paid', prepayId: randomUUID() })

/** What WeChat needs to know of a recharge. The money is on the account as soon as WeChat has taken it. */
export function rechargeByWechat(account: Account, total: number) {
  const { id: merchantId } = accountOf(account.merchantId)
  const deliver = () => recharge(account, total)
  return { prepayId: addPayment({ merchantId, total, fromWechat: total, deliver }).prepayId }
}

/** Hands over what is paid from the balance alone; else the order waits for WeChat. */
export function placeOrder(
  call: Call<'payInfos'>,
  total: number,
  deliver: Payment['deliver'],
): PurchaseReply {
  const parts = Array.isArray(call.data.payInfos) ? (call.data.payInfos as PayInfo[]) : []
  if (parts.length && sumOf(parts) !== total) throw new Refusal(400, '价格已变化，请重新确认')
  const fromWechat = sumOf(parts.filter(({ paymentMethod }) => paymentMethod === 'WECHAT'))
  const { id: merchantId } = call.merchant
  if (accountOf(merchantId).balance < total - fromWechat) throw new Refusal(400, '账户余额不足')
  if (!fromWechat) {
    deliver(0)
    book(accountOf(merchantId), -total)
  }
  const { id, prepayId } = addPayment({ merchantId, total, fromWechat, deliver })
  return {
    placeOrder: { orderId: id, ...(fromWechat && { wechatAppPaySecretInfo: { prepayId } }) },
  }
}

/** Tells whether WeChat may take its part. Where the goods are gone by now, it takes nothing. */
export function takeWechatPart(payment: Payment) {
  const { merchantId, state, total, fromWechat } = payment
  if (state !== 'waiting') return state === 'paid'
  if (accountOf(merchantId).balance < total - fromWechat) return false
  try {
    payment.deliver(fromWechat)
  } catch (error) {
    if (error instanceof Refusal) return false
    throw error
  }
  payments.update(payment, { state: 'paid' })
  book(accountOf(merchantId), fromWechat - total)
  return true
}
