import type { DamageOrder } from '@/services/apis/types'
import { damages, type Damage } from '../../records/damages'
import { excavatorRepairs } from '../../records/excavatorRepairs'
import { machines } from '../../records/machines'
import { models } from '../../records/models'
import { notices } from '../../records/notices'
import { orders } from '../../records/orders'
import { repairs, type Repair } from '../../records/repairs'
import type { Key } from '../../store'
import { today } from '../../time'

export const damageOf = ({ id }: { id: Key }) => damages.all().find(({ repairId }) => repairId === id)

/** The customer pays for what he has broken himself, once the plan has passed. */
export const canCharge = ({ status, steps, items }: Repair) =>
  (status === 'FINISHED' || steps.some(({ type }) => type === 'REPAIRING')) &&
  items.some(({ errProperty }) => errProperty === 'HUMAN')

export function orderOfDamage({ repairId, noticeId }: Damage) {
  const cause = repairs.find(repairId) ?? excavatorRepairs.find(repairId) ?? notices.find(noticeId)
  return orders.find(cause?.orderId)
}

export function damageOrder(damage: Damage): DamageOrder {
  const { id, noticeId, repairId, machineId, amount = 0, lines } = damage
  const { selfNo, qrcodeNo, factoryNo, modelId } = machines.get(machineId)
  const { categoryName, brand, machineType } = models.get(modelId)
  return {
    ...lines,
    id,
    type: noticeId ? 'EXIT' : 'REPAIR',
    orderId: orderOfDamage(damage)?.id,
    amount,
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
  if (damage.billedOn || damage.amount === undefined) return
  damages.update(damage, { billedOn: today() })
}
