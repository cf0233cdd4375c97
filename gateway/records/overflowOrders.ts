import type { Priced } from '../business/money/rent'
import { Collection, ofMerchant, type Key } from '../store'
import { daysAgo, inDays } from '../time'
import { SETTLED_MERCHANT } from './merchants'
import { models } from './models'
import { creditCode, idCardNumber, personName, phoneNumber } from './names'
import { placeAt, type Place } from './places'

export type OverflowStatus = 'WAIT_MERCHANT_SIGN' | 'WAIT_SIGN' | 'COMPLETED_SIGN' | 'END' | 'CANCEL'

/** The platform's own customer, whom the merchant does not keep himself. */
export type OverflowLessee = {
  name: string
  creditCode: string
  signer: { name: string; phone: string; idNumber: string }
}

/** An order that the platform hands over to a merchant: he signs first, then the customer. */
export type OverflowOrder = {
  id: Key
  merchantId: Key
  status: OverflowStatus
  projectName: string
  place: Place
  lessee: OverflowLessee
  lines: (Priced & { modelId: Key; num: number })[]
  entryDate: string
  createTime: string
  /** When the customer signed too. */
  signTime?: string
}

const companies = ['武汉中建钢构有限公司', '湖北楚江机电安装有限公司', '武汉城投建设集团有限公司']
const works = ['厂房', '物流园', '数据中心', '研发楼', '住宅小区']

// As the merchant's list shows them, the newest first.
const statuses: OverflowStatus[] = [
  'WAIT_MERCHANT_SIGN',
  'WAIT_MERCHANT_SIGN',
  'WAIT_MERCHANT_SIGN',
  'WAIT_SIGN',
  'WAIT_SIGN',
  ...Array<OverflowStatus>(8).fill('COMPLETED_SIGN'),
  'END',
  'END',
]

export const overflowOrders = new Collection<OverflowOrder>(64001, ofMerchant, (random) => {
  const offered = models.all().filter(({ excavators }) => !excavators)
  return statuses.map((status, index) => {
    const place = placeAt(index + 3)
    const isSigned = status === 'COMPLETED_SIGN' || status === 'END'
    return {
      merchantId: SETTLED_MERCHANT,
      status,
      projectName: `${place.addressTitle}${works[index % works.length]}项目`,
      place,
      lessee: {
        name: companies[index % companies.length]!,
        creditCode: creditCode(random),
        signer: {
          name: personName(random),
          phone: phoneNumber(136, index + 1),
          idNumber: idCardNumber(random),
        },
      },
      lines: Array.from({ length: 1 + (index % 3) }, () => {
        const { id: modelId, monthRent: taxMonthPrice, dayRent: taxDayPrice } = random.pick(offered)
        const prices = { taxMonthPrice, taxDayPrice }
        return { modelId, ...prices, num: random.int(1, 4), leasingDays: random.pick([15, 30, 60]) }
      }),
      entryDate: inDays(isSigned ? -index : 3 + index).slice(0, 10),
      createTime: daysAgo(1 + 2 * index, random.int(9, 17)),
      signTime: isSigned ? daysAgo(2 * index, 18) : undefined,
    }
  })
})
