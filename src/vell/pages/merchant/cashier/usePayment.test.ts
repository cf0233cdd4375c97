import { act, renderHook } from '@testing-library/react-native'
import { turnApp } from '../../../../../scripts/tools/turnApp'
import { setProgram } from '@/phone/program'
import { Farm } from '@/services/farm'
import { sendThrough } from '@/services/request/endpoint'
import { usePayment } from './usePayment'
import type { Purchase } from './usePayment'

jest.spyOn(Farm, 'plant').mockImplementation(() => undefined)
jest.useFakeTimers()

const request = { paymentConfirm: {}, payInfos: undefined }
const order = { orderId: 7, wechatAppPaySecretInfo: { prepayId: 'p' } }

/** Each payment waits until the test tells how WeChat ends it. */
const inWechat: { resolve: (result: object) => void; reject: (error: unknown) => void }[] = []
const withWechat = () =>
  setProgram('wechat', {
    pay: () => new Promise((resolve, reject) => inWechat.push({ resolve, reject })),
  })

const told: unknown[][] = []
const reported: unknown[] = []
const handlePayment = jest.fn()

beforeEach(() => {
  for (const list of [inWechat, told, reported]) list.length = 0
  handlePayment.mockReset().mockResolvedValue({ placeOrder: order })
  sendThrough(async (_url, _method, _options, data) => void reported.push(data))
  withWechat()
})

const open = async (more: Partial<Purchase> = {}) => {
  const outcomes = {
    onSuccess: (...flags: unknown[]) => void told.push(['success', ...flags]),
    onFail: (...flags: unknown[]) => void told.push(['fail', ...flags]),
    onCancel: () => void told.push(['cancel']),
  }
  const { result } = await renderHook(() => usePayment({ handlePayment, ...outcomes, ...more }))
  return {
    result,
    pay: (isByWechat = true) => act(async () => void result.current.start(request, isByWechat)),
    answer: (isFinished: boolean) => act(async () => result.current.answer(isFinished)),
  }
}
const settle = (run: () => void) => act(async () => run())
const returnToApp = () =>
  act(async () => {
    turnApp('active')
    await jest.advanceTimersByTimeAsync(1000)
  })

test.each([
  ['paid', () => inWechat[0]?.resolve({ errCode: 0 }), ['success'], undefined],
  ['cancelled', () => inWechat[0]?.reject({ code: -2 }), ['cancel'], 'CANCEL'],
  ['refused by a bare result', () => inWechat[0]?.resolve({ errCode: -1 }), ['fail'], 'FAIL'],
  ['cancelled by a bare result', () => inWechat[0]?.resolve({ errCode: -2 }), ['cancel'], 'CANCEL'],
])('WeChat: %s', async (_name, end, outcome, paymentStatus) => {
  const { pay } = await open()
  await pay()
  await pay() // the second press of a hasty thumb
  await settle(end)
  expect(handlePayment).toHaveBeenCalledTimes(1)
  expect(told).toEqual([outcome])
  expect(reported).toEqual(paymentStatus ? [{ ...order, paymentStatus }] : [])
})

test.each([
  ['with words', new Error('线索已被抢先跟进'), ['fail', true]],
  ['without words', undefined, ['fail']],
])('an order that is refused %s', async (_name, error, outcome) => {
  handlePayment.mockRejectedValue(error)
  const { pay } = await open()
  await pay()
  expect(told).toEqual([outcome])
})

test('the merchant hears of a failure that the server could not be told', async () => {
  sendThrough(() => Promise.reject(new Error('offline')))
  const { pay } = await open()
  await pay()
  await settle(() => inWechat[0]?.reject({ code: -2 }))
  expect(told).toEqual([['cancel']])
})

test('who comes back without an answer is asked, and what he says holds', async () => {
  const { pay, answer, result } = await open()
  await returnToApp()
  expect(result.current.isAsking).toBe(false)
  await pay()
  await returnToApp()
  expect(result.current.isAsking).toBe(true)
  await answer(true)
  await settle(() => inWechat[0]?.resolve({ errCode: 0 }))
  expect(told).toEqual([['success', true]])
})

test('who is about to pay again need not when the first payment has come after all', async () => {
  const { pay, answer } = await open()
  await pay()
  await returnToApp()
  await answer(false)
  expect(told).toEqual([])
  await settle(() => inWechat[0]?.resolve({ errCode: 0 }))
  expect(told).toEqual([['success']])
})

test('the late end of an older payment is not that of the newer one', async () => {
  const { pay, answer } = await open()
  await pay()
  await returnToApp()
  await answer(false)
  await pay()
  await settle(() => inWechat[0]?.reject({ code: -2 }))
  expect(told).toEqual([])
  expect(reported).toHaveLength(1)
  await settle(() => inWechat[1]?.resolve({ errCode: 0 }))
  expect(told).toEqual([['success']])
})
