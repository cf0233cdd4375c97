import { Apis } from '@/services/apis'
import type { DamageOrder, ExtraCostLine, RepairPartLine } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { isRecord } from '@/services/isRecord'
import { money } from '@/services/money'
import { numberOf } from '@/services/numberOf'
import { canCharge, damageOf } from '../business/repairs/damageOrders'
import { on, onCreate, type Call } from '../endpoints'
import { shownPhotos } from '../platform/photos'
import { Refusal } from '../refusal'
import { damages } from '../records/damages'
import { machines } from '../records/machines'
import { models } from '../records/models'
import { orders } from '../records/orders'
import { repairs } from '../records/repairs'

/** What a part was approved at, or what it costs in the list where nobody has said. */
const priceOf = ({ errCost, num, materialPrice }: RepairPartLine) =>
  numberOf(errCost) ? money.print(numberOf(errCost) / (numberOf(num) || 1)) : materialPrice

on(Apis.repair.damageOrder.getHumanCausesRepairDetails, (call) =>
  call
    .record(repairs, 'repairSolutionId', '维修方案不存在')
    .items.filter(({ errProperty }) => errProperty === 'HUMAN')
    .map((item) => ({
      ...item,
      materialPrice: priceOf(item),
      beforeFiles: shownPhotos(call, item.beforeFiles),
    })),
)

/** Yuan to clean a scissor lift and a boom lift, by how dirty it is. */
const cleaning = [
  { levelDesc: '表面浮尘，冲洗即可', scissor: 80, boom: 150 },
  { levelDesc: '局部粘有涂料或水泥', scissor: 180, boom: 320 },
  { levelDesc: '大面积涂料、水泥或防火材料', scissor: 400, boom: 700 },
]

on(Apis.repair.damageOrder.getCleanFee, (call) => {
  const machine = call.record(machines, 'deviceInstanceId', '设备不存在')
  call.record(orders, 'orderId', '订单不存在')
  const isBoom = models.get(machine.modelId).shape === 'boom'
  return cleaning.map(({ levelDesc, scissor, boom }, index) => ({
    pollutionLevel: index + 1,
    levelDesc,
    typeFee1: scissor,
    typeFee2: boom,
    currentAmount: isBoom ? boom : scissor,
  }))
})

const rows = <Row>(value: unknown): Row[] => (Array.isArray(value) ? value.filter(isRecord) : []) as Row[]

/** What was sent, with its sum. */
function written(call: Call<keyof Damage>) {
  const bomItems = rows<RepairPartLine>(call.data.bomItems)
  const additionItems = rows<ExtraCostLine>(call.data.additionItems)
  const amounts = [
    ...bomItems.map(({ price, num }) => money.multiply(price, num)),
    ...additionItems.map(({ amount }) => amount),
  ]
  if (!amounts.length) throw new Refusal(400, '请至少添加一项费用明细')
  if (amounts.some((amount) => money.compare(amount, 0) <= 0)) throw new Refusal(400, '金额不可为0')
  const lines: Damage = { originTypes: call.texts('originTypes'), bomItems, additionItems }
  return { lines, amount: Number(money.print(money.add(...amounts))) }
}
type Damage = Pick<DamageOrder, 'originTypes' | 'bomItems' | 'additionItems'>

onCreate(Apis.repair.damageOrder.create, (call) => {
  const repair = call.record(repairs, 'repairWorkOrderId', '维修工单不存在')
  if (!canCharge(repair)) throw new Refusal(400, '该工单当前不可创建定损单')
  if (damageOf(repair)) throw new Refusal(400, '该工单已有定损单')
  const { merchantId, machineId, id: repairId } = repair
  damages.add({ merchantId, machineId, repairId, ...written(call) })
  return true
})

on(Apis.repair.damageOrder.update, (call) => {
  const damage = call.record(damages, 'id', '定损单不存在')
  if (damage.billedOn) throw new Refusal(400, '定损单已确认，不可修改')
  const change = written(call)
  // The same lines may be sent twice; other lines are refused when somebody has changed the sum since it was read.
  const isRead = !call.text('amount') || Number(call.text('amount')) === (damage.amount ?? 0)
  if (!isRead && contentOf(change.lines) !== contentOf(damage.lines)) {
    throw new Refusal(400, '定损金额刚被修改，请重新打开后再编辑')
  }
  damages.update(damage, change)
  return true
})
