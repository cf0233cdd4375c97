import type { DamageOrder } from '@/services/apis/types'
import { money } from '@/services/money'
import { Collection, ofMerchant, type Key } from '../store'
import { deliveries, machinesOf } from './deliveries'
import { excavatorRepairs, type ExcavatorRepair } from './excavatorRepairs'
import { EXCAVATOR_MERCHANT } from './merchants'
import { notices } from './notices'

/** What a customer is charged for a machine: one that came back from his site, or one that was repaired there. */
export type Damage = {
  id: Key
  merchantId: Key
  noticeId?: Key
  /** A lift's repair, or an excavator's. */
  repairId?: Key
  machineId: Key
  /** In yuan; none before somebody has looked at it. */
  amount?: number
  /** What was found, and what each thing costs. */
  lines?: Pick<DamageOrder, 'originTypes' | 'bomItems' | 'additionItems'>
  /** The day on which it came onto the customer's bill; from then on it stays as it is. */
  billedOn?: string
}

/** The customer's share of an excavator's repair: the parts that he has broken himself. */
export function chargesOf({ id: repairId, merchantId, machineId, orderId, items }: ExcavatorRepair) {
  const broken = items.filter(({ errProperty, repaired }) => errProperty === 1 && repaired === 1)
  const amount = Number(money.add(...broken.map(({ errCost }) => errCost)))
  return orderId && amount ? [{ merchantId, repairId, machineId, amount }] : []
}

/** A scratched machine, as the form writes it. */
const scratch = (amount: number): Pick<Damage, 'amount' | 'lines'> => ({
  amount,
  lines: {
    originTypes: ['DAMAGED'],
    bomItems: [],
    additionItems: [{ additionType: 'PAINT', additionTypeDesc: ['补漆费'], amount: String(amount) }],
  },
})

export const damages = new Collection<Damage>(68001, ofMerchant, (random) => [
  ...deliveries
    .all()
    .filter(({ arrivedAt, merchantId }) => arrivedAt && merchantId !== EXCAVATOR_MERCHANT)
    .flatMap((delivery) => {
      const { noticeId, merchantId } = delivery
      const notice = notices.get(noticeId)
      const [first, second] = notice.kind === 'EXIT_NOTICE' ? machinesOf(notice, delivery) : []
      return [
        ...(first ? [{ merchantId, noticeId, machineId: first, ...scratch(random.int(3, 40) * 50) }] : []),
        ...(second ? [{ merchantId, noticeId, machineId: second }] : []),
      ]
    }),
  ...excavatorRepairs
    .all()
    .filter(({ status }) => status === 'FINISHED')
    .flatMap(chargesOf),
])
