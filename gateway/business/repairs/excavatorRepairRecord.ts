import dayjs from 'dayjs'
import type { ExcavatorRepairOrder } from '@/services/apis/types'
import { labelOf, REPAIR_STATUS } from '@/services/constants'
import { money } from '@/services/money'
import type { Caller } from '../../caller'
import { shownPhotos } from '../../platform/photos'
import { picture } from '../../platform/pictures'
import { accounts } from '../../records/accounts'
import { lastApproval } from '../../records/approvals'
import type { ExcavatorRepair } from '../../records/excavatorRepairs'
import { machines } from '../../records/machines'
import { models } from '../../records/models'
import { orders, type Order } from '../../records/orders'
import { projects } from '../../records/projects'
import { damageOf } from './damageOrders'
import { lesseeOf } from '../orders/orderParties'

const scenes = { 1: '场内维修', 2: '场外维修' }
const classifications = { 1: '改善维修', 2: '易损易耗', 3: '正常维修' }
const results: Record<number, string> = { 1: '已现场修复', 2: '无法现场修复' }

/** The contract for which a machine works, as a repair names it. */
export function repairedFor(order: Order | undefined) {
  if (!order) return undefined
  const { customer, nature, name } = lesseeOf(order)
  return {
    contractId: order.contractId,
    projectName: projects.get(order.projectId).name,
    companyName: nature === 'ENTERPRISE' ? name : undefined,
    customerName: customer.name,
  }
}

function elapsedOf({ createTime, nodes }: ExcavatorRepair) {
  const minutes = dayjs(nodes[0]?.createTime).diff(createTime, 'minute')
  return `${Math.floor(minutes / 60)}小时${minutes % 60}分钟`
}

function costsOf({ items, fees }: ExcavatorRepair) {
  const solutionAmount = money.add(...items.map(({ errCost }) => errCost))
  const additionAmount = money.add(...fees.map(({ feeAmount }) => feeAmount))
  return { solutionAmount, additionAmount, totalAmount: money.add(solutionAmount, additionAmount) }
}

/** The repair of an excavator as the app gets it. */
export function excavatorRepairRecord(call: Caller, repair: ExcavatorRepair): ExcavatorRepairOrder {
  const { id, status, scene, classification, items, fees, nodes, createTime, delivererId, result } = repair
  const machine = machines.get(repair.machineId)
  const model = models.get(machine.modelId)
  const deliverer = accounts.find(delivererId)
  const damage = damageOf(repair)
  const machinePicture = call.address(picture.machine(model.shape))
  const approvalId = lastApproval('excavatorRepairId', repair)?.id
  return {
    id,
    status: REPAIR_STATUS[status].code,
    statusDesc: labelOf(REPAIR_STATUS, status),
    newestNode: nodes[0],
    scene,
    sceneDesc: scenes[scene],
    classification,
    classificationDesc: classifications[classification],
    operatingCondition: repair.operatingConditions,
    deviceInstanceInfo: {
      id: machine.id,
      images: [{ url: machinePicture, presignedUrl: machinePicture }],
      factoryNo: machine.factoryNo,
      machineType: model.machineType,
      qrcodeNo: machine.qrcodeNo,
    },
    serviceOrderId: repair.orderId,
    contractInfo: repairedFor(orders.find(repair.orderId)),
    details: items.map((item) => ({
      ...item,
      beforeFiles: shownPhotos(call, item.beforeFiles),
      afterFiles: shownPhotos(call, item.afterFiles),
      compareFiles: shownPhotos(call, item.compareFiles),
      voucherFiles: shownPhotos(call, item.voucherFiles),
    })),
    solution: {
      ...(result && {
        sceneType: result.sceneType,
        sceneTypeDesc: results[result.sceneType],
        resultRemark: result.remark,
        updateTime: result.time,
      }),
      solutionWorkflowId: approvalId,
      resultWorkflowId: result && approvalId,
    },
    ...costsOf(repair),
    additionFeeList: fees.map((fee) => ({ ...fee, voucherFiles: shownPhotos(call, fee.voucherFiles) })),
    applyTime: createTime,
    createTime,
    elapsedTime: status === 'FINISHED' ? elapsedOf(repair) : undefined,
    delivererId,
    delivererName: deliverer?.name,
    delivererPhone: deliverer?.phone,
    damageInfo: damage && { id: damage.id },
  }
}
