import type { RepairMerchant, RepairTravel, RepairWorkOrder, RepairWorkOrderRow } from '@/services/apis/types'
import { labelOf, REPAIR_NODE, REPAIR_STATUS, SOLUTION_TYPE } from '@/services/constants'
import { money } from '@/services/money'
import type { Caller } from '../../caller'
import { kilometres } from '../../platform/kilometres'
import { shownPhotos } from '../../platform/photos'
import { picture } from '../../platform/pictures'
import { accounts } from '../../records/accounts'
import { lastApproval } from '../../records/approvals'
import { dictionaryName } from '../../records/dictionaries'
import { machines } from '../../records/machines'
import { merchants } from '../../records/merchants'
import { models } from '../../records/models'
import { orders } from '../../records/orders'
import { projects } from '../../records/projects'
import type { Repair, RepairStep } from '../../records/repairs'
import { durationText } from '../../time'
import { canCharge, damageOf } from './damageOrders'
import { authorizersOf, lesseeOf } from '../orders/orderParties'
import { projectRecord } from '../sales/projectRecord'

/** Yuan for a kilometre to the site. */
const TRAVEL_PRICE = '2.5'

export const stepRecord = ({ type, remark, createTime }: RepairStep) => ({
  type,
  typeDesc: labelOf(REPAIR_NODE, type),
  remark,
  createTime,
})

/** From the report to the last step. */
const elapsedOf = ({ steps }: Repair) => durationText(steps.at(-1)?.createTime, steps[0]?.createTime)

function providerOf({ provider }: Repair): RepairMerchant | undefined {
  if (!provider) return undefined
  const { merchantId, status, deliverer } = provider
  return {
    id: merchantId,
    merchantName: merchants.get(merchantId).name,
    merchantPhone: accounts.all().find((account) => account.merchantId === merchantId)?.phone,
    delivererName: deliverer?.name,
    delivererPhone: deliverer?.phone,
    status,
    statusDesc: labelOf(REPAIR_STATUS, status),
  }
}

/** An off-site repair as its list shows it. */
export function repairRow(call: Caller, repair: Repair): RepairWorkOrderRow {
  const { selfNo, modelId } = machines.get(repair.machineId)
  const { shape, categoryName, machineType } = models.get(modelId)
  return {
    id: repair.id,
    imageUrl: call.address(picture.machine(shape)),
    categoryName,
    selfNo,
    machineType,
    status: repair.status,
    statusDesc: labelOf(REPAIR_STATUS, repair.status),
    repairTime: repair.steps.at(-1)?.createTime,
    delivererName: accounts.find(repair.delivererId)?.name,
    elapsedTime: repair.status === 'FINISHED' ? elapsedOf(repair) : undefined,
    repairMerchantInfo: providerOf(repair),
    // The app expects in a row who repairs the machine, and in the order's record who may.
    repairType: repair.provider ? repair.type : 'INNER_NOT_OUTER',
  }
}

/** The way from the store to the site. */
function travelOf({ merchantId, orderId }: Repair): RepairTravel {
  const { place: merchantAddress } = merchants.get(merchantId)
  const { place: customerAddress } = projects.get(orders.get(orderId).projectId)
  const travelDistance = kilometres(merchantAddress, customerAddress).toFixed(1)
  return {
    merchantAddress,
    customerAddress,
    travelDistance,
    travelPrice: TRAVEL_PRICE,
    travelCharge: money.multiply(travelDistance, TRAVEL_PRICE),
  }
}

function customerOf({ orderId }: Repair) {
  const order = orders.get(orderId)
  const { customer, nature, name } = lesseeOf(order)
  const sales = accounts.find(order.salesId)
  return {
    orderId,
    orderCode: `DD${orderId}`,
    orderSignerName: customer.name,
    nature,
    enterpriseName: nature === 'ENTERPRISE' ? name : undefined,
    salesBdName: sales?.name,
    salesBdPhone: sales?.phone,
    customerAuthorizers: authorizersOf(order).map(({ authorizerName, authorizerPhone }) => ({
      authorizerName,
      authorizerPhone,
    })),
  }
}

