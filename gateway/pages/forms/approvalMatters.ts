import { html } from 'hono/html'
import type { Amount, FileRecord, OptionText, RepairPartLine, Sparse } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import { businessRecord } from '../../business/sales/businessRecord'
import { clueRecord } from '../../business/sales/clueRecord'
import { excavatorRepairRecord } from '../../business/repairs/excavatorRepairRecord'
import { lesseeOf } from '../../business/orders/orderParties'
import { demandText } from '../../business/orders/orderPapers'
import { priceOf } from '../../business/sales/prices'
import { estimateOf } from '../../business/money/reckoning'
import { rateOf } from '../../business/money/rent'
import { repairRecord } from '../../business/repairs/repairRecord'
import { exemptionBy } from '../../business/orders/terms'
import { shownPhotos } from '../../platform/photos'
import type { Approval } from '../../records/approvals'
import { clues, type Clue } from '../../records/clues'
import { excavatorRepairs, type ExcavatorRepair } from '../../records/excavatorRepairs'
import { opportunities, type Opportunity } from '../../records/opportunities'
import { orders, type Order } from '../../records/orders'
import { projects } from '../../records/projects'
import { repairs, type Repair } from '../../records/repairs'
import { filesView, screenLink } from '../links'
import type { Row, Visit } from '../pageForm'

const yuan = (amount?: Amount | null) => (Number(amount) ? `${money.print(amount)}元` : undefined)
const joined = (...texts: (string | null | undefined)[]) => [...new Set(texts)].filter(Boolean).join('，')
const filesRow = (label: string, files: FileRecord[]): Row => [label, files.length ? filesView(files) : null]

function offerRows(_: Visit, opportunity: Opportunity): Row[] {
  const { id, customerName, projectName, salesBdName, ...offer } = businessRecord(opportunity)
  return [
    ['客户', joined(customerName, offer.sign?.customerSignSubjectName)],
    ['工程', projectName],
    ['维护BD', salesBdName],
    ['预计进场', offer.entryDate?.slice(0, 10)],
    ...opportunity.demands.map((line): Row => {
      const { taxFloorDayPrice, taxFloorMonthPrice } = priceOf(line.spuId) ?? {}
      const { days } = rateOf(line)
      const floor = yuan(days === 1 ? taxFloorDayPrice : taxFloorMonthPrice)
      return [
        '设备报价',
        joined(demandText(line), floor && `门店底价${floor}/台/${days === 1 ? '日' : '30日'}`),
      ]
    }),
    ['运费', yuan(offer.logisticFee)],
    ['付款方式', offer.settlementTerm?.settlementPaymentTypeDesc],
    ['优惠方案', exemptionBy(offer.settlementTerm?.logisticsExemptionRule)?.text],
    ['备注', offer.note],
    ['商机', screenLink('查看商机', '/business/detail', { id })],
  ]
}

function leadRows({ account }: Visit, clue: Clue): Row[] {
  const { id, customerName, projectName, salesBdName, devices, ...lead } = clueRecord(clue, account)
  return [
    ['转派门店', lead.transferReceiver?.storeName],
    ['客户', customerName],
    ['工程', projectName],
    ['维护BD', salesBdName],
    ['预计进场', lead.entryDate],
    ['所需设备', joined(...devices.map(({ spuName, num }) => `${spuName}${num}台`))],
    ['线索', screenLink('查看线索', '/clue/detail', { id })],
  ]
}

function orderRows(visit: Visit, order: Order): Row[] {
  const { id, projectId, lines } = order
  const papers = order.uploaded ?? order.signed
  const files = [papers.order, papers.contract].flatMap((paper) => listOf(paper?.files))
  return [
    ['承租方', lesseeOf(order).name],
    ['工程', projects.get(projectId).name],
    ...lines.map((line): Row => ['租赁设备', demandText(line)]),
    ['预估费用', yuan(estimateOf(order) / 100)],
    ['签约日期', papers.order?.date],
    // One paper may hold both the order and the contract.
    filesRow('签约文件', shownPhotos(visit, [...new Set(files)])),
    ['订单', screenLink(`查看订单 DD${id}`, '/order/sign-order-detail', { id })],
  ]
}

