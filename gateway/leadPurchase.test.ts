import { Apis } from '@/services/apis'
import type { Endpoint } from '@/services/request/endpoint'
import './areas'
import { Call, endpointAt } from './endpoints'
import { accountOf } from './seed/accounts'
import { cardPacks } from './seed/cards'
import { leads } from './seed/leads'
import { buyCard } from './wallet'

const manager = accountOf('13800000001')!
const ask = async <Reply>({ method, url }: Endpoint<Reply>, data: object) =>
  endpointAt(method, url).handler!(
    new Call('dev', new Request('http://127.0.0.1/'), { ...data }, [], manager),
  ) as Reply

test('a coupon is kept when the card pays for the whole lead', async () => {
  const [lead] = leads.all()
  const everywhere = cardPacks.all().find(({ cities, categories }) => !cities.length && !categories.length)!
  buyCard(manager.merchantId!, everywhere)
  const quote = async (price: number) => {
    leads.update(lead!, { price, discount: 0 })
    return ask(Apis.merchant.lead.paymentConfirm, { leadsInfoId: lead!.id, recommend: true })
  }
  expect((await quote(everywhere.perLead + 5))?.couponDiscountInfo?.couponInstances).toHaveLength(1)
  const covered = await quote(everywhere.perLead)
  expect(covered?.paymentConfirm?.paymentAmount).toBe(0)
  expect(covered?.couponDiscountInfo?.couponInstances).toBeUndefined()
})
