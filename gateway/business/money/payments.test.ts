import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { pages } from '../../pages'
import { wechat } from '../../platform/wechat'
import { accountOf } from '../../records/accounts'
import { cardPacks } from '../../records/cards'
import { leadOrders, leadRefunds, leads } from '../../records/leads'
import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import { storefronts } from '../../records/storefronts'
import { startSession } from '../../sessions'
import { startAnew } from '../../store'
import { now } from '../../time'
import { offerIdOf } from '../shop/leadRecord'
import { settleRefund } from '../shop/leadRefund'

beforeEach(startAnew)

const merchant = accountOf('13800000008')!
const ask = askAs(merchant)
const token = JSON.stringify({ value: startSession(merchant) })
const shop = () => storefronts.find(merchant.merchantId)!

const payByWechat = (prepayId: unknown, outcome: string) =>
  wechat.request('/pay', { method: 'POST', body: JSON.stringify({ prepayId, outcome }) })

/** Presses the recharge page's button, and hands back what the phone gives to WeChat. */
async function recharge() {
  const body = JSON.stringify({ params: { token }, values: { amount: '100' }, action: '微信支付' })
  const reply = await pages.request('/dev/league/v2/pages/merchant/recharge', { method: 'POST', body })
  const { steps } = (await reply.json()) as { steps: { data: { payload: { prepayId: string } } }[] }
  return steps[0]!.data.payload.prepayId
}

test('a recharge counts once, and only what WeChat has taken', async () => {
  const before = shop().balance
  const first = await recharge()
  expect(await (await payByWechat(first, 'cancel')).json()).toEqual({ errCode: -2 })
  expect(shop().balance).toBe(before)
  // He presses again, since he has seen no answer: it is the same order.
  expect(await recharge()).toBe(first)
  expect(await (await payByWechat(first, 'success')).json()).toEqual({ errCode: 0 })
  await payByWechat(first, 'success')
  expect(shop().balance).toBe(before + 100)
  void payByWechat(await recharge(), 'silence')
  await new Promise(setImmediate)
  expect(shop().balance).toBe(before + 200)
})

test('WeChat takes nothing for a lead that another merchant has bought meanwhile', async () => {
  const lead = leads.all().find(({ id }) => id === '24009')!
  const ids = { leadsInfoId: lead.id, leadsInfoRelationId: offerIdOf(lead, merchant.merchantId) }
  const { paymentConfirm } = (await ask(Apis.merchant.lead.paymentConfirm, ids))!
  const payInfos = paymentConfirm!.combinationPayInfoMap!.WECHAT
  const { placeOrder } = (await ask(Apis.merchant.lead.purchase, { ...ids, payInfos }))!
  const { balance } = shop()
  const other = { leadId: lead.id, merchantId: EXCAVATOR_MERCHANT, status: 10, time: now(), paid: lead.price }
  leadOrders.add(other)
  const paid = await payByWechat(placeOrder!.wechatAppPaySecretInfo?.prepayId, 'success')
  expect(await paid.json()).toEqual({ errCode: -1 })
  expect([shop().balance, leadOrders.all().at(-1)]).toEqual([balance, expect.objectContaining(other)])
})

type Way = 'ACCOUNT' | 'WECHAT' | 'ACCOUNT_AND_WECHAT'

test.each<[way: Way, balance: number, toAccount: (price: number) => number]>([
  ['ACCOUNT', 50, (price) => price],
  ['WECHAT', 50, () => 0],
  ['ACCOUNT_AND_WECHAT', 10, () => 10],
])('what was paid for a lead by %s goes back the same way', async (way, balance, toAccount) => {
  storefronts.update(shop(), { balance })
  const lead = leads.all().find(({ id }) => id === '24009')!
  const ids = { leadsInfoId: lead.id, leadsInfoRelationId: offerIdOf(lead, merchant.merchantId) }
  const { paymentConfirm } = (await ask(Apis.merchant.lead.paymentConfirm, ids))!
  const payInfos = paymentConfirm!.combinationPayInfoMap![way]
  const { placeOrder } = (await ask(Apis.merchant.lead.purchase, { ...ids, payInfos }))!
  await payByWechat(placeOrder!.wechatAppPaySecretInfo?.prepayId, 'success')

  const { id: orderId, merchantId, time, paid } = leadOrders.all().at(-1)!
  expect(paid).toBe(lead.price)
  const { balance: left } = shop()
  settleRefund(leadRefunds.add({ merchantId, orderId, time, status: 0, reason: '', note: '' }), true)
  expect(shop().balance).toBe(left + toAccount(lead.price))
})

test.each([
  ['alone', undefined],
  ['along with a lead', '24009'],
])(
  "a card that was bought %s shows what WeChat took of its price beside the lead's part",
  async (_, leadId) => {
    storefronts.update(shop(), { balance: 10 })
    const [, pack] = cardPacks.all()
    const lead = leads.all().find(({ id }) => id === leadId)
    const ids = {
      cardPackageId: pack!.id,
      ...(lead && { leadsInfoId: lead.id, leadsInfoRelationId: offerIdOf(lead, merchant.merchantId) }),
    }
    const { cardPack, lead: market } = Apis.merchant
    const { paymentConfirm } = (await ask((lead ? market : cardPack).paymentConfirm, ids))!
    const payInfos = paymentConfirm!.combinationPayInfoMap!.ACCOUNT_AND_WECHAT
    const { placeOrder } = (await ask((lead ? market : cardPack).purchase, { ...ids, payInfos }))!
    await payByWechat(placeOrder!.wechatAppPaySecretInfo?.prepayId, 'success')

    const body = JSON.stringify({ params: { token } })
    const reply = await pages.request('/dev/league/v2/pages/merchant/account', { method: 'POST', body })
    const { view } = (await reply.json()) as { view: string }
    const parts = [...view.matchAll(/（微信支付 ([\d.]+) 元）/g)].map(([, part]) => Number(part))
    expect(parts).toHaveLength(lead ? 2 : 1)
    expect(parts.reduce((sum, part) => sum + part, 0)).toBe((paymentConfirm!.paymentAmount! as number) - 10)
    expect(view).toContain(`购买${pack!.name}（微信支付`)
  },
)
