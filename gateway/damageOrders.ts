import type { DamageOrder } from '@/services/apis/types'
import { money } from '@/services/money'
import { damages, type Damage } from './seed/damages'
import { machines } from './seed/machines'
import { models } from './seed/models'
import { notices } from './seed/notices'
import { orders } from './seed/orders'
import { projectBills } from './seed/projectBills'
import { repairs, type Repair } from './seed/repairs'

export const damageOf = ({ id }: Repair) => damages.all().find(({ repairId }) => repairId === id)

/** The customer pays for what he has broken himself, once the plan has passed. */
export const canCharge = ({ status, items }: Repair) =>
  ['REPAIRING', 'CONFIRMING', 'FINISHED'].includes(status) &&
  items.some(({ errProperty }) => errProperty === 'HUMAN')

function orderOf({ repairId, noticeId }: Damage) {
  const orderId = repairs.find(repairId)?.orderId ?? notices.find(noticeId)?.orderId
  return orders.find(orderId)
}

export function damageOrder(damage: Damage): DamageOrder {
  const { id, noticeId, repairId, machineId, lines } = damage
  const { selfNo, qrcodeNo, factoryNo, modelId } = machines.get(machineId)
  const { categoryName, brand, machineType } = models.get(modelId)
  return {
    ...lines,
    id,
    type: noticeId ? 'EXIT' : 'REPAIR',
    orderId: orderOf(damage)?.id,
    repairSolutionId: repairId,
    deviceInstanceInfo: {
      id: machineId,
      selfNo,
      qrcodeNo,
      factoryNo,
      categoryName,
      brandName: brand,
      machineType,
    },
  }
}

/** Puts a damage on the bill of the site where it was done. */
export function billDamage(damage: Damage) {
  const order = orderOf(damage)
  if (!order || damage.isBilled || damage.amount === undefined) return
  const { merchantId, projectId } = order
  const bill =
    projectBills.all().find((row) => row.projectId === projectId) ??
    projectBills.add({ merchantId, projectId, total: 0, paid: 0, overdue: 0, signed: 0, prepayment: 0 })
  projectBills.update(bill, { total: Number(money.add(bill.total, damage.amount)) })
  damages.update(damage, { isBilled: true })
}
