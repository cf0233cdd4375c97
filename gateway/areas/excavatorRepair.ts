import { Apis } from '@/services/apis'
import type { AdditionFee, ExcavatorRepairPlan, RepairPartLine } from '@/services/apis/types'
import { REPAIR_STATUS } from '@/services/constants'
import { isRecord } from '@/services/isRecord'
import { recordIn } from '@/services/recordIn'
import { termsOf } from '../business/orders/agreement'
import { excavatorRepairRecord, repairedFor } from '../business/repairs/excavatorRepairRecord'
import { excavatorRepairIn, moveExcavatorRepair, stepAt } from '../business/repairs/excavatorRepairing'
import { openExcavatorRepairOf, settle } from '../business/repairs/openWork'
import { on, onCreate, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { askOnce, excavatorRepairApproval } from '../records/approvals'
import { excavatorRepairs } from '../records/excavatorRepairs'
import { machines } from '../records/machines'
import { models } from '../records/models'
import { orders, type Order } from '../records/orders'
import { now } from '../time'

const repairOf = (call: Call<'id'>) => call.record(excavatorRepairs, 'id', '维修工单不存在')

const tabs = [
  { tabName: '方案审批', statuses: ['AUDITING', 'REJECT'] },
  { tabName: '维修中', statuses: ['REPAIRING'] },
  { tabName: '结果审批', statuses: ['CONFIRMING'] },
  { tabName: '已完成', statuses: ['FINISHED', 'CANCEL'] },
] as const

on(Apis.excavator.repair.tabInfo, (call) =>
  tabs.map(({ tabName, statuses }) => ({
    tabName,
    count: call.list(excavatorRepairs).filter(({ status }) => statuses.some((one) => one === status)).length,
    statusList: statuses.map((status) => REPAIR_STATUS[status].code),
  })),
)

on(Apis.excavator.repair.page, (call) => {
  const statuses = call.texts('statusList')
  const key = call.text('searchKey').toUpperCase()
  const rows = call
    .list(excavatorRepairs)
    .filter(({ status }) => !statuses.length || statuses.includes(String(REPAIR_STATUS[status].code)))
    .filter(({ machineId }) => {
      const { factoryNo, qrcodeNo } = machines.get(machineId)
      return factoryNo.includes(key) || qrcodeNo.includes(key)
    })
    .sort((one, other) => other.createTime.localeCompare(one.createTime))
  return call.page(rows.map((repair) => excavatorRepairRecord(call, repair)))
})

on(Apis.excavator.repair.detail, (call) => excavatorRepairRecord(call, repairOf(call)))
on(Apis.excavator.repair.progressList, (call) => repairOf(call).nodes)

const rows = <Row>(value: unknown): Row[] => (Array.isArray(value) ? value.filter(isRecord) : []) as Row[]

/** The plan that was sent. */
function planIn(call: Call<keyof ExcavatorRepairPlan>) {
  const lines = rows<RepairPartLine>(call.data.errDetails)
  if (!lines.length) throw new Refusal(400, '请至少添加一项维修项')
  const scene = call.text('scene') === '1' ? (1 as const) : (2 as const)
  const classification = ([1, 2, 3] as const).find((code) => String(code) === call.need('classification'))
  if (!classification) throw new Refusal(400, '请选择维修分类')
  const machine = call.record(machines, 'deviceInstanceId', '设备不存在')
  return {
    machineId: machine.id,
    orderId: call.text('serviceOrderId') ? call.record(orders, 'serviceOrderId', '合同不存在').id : undefined,
    scene,
    classification,
    operatingConditions: call.texts('operatingConditions').map(Number),
    items: lines.map((line, index) => ({ ...line, id: `${machine.id}${Date.now() % 1e6}${index}` })),
  }
}

const reported = { typeDesc: '提交工单', remark: '' }

onCreate(Apis.excavator.repair.create, (call) => {
  const plan = planIn(call)
  const machine = machines.get(plan.machineId)
  if (openExcavatorRepairOf(machine)) throw new Refusal(400, '该设备已有未完成的维修工单')
  const repair = excavatorRepairs.add({
    ...plan,
    merchantId: call.merchant.id,
    status: 'AUDITING',
    delivererId: call.account.id,
    fees: [],
    nodes: [stepAt(reported)],
    createTime: now(),
  })
  settle(machine)
  askOnce(excavatorRepairApproval(repair))
  return true
})

on(Apis.excavator.repair.update, (call) => {
  const repair = excavatorRepairIn(call, 'REJECT', '修改')
  moveExcavatorRepair(repair, 'AUDITING', { typeDesc: '重新提交方案', remark: '' }, planIn(call))
  askOnce(excavatorRepairApproval(repair))
  return true
})

on(Apis.excavator.repair.cancel, (call) => {
  const repair = excavatorRepairIn(call, 'REJECT', '关闭')
  moveExcavatorRepair(repair, 'CANCEL', { typeDesc: '已关闭', remark: '' })
  return true
})

on(Apis.excavator.repair.submitResult, (call) => {
  const repair = excavatorRepairIn(call, 'REPAIRING', '提交维修结果')
  const sceneType = Number(call.need('sceneType'))
  const isOnSite = sceneType === 1
  // A machine that can't be repaired on site costs nothing, whatever parts and fees the form still holds.
  const sent = isOnSite ? rows<RepairPartLine>(call.data.errDetails) : []
  const fees = isOnSite ? rows<AdditionFee>(call.data.additionFeeList) : []
  const items = repair.items.map((item) => {
    const { repaired, errCost, afterFiles, compareFiles, voucherFiles } =
      sent.find(({ id }) => String(id) === item.id) ?? {}
    if (isOnSite && !repaired) throw new Refusal(400, `请填写${item.repairPartName}是否发生维修`)
    return { ...item, repaired, errCost, afterFiles, compareFiles, voucherFiles }
  })
  const remark = call.text('resultRemark')
  moveExcavatorRepair(
    repair,
    'CONFIRMING',
    { typeDesc: '提交维修结果', remark },
    { items, fees, result: { sceneType, remark, time: now() } },
  )
  askOnce(excavatorRepairApproval(repair))
  return true
})

/** What a machine can work in, in the order of the codes from 1 on. */
const workKinds = ['土方', '破碎', '基坑', '石方', '隧道']

/** What was agreed with the customer. */
function workConditionsOf(order: Order) {
  const { projectContents } = recordIn(termsOf(order).extInfo)
  if (!Array.isArray(projectContents)) return undefined
  return projectContents.map((kind) => workKinds.indexOf(String(kind)) + 1).filter(Boolean)
}

/** The contract that a machine works for. */
on(Apis.common.deviceContract, (call) => {
  const machine = call.record(machines, 'deviceInstanceId', '设备不存在')
  const order = call.find(orders, machine.orderId)
  const contract = repairedFor(order)
  return call.page(
    order && contract
      ? [
          {
            serviceOrderId: order.id,
            contractInfo: { id: order.contractId, ...contract, workConditions: workConditionsOf(order) },
            enterTime: order.entryDate,
            exitTime: order.endDate < now() ? order.endDate : undefined,
          },
        ]
      : [],
  )
})

on(Apis.device.searchDevices, (call) => {
  const key = call.text('factoryNoLike').toUpperCase()
  const found = call.list(machines).filter(({ factoryNo }) => factoryNo.includes(key))
  return call.page(
    found.map(({ id, factoryNo, qrcodeNo, modelId }) => ({
      id,
      factoryNo,
      qrcodeNo,
      machineType: models.get(modelId).machineType,
    })),
  )
})