const optionText = (text?: OptionText | null) => [text].flat().filter(Boolean).join('、')

/** What is wrong with a part, what is done about it and at what cost, with all that was photographed of it. */
function partRow(line: RepairPartLine): Row {
  const { repairWayDesc, errTypeDesc, errPropertyDesc, errorSituation, manHourFee, errCost } = line
  const hours = yuan(manHourFee)
  const parts = yuan(errCost)
  const text = [
    joined(optionText(repairWayDesc), optionText(errTypeDesc), optionText(errPropertyDesc), errorSituation),
    joined(hours && `工时费${hours}`, parts && `总配件费${parts}`),
  ]
  const photos = [line.beforeFiles, line.afterFiles, line.compareFiles, line.voucherFiles].flatMap(listOf)
  return [
    `${line.repairPartName} x${line.num}`,
    html`${text.filter(Boolean).join('。')}${photos.length ? filesView(photos) : ''}`,
  ]
}

const repairLink = (id: string) => screenLink('查看维修工单', '/repair/detail', { id })

type Costs = Sparse<{ solutionAmount: Amount; travelCharge: Amount; totalAmount: Amount }>

const costRows = ({ solutionAmount, travelCharge, totalAmount }: Costs): Row[] => [
  ['维修项费用', yuan(solutionAmount)],
  ['路途费', yuan(travelCharge)],
  ['总费用', yuan(totalAmount)],
]

function repairRows(visit: Visit, repair: Repair): Row[] {
  const order = repairRecord(visit, repair)
  const { deviceInstanceInfo: machine, solution } = order
  return [
    ['设备', joined(machine?.name, machine?.selfNo)],
    ['工程', order.projectInfo?.projectName],
    ['报修故障', joined(...listOf(order.situationTypesDesc), order.situationRemark)],
    filesRow('报修照片', listOf(order.repairFiles)),
    ['维修师傅', order.delivererName],
    ...listOf(order.details).map(partRow),
    ['处理结果', joined(solution?.sceneTypeDesc, solution?.resultRemark)],
    ...costRows(order),
    ['工单', repairLink(repair.id)],
  ]
}

function excavatorRepairRows(visit: Visit, repair: ExcavatorRepair): Row[] {
  const order = excavatorRepairRecord(visit, repair)
  const { deviceInstanceInfo: machine, contractInfo, solution } = order
  return [
    ['设备', joined(machine?.machineType, machine?.factoryNo)],
    ['工程', contractInfo?.projectName],
    ['维修类型', joined(order.sceneDesc, order.classificationDesc)],
    ['申请人', order.delivererName],
    ...listOf(order.details).map(partRow),
    ...listOf(order.additionFeeList).map(({ feeName, feeAmount, voucherFiles }): Row => [
      feeName ?? '附加费',
      html`${yuan(feeAmount)}${filesView(listOf(voucherFiles))}`,
    ]),
    ['处理结果', joined(solution?.sceneTypeDesc, solution?.resultRemark)],
    ...costRows(order),
    ['工单', repairLink(repair.id)],
  ]
}

/** What an approval is about, with the way to it. */
export function matterOf(visit: Visit, approval: Approval): Row[] {
  const about = <Record>(record: Record | undefined, rowsOf: (visit: Visit, record: Record) => Row[]) =>
    record ? rowsOf(visit, record) : []
  return [
    ...about(opportunities.find(approval.opportunityId), offerRows),
    ...about(clues.find(approval.clueId), leadRows),
    ...about(orders.find(approval.orderId ?? approval.entryOrderId), orderRows),
    ...about(repairs.find(approval.repairId), repairRows),
    ...about(excavatorRepairs.find(approval.excavatorRepairId), excavatorRepairRows),
  ]
}
