import type { VisitRecord } from '@/services/apis/types'
import { Collection, ofMerchant, partOf, type Key } from '../store'
import { daysAgo } from '../time'
import { isSeller, staffOf } from './accounts'
import { customers } from './customers'
import { STORE_MERCHANT } from './merchants'
import { projects } from './projects'

/** A call of the sales staff on a customer or at a site. */
export type Visit = {
  id: Key
  merchantId: Key
  /** Who went there; a manager may have gone along and written it down. */
  salesId: Key
  creatorId: Key
  customerId?: Key
  projectId?: Key
  visitTime: string
  /** What the form sent. */
  sent: VisitRecord
}

const talks = [
  { code: 'DEMAND', name: '需求沟通', content: '客户下月二期开工，预计需要剪叉车六台，已报价。' },
  { code: 'SIGNING', name: '推进签约', content: '合同条款已与材料员逐条核对，等老板签字盖章。' },
  { code: 'SITE_VISIT', name: '在场回访', content: '现场设备运行正常，提醒工人下班后及时充电。' },
  { code: 'COMPLAINT', name: '投诉处理', content: '设备停机两小时，已协调维修到场并向客户说明。' },
]

export const visits = new Collection<Visit>(16001, ofMerchant, (random) => {
  const sellers = staffOf(STORE_MERCHANT).filter(isSeller)
  const manager = staffOf(STORE_MERCHANT).find(({ role }) => role === 'manager')
  const people = partOf(customers, STORE_MERCHANT)
  const sites = partOf(projects, STORE_MERCHANT)

  // The oldest first, as they are added.
  return Array.from({ length: 36 }, (_, index) => {
    const isAccompanied = index % 6 === 5
    const visitTime = daysAgo(36 - index, random.int(9, 17), random.int(0, 59))
    const isKnown = ({ createTime }: { createTime: string }) => createTime < visitTime
    const seller = random.pick(sellers)
    const talk = random.pick(talks)
    const customer = random.chance(0.6) ? random.pick(people.filter(isKnown)) : undefined
    const site = customer ? undefined : random.pick(sites.filter(isKnown))
    const { fullAddress, lat, lng } = (customer ?? site ?? people[0]!).place
    return {
      merchantId: STORE_MERCHANT,
      salesId: seller.id,
      creatorId: isAccompanied && manager ? manager.id : seller.id,
      customerId: customer?.id,
      projectId: site?.id,
      visitTime,
      sent: {
        visitType: isAccompanied ? 'AC_VISIT' : 'VISIT',
        protocolVersion: isAccompanied ? null : 'V1',
        visitObjectType: customer ? 'CUSTOMER' : 'PROJECT',
        clockInAddress: fullAddress,
        clockInLat: lat,
        clockInLong: lng,
        photos: [],
        purposes: [talk],
      },
    }
  })
})
