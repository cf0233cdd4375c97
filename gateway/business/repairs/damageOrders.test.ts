import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { askAs } from '../../askAs'
import { pages } from '../../pages'
import { accountOf } from '../../records/accounts'
import { damages } from '../../records/damages'
import { machines } from '../../records/machines'
import { notices } from '../../records/notices'
import { repairs } from '../../records/repairs'
import { startSession } from '../../sessions'
import { billDamage, damageOrder } from './damageOrders'

const manager = accountOf('13800000001')!

test('a damage is proposed at what was approved, and whoever confirms it reads every fee', async () => {
  const repair = repairs.all().find(({ status }) => status === 'REPAIRING')!
  const prices: [errCost: string, num: number][] = [
    ['1234.56', 1],
    ['500', 4],
    ['0', 1],
  ]
  const items = prices.map(([errCost, num], index) => {
    return { id: `${index}`, bomId: `${index}`, errProperty: 'HUMAN', materialPrice: 120, errCost, num }
  })
  repairs.update(repair, { items })
  const { damageOrder } = Apis.repair
  const proposed = await askAs(manager)(damageOrder.getHumanCausesRepairDetails, {
    repairSolutionId: repair.id,
  })
  expect(proposed?.map((line) => line?.materialPrice)).toEqual(['1234.56', '125.00', 120])

  const additionItems = [{ additionType: 'OTHERS', amount: '300', remark: '吊车费' }]
  await askAs(manager)(damageOrder.create, { repairWorkOrderId: repair.id, additionItems })
  const params = { token: JSON.stringify({ value: startSession(manager) }), id: damages.all().at(-1)!.id }
  const path = '/dev/league/v2/pages/repair/identify-damage-detail-lift'
  const body = JSON.stringify({ params })
  const reply = await pages.request(path, { method: 'POST', body })
  expect(await reply.text()).toContain('其他费用300.00元（吊车费）')
})

test('the form of a damage holds all that it costs: sent back as it was opened, it changes nothing', async () => {
  const priced = damages.seenBy(manager).filter(({ noticeId, amount }) => noticeId && amount)
  expect(priced).not.toHaveLength(0)
  for (const damage of priced) {
    const { amount } = damage
    const opened = damageOrder(damage)
    expect(opened.originTypes).not.toHaveLength(0)
    await askAs(manager)(Apis.repair.damageOrder.update, opened)
    expect(damage.amount).toBe(amount)
  }
})

test('a damage on an exit counts as settled once somebody has confirmed its price', async () => {
  const damage = damages.all().find(({ noticeId, amount }) => noticeId && amount)!
  const states = async () => {
    const exit = await askAs(manager)(Apis.enter.notice.exitDetail, { noticeId: damage.noticeId })
    return exit!.exitDamageInfoList!.find((row) => row?.id === damage.id)?.statusDesc
  }
  const before = await states()
  billDamage(damage)
  expect([before, await states()]).toEqual(['待确认', '已定损'])
})

test("an excavator's parts are charged at the price of the list, since its form asks for none", async () => {
  const renter = accountOf('13800000007')!
  const { id: machineId, merchantId } = machines.seenBy(renter)[0]!
  const damage = damages.add({ merchantId, machineId, noticeId: notices.seenBy(renter)[0]!.id })
  const save = (...bomItems: object[]) =>
    askAs(renter)(Apis.repair.damageOrder.update, { ...damageOrder(damage), bomItems })
  // A chosen part takes along what the list says of it.
  const groups = listOf(await askAs(renter)(Apis.repair.getParts, { deviceInstanceId: machineId }))
  const lines = groups
    .flatMap(({ subNode }) => listOf(subNode).slice(0, 1))
    .map((node) => ({ ...node, num: 2 }))
  expect(lines.map(({ price }) => price)).toEqual([8600, 85, 130])
  await save(...lines)
  expect(damage.amount).toBe(2 * (8600 + 85 + 130))
  await expect(save({ bomId: '0', num: 1 })).rejects.toThrow('金额不可为0')
})
