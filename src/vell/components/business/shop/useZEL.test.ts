/*
 * Tests the refusal rules on `leadDetails` directly, and the free purchase and the tracking keys
 * through the hook. `sendThrough` sets what answers the requests, so a test can record what is
 * sent and choose the reply.
 */
import { renderHook } from '@testing-library/react-native'
import type { MarketLead } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { sendThrough } from '@/services/request/endpoint'
import { leadDetails } from './leadDetails'
import { SCENE, useZEL } from './useZEL'

const paid = { orderInfo: { orderStatus: 10 } }
const late = { overShowTimeFlag: true, overShowTime: 48 }

// Each row gives the lead, whether it is a bought record, whether it must still be paid for, and
// the expected tip. Several rows meet two conditions at once to fix which comes first: a cancelled
// lead that is also late is refused as cancelled. An order status of 10 already counts as paid, so
// a purchase status of 2 no longer matters.
test.each<[MarketLead, boolean, boolean, string | undefined]>([
  [{}, false, true, undefined],
  [{ leadsPurchaseStatus: 3 }, false, true, '线索已被附近商户抢先跟进'],
  [{ leadsPurchaseStatus: 5, ...late }, false, true, '距发布时间已超48小时，暂不支持拨打'],
  [{ ...paid, leadsPurchaseStatus: 2 }, false, false, undefined],
  [{ orderInfo: { orderStatus: 20 }, leadsPurchaseStatus: 2 }, false, false, '已退款线索不支持拨打'],
  [{ ...paid, b2cLeadsStatus: 99, leadsCancelType: 3 }, false, false, '客户已找到设备，无法联系客户'],
  [{ ...paid, b2cLeadsStatus: 99, ...late }, false, false, '客户已取消租赁需求，无法联系客户'],
  [
    { orderStatus: 10, leadsType: 2, leadsPurchaseStatus: 5, ...late },
    true,
    false,
    '距购买时间已超过48小时，暂不支持拨打',
  ],
  [{ ...paid, leadsType: 1, ...late }, false, false, '距线索发布时间已超过48小时，暂不支持拨打'],
])('%j (bought: %s): to be paid %s, refused with %s', (lead, isBought, needPayment, tips) => {
  const details = leadDetails(lead, isBought)
  expect([details.needPayment, details.disabledInfo?.tips]).toEqual([needPayment, tips])
})

test('a free purchase hands the confirmation back, and pays nothing when no payment came with it', async () => {
  const sent = jest.fn()
  sendThrough(async (url, method, options, data) => {
    sent(data)
    // The same reply serves both requests. Its null map makes the purchase fall back to the single
    // payment of 0 expected below.
    return { paymentConfirm: { payAmount: 0, combinationPayInfoMap: null } }
  })
  const { result } = renderHook(() => useZEL(7, SCENE.LEAD_LIST))
  const { handlePurchase } = result.current
  // The second call comes before the first has its reply, so it gets the same promise; two
  // separate purchases would send four requests.
  await Promise.all([handlePurchase(7, 70), handlePurchase(7, 70)])
  expect(sent).toHaveBeenCalledTimes(2) // the confirmation and the purchase, though pressed twice
  expect(sent).toHaveBeenLastCalledWith({
    leadsInfoId: 7,
    leadsInfoRelationId: 70,
    payAmount: 0,
    payInfos: [{ paymentAmount: 0, paymentChannel: null, paymentMethod: 'ACCOUNT' }],
  })

  // The finished purchase is no longer remembered, so the same ids send a new request, and its
  // failure reaches the caller.
  sendThrough(() => Promise.reject(new Error('线索已被抢')))
  await expect(result.current.handlePurchase(7, 70)).rejects.toThrow('线索已被抢')
})

test('tracking points carry the scene, not the customer; the home page has names of its own', () => {
  const plant = jest.spyOn(Farm, 'plant').mockImplementation(() => undefined)
  const home = renderHook(() => useZEL(7, SCENE.HOME_LEAD_LIST)).result.current.report()
  const list = renderHook(() => useZEL(7, SCENE.LEAD_LIST)).result.current.report()
  home.payClick()
  // On the home page the button is called `pay` when it works but `payment` when it is disabled.
  home.payClick(true)
  list.payClick(true)
  // The id given here replaces the hook's 7, and the phone number is dropped.
  list.callClick(false, { leadsInfoId: 8, consumerPhone: '13900000000' })
  expect(plant.mock.calls.map(([{ key }]) => key)).toEqual([
    'vell_app_new_home_lead_card_pay_ck',
    'vell_app_new_home_lead_card_payment_disable_ck',
    'vell_app_lead_list_payment_disable_ck',
    'vell_app_lead_list_call_ck',
  ])
  expect(plant).toHaveBeenLastCalledWith(expect.objectContaining({ params: { leadsInfoId: 8 } }))
})
