import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { accountOf, accounts } from '../../records/accounts'
import { merchants } from '../../records/merchants'
import { farPlace } from '../../records/places'
import { startProfile } from '../../records/shopProfile'
import { newShop, storefronts } from '../../records/storefronts'
import { foundMerchant } from './foundMerchant'

test('the lead hall tells how far each lead is from the merchant, once he has said where he is', async () => {
  const owner = accountOf('13800000008')!
  const hall = async (account = owner) => {
    const page = await askAs(account)(Apis.merchant.lead.list, { orderField: '2', size: 50 })
    return page!.records!.map((lead) => lead!.distance ?? '')
  }
  const near = (await hall()).map(parseFloat)
  expect(near).toEqual(near.toSorted((one, other) => one - other))
  merchants.get(owner.merchantId!).place = farPlace
  expect(parseFloat((await hall())[0]!)).toBeGreaterThan(250)

  const newcomer = accounts.add({ ...owner, id: undefined, merchantId: undefined })
  const { id } = foundMerchant(newcomer, '新店')
  expect(new Set(await hall(newcomer))).toEqual(new Set(['']))
  storefronts.add(newShop(id, startProfile(newcomer.phone, false)))
  expect((await askAs(newcomer)(Apis.merchant.manage.detail))?.address).toBeUndefined()
})
