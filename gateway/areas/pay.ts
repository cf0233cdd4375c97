import { Apis } from '@/services/apis'
import { recharge } from '../business/money/recharge'
import { on } from '../endpoints'
import { Refusal } from '../refusal'

/** The shop of the phone's maker names the amount at the end of a product: "recharge.100". */
on(Apis.merchant.pay.applePayVerify, (call) => {
  const orderNo = call.need('outTradeNo')
  const { productIdentifier } = (call.data.verifyBody ?? {}) as { productIdentifier?: unknown }
  const amount = Number(/\d+$/.exec(String(productIdentifier))?.[0])
  if (!amount) throw new Refusal(400, '支付凭证无效')
  recharge(call.account, amount, orderNo)
  return true
})
