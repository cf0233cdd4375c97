import { setProgram } from '@/phone/program'
import { Farm } from './farm'
import { pay } from './pay'
import { sendThrough } from './request/endpoint'

// Jest runs as an iPhone.
const plant = jest.spyOn(Farm, 'plant').mockImplementation(() => undefined)
const steps = () => plant.mock.calls.map(([{ key }]) => key.replace('vell_app_payment_request', ''))
beforeEach(() => plant.mockClear())

const cancelled = Object.assign(new Error('cancel'), { code: -2 })

test.each([
  ['paid', async () => ({ errCode: 0 }), { errCode: 0 }, undefined],
  ['refused', async () => ({ errCode: -1 }), undefined, { errCode: -1 }],
  ['cancelled', () => Promise.reject(cancelled), undefined, { message: cancelled }],
])('WeChat: %s', async (_name, answer, result, failure) => {
  const wechatPay = jest.fn(answer)
  setProgram('wechat', { pay: wechatPay })
  const payment = pay({ paymentType: 'wechatpay', payload: { sign: 'SECRET', package: 'x' }, orderId: 1 })
  if (failure) await expect(payment).rejects.toEqual(failure)
  else expect(await payment).toEqual(result)
  expect(wechatPay).toHaveBeenCalledWith({ sign: 'SECRET', package: 'Sign=WXPay' })
  expect(JSON.stringify(plant.mock.calls)).not.toContain('SECRET')
})

const product = { identifier: 'p1' }
const receipt = { productIdentifier: 'p1', transactionReceipt: 'SECRET' }

test.each([
  ['an unknown way', 'cash', [product], receipt, true, '支付方式异常', ['']],
  ['no product', 'applepay', [], receipt, true, '商品异常', ['_applepay_load_products_failed']],
  ['no purchase', 'applepay', [product], {}, true, '', ['_applepay_purchase_failed']],
  ['a refused receipt', 'applepay', [product], receipt, false, '验证失败', ['_applepay_verify_failed']],
  ['a good receipt', 'applepay', [product], receipt, true, undefined, ['_applepay_verify_success']],
])('the shop of the phone: %s', async (_name, paymentType, products, purchase, isValid, message, last) => {
  setProgram('payments', { loadProducts: async () => products, purchase: async () => purchase })
  const verify = jest.fn(async () => {
    if (!isValid) throw new Error('验证失败')
    return { paid: true }
  })
  sendThrough((_url, _method, _options, data) => verify(...([data] as unknown as [])))
  const payment = pay({ paymentType, productId: 'p1', rechargeOrderCode: 'r1' })
  if (message === undefined) expect(await payment).toEqual({ paid: true })
  else await expect(payment).rejects.toEqual({ message })
  expect(steps().slice(-1)).toEqual(last)
  expect(JSON.stringify(plant.mock.calls)).not.toContain('SECRET')
  if (last[0]?.includes('verify'))
    expect(verify).toHaveBeenCalledWith({ verifyBody: receipt, outTradeNo: 'r1' })
})