const issueTypes = {
  PHONE_COMPLETION: 'REPAIR_WORK_ORDER_ISSUE_TYPE_PHONE',
  ERR_FREE: 'REPAIR_WORK_ORDER_ISSUE_TYPE_ERR_FREE',
  REPAIR: '',
}

function solutionOf(repair: Repair) {
  const { id, status, solution } = repair
  if (!solution) return undefined
  const { type, issueType, remark, sceneType, planType, creatorId, time } = solution
  const creator = accounts.find(creatorId)
  const damage = damageOf(repair)
  const approvalId = lastApproval('repairId', repair)?.id
  return {
    solutionType: type,
    solutionTypeDesc: labelOf(SOLUTION_TYPE, type),
    issueTypeDesc: dictionaryName(issueTypes[type], issueType),
    resultRemark: remark,
    nodeTime: time,
    sceneType,
    sceneTypeDesc: sceneType && (sceneType === 'YES' ? '已现场修复' : '无法现场修复'),
    planType,
    creator: creator?.name,
    creatorPhone: creator?.phone,
    canDamageOrder: canCharge(repair),
    damageInfo: damage && {
      id: damage.id,
      amount: damage.amount?.toFixed(2),
      statusDesc: damage.billedOn ? '已确认' : '待确认',
    },
    repairSolutionId: id,
    solutionWorkflowId: approvalId,
    workflowId: sceneType && status !== 'REPAIRING' ? approvalId : undefined,
  }
}

function costsOf(repair: Repair) {
  const details = repair.items.map((item) => ({
    ...item,
    subtotalFee: money.add(item.manHourFee, item.errCost),
  }))
  const repairTravelInfo = travelOf(repair)
  const solutionAmount = money.add(...details.map(({ subtotalFee }) => subtotalFee))
  const { travelCharge } = repairTravelInfo
  const totalAmount = money.add(solutionAmount, travelCharge)
  return { details, solutionAmount, travelCharge, totalAmount, repairTravelInfo }
}

/** An off-site repair as the app gets it. */
export function repairRecord(call: Caller, repair: Repair): RepairWorkOrder {
  const { id, status, type, steps, report, delivererId, merchantId } = repair
  const machine = machines.get(repair.machineId)
  const model = models.get(machine.modelId)
  const deliverer = accounts.find(delivererId)
  const caller = accounts.find(repair.call?.creatorId)
  const { details, ...costs } = costsOf(repair)
  return {
    id,
    status,
    statusDesc: labelOf(REPAIR_STATUS, status),
    newestNode: steps[0] && stepRecord(steps[0]),
    owner: delivererId === call.account.id,
    manager: call.account.role === 'manager',
    repairType: type,
    elapsedTime: status === 'FINISHED' ? elapsedOf(repair) : undefined,
    applyTime: steps.at(-1)?.createTime,
    contactsName: report.name,
    contactsPhone: report.phone,
    situationTypesDesc: report.faults,
    situationRemark: report.remark,
    repairFiles: shownPhotos(call, report.photos),
    deviceInstanceInfo: {
      id: machine.id,
      name: model.spuName,
      deviceNo: machine.selfNo,
      categoryName: model.categoryName,
      selfNo: machine.selfNo,
      brandName: model.brand,
      machineType: model.machineType,
      images: [{ url: call.address(picture.machine(model.shape)) }],
      customerSellItemName: model.spuName,
    },
    projectInfo: projectRecord(projects.get(orders.get(repair.orderId).projectId)),
    customerAndOrderInfo: customerOf(repair),
    lessorMerchantInfo: { merchantName: merchants.get(merchantId).name },
    delivererId,
    delivererName: deliverer?.name,
    delivererPhone: deliverer?.phone,
    repairMerchantInfo: providerOf(repair),
    solution: solutionOf(repair),
    details: details.map((item) => ({
      ...item,
      beforeFiles: shownPhotos(call, item.beforeFiles),
      afterFiles: shownPhotos(call, item.afterFiles),
      compareFiles: shownPhotos(call, item.compareFiles),
    })),
    ...(details.length && costs),
    repairPhoneSummary: repair.call && {
      phoneSummary: repair.call.summary,
      creator: caller?.name,
      creatorPhone: caller?.phone,
      createTime: repair.call.time,
    },
  }
}
