import { Apis } from '@/services/apis'
import type { ExcavatorRepairOrder, FileRecord } from '@/services/apis/types'
import { labelOf, REPAIR_STATUS } from '@/services/constants'
import { on, type Call } from '../endpoints'
import { accounts } from '../seed/accounts'
import { customers } from '../seed/customers'
import { excavatorRepairs, type ExcavatorRepair } from '../seed/excavatorRepairs'
import { machines } from '../seed/machines'
import { models } from '../seed/models'
import { orders } from '../seed/orders'
import { projects } from '../seed/projects'
import { picture } from '../pictures'

const scenes = { 1: '场内维修', 2: '场外维修' }
const classifications = { 1: '改善维修', 2: '易损易耗', 3: '正常维修' }

const photosOf = (call: Call, icons: string[] = []): FileRecord[] =>
  icons.map((icon) => {
    const address = call.address(picture.icon(icon, '5b6b82'))
    return { url: address, presignedUrl: address, name: icon, fileName: `${icon}.svg`, extension: 'svg' }
  })

const repairOf = (call: Call) => call.record(excavatorRepairs, 'id', '维修工单不存在')

function contractOf({ orderId }: ExcavatorRepair) {
  const order = orders.find(orderId)
  if (!order) return undefined
  const customer = customers.get(order.customerId)
  return {
    contractId: order.contractId,
    projectName: projects.get(order.projectId).name,
    companyName: customer.name,
    customerName: customer.name,
  }
}

function repairRecord(call: Call, repair: ExcavatorRepair): ExcavatorRepairOrder {
  const { id, status, scene, classification, items, fees, nodes, createTime, delivererId } = repair
  const machine = machines.get(repair.machineId)
  const model = models.get(machine.modelId)
  const deliverer = accounts.find(delivererId)
  const hasResult = items.some(({ result }) => result)
  const solutionAmount = items.reduce((sum, { result }) => sum + (result?.errCost ?? 0), 0)
  const additionAmount = fees.reduce((sum, { feeAmount }) => sum + feeAmount, 0)
  const machinePicture = call.address(picture.machine(model.shape))
  return {
    id,
    status: REPAIR_STATUS[status].code,
    statusDesc: labelOf(REPAIR_STATUS, status),
    newestNode: nodes[0],
    repairMerchantInfo: status === 'REPAIRING' ? { statusDesc: '维修商已接单' } : undefined,
    scene,
    sceneDesc: scenes[scene],
    classification,
    classificationDesc: classifications[classification],
    deviceInstanceInfo: {
      id: machine.id,
      images: [{ url: machinePicture, presignedUrl: machinePicture }],
      factoryNo: machine.factoryNo,
      machineType: model.machineType,
      qrcodeNo: machine.qrcodeNo,
    },
    contractInfo: contractOf(repair),
    details: items.map(({ before, result, ...item }) => ({
      ...item,
      beforeFiles: photosOf(call, before),
      afterFiles: photosOf(call, result?.after),
      compareFiles: photosOf(call, result?.compare),
      voucherFiles: photosOf(call, result?.vouchers),
      repaired: result?.repaired,
      errCost: result?.errCost,
    })),
    solution: hasResult
      ? {
          sceneType: 1,
          sceneTypeDesc: '已现场修复',
          resultRemark: '更换主泵后试机两小时，动作正常',
          updateTime: nodes[0]?.createTime,
        }
      : {},
    solutionAmount,
    additionAmount,
    totalAmount: solutionAmount + additionAmount,
    additionFeeList: fees.map(({ vouchers, ...fee }) => ({ ...fee, voucherFiles: photosOf(call, vouchers) })),
    applyTime: createTime,
    createTime,
    elapsedTime: status === 'FINISHED' ? '6小时40分钟' : undefined,
    delivererId,
    delivererName: deliverer?.name,
    delivererPhone: deliverer?.phone,
  }
}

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
  return call.page(rows.map((repair) => repairRecord(call, repair)))
})

on(Apis.excavator.repair.detail, (call) => repairRecord(call, repairOf(call)))
on(Apis.excavator.repair.progressList, (call) => repairOf(call).nodes)
