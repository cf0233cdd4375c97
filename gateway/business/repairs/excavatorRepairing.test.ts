import { excavatorRepairs } from '../../records/excavatorRepairs'
import { damageOf } from './damageOrders'
import { decideExcavatorRepair, moveExcavatorRepair } from './excavatorRepairing'

const repaired = (errProperty: number, errCost: number) => ({
  id: `${errProperty}`,
  errProperty,
  errCost,
  repaired: 1,
})

test.each([
  ['what he has broken himself', [repaired(1, 350.5), repaired(3, 8600)], true, 350.5],
  ['nothing that has worn out', [repaired(3, 8600)], true, undefined],
  ['nothing in the yard', [repaired(1, 350)], false, undefined],
])("an excavator's customer pays for %s", (_, items, isRented, amount) => {
  const repair = excavatorRepairs.all().find(({ status, orderId }) => status === 'REPAIRING' && orderId)!
  const { orderId } = repair
  const step = { typeDesc: '提交维修结果', remark: '' }
  moveExcavatorRepair(repair, 'CONFIRMING', step, { items, orderId: isRented ? orderId : undefined })
  decideExcavatorRepair(repair, true, '')
  expect(damageOf(repair)?.amount).toBe(amount)
})
