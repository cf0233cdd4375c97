import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { accountOf } from '../../records/accounts'
import { cardPacks } from '../../records/cards'
import { leads } from '../../records/leads'
import { buyCard } from '../money/wallet'

const manager = accountOf('13800000001')!
const ask = askAs(manager)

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
