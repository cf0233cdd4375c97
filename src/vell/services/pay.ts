import { payments, type Purchase } from '@/phone/payments'
import { isIOS } from '@/phone/platform'
import { wechat } from '@/phone/wechat'
import { Apis } from './apis'
import { Farm } from './farm'

export type PaymentRequest = {
  /** "wechatpay", or on iOS "applepay". */
  paymentType?: string
  /** What the server has prepared and signed for WeChat. */
  payload?: Record<string, unknown>
  /** Of the recharge in the App Store. */
  productId?: string
  rechargeOrderCode?: string
  [member: string]: unknown
}

/** Of WeChat, `message` is the program's own error, whose `code` -2 says that the user cancelled. */
export type PaymentFailure = { message?: unknown; errCode?: number }

type Plant = (step: string, params?: object, method?: string) => void

const fail = (message: unknown): Promise<never> => Promise.reject<never>({ message } satisfies PaymentFailure)

const messageOf = (error: unknown) => (error as { message?: unknown } | null)?.message ?? ''

async function payWithWechat(payload: PaymentRequest['payload'], plant: Plant) {
  const result = await wechat.pay({ ...payload, package: 'Sign=WXPay' }).catch(fail)
  if (result.errCode === 0) {
    plant('_wechat_success', result, 'click')
    return result
  }
  plant('_wechat_fail', {}, 'click')
  return Promise.reject<never>(result satisfies PaymentFailure)
}

async function purchase(identifier: string, plant: Plant): Promise<Purchase> {
  const response = await payments.purchase(identifier).catch((error: unknown) => ({ error }))
  if ('productIdentifier' in response && response.productIdentifier) return response
  const error = 'error' in response ? response.error : undefined
  plant('_applepay_purchase_failed', { error: messageOf(error) })
  return fail(messageOf(error))
}

async function payWithApple({ productId = '', rechargeOrderCode }: PaymentRequest, plant: Plant) {
  const products = await payments.loadProducts([productId]).catch((error: unknown) => fail(messageOf(error)))
  plant('_applepay_load_products', { ...products })
  const [product] = products
  if (!product) {
    plant('_applepay_load_products_failed', { error: '商品异常' })
    return fail('商品异常')
  }
  plant('_applepay_purchase_start', { ...products })
  const verifyBody = await purchase(product.identifier, plant)
  plant('_applepay_purchase_success', { productIdentifier: verifyBody.productIdentifier })
  try {
    const result = await Apis.merchant.pay.applePayVerify({ verifyBody, outTradeNo: rechargeOrderCode })
    plant('_applepay_verify_success', { ...(result as object | null) })
    return result
  } catch (error) {
    plant('_applepay_verify_failed', { error: messageOf(error) })
    return fail(messageOf(error))
  }
}

/** Takes a payment on the phone. Rejects with a `PaymentFailure`; telling the user is left to the caller. */
export async function pay(request: PaymentRequest) {
  // What WeChat gets is as good as money, and receipts are the user's own: neither is reported.
  const { payload, ...known } = request
  const plant: Plant = (step, params, method) =>
    Farm.plant({ key: `vell_app_payment_request${step}`, method, params: { ...known, ...params } })

  plant('', {}, 'click')
  if (request.paymentType === 'wechatpay') return payWithWechat(payload, plant)
  if (request.paymentType === 'applepay' && isIOS) return payWithApple(request, plant)
  return fail('支付方式异常')
}
