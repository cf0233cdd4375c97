import { recordIn } from '@/services/recordIn'
import type { Demand } from '../seed/opportunities'
import type { Order } from '../seed/orders'
import { projects } from '../seed/projects'
import { demandLine } from './businessRecord'
import { lesseeOf, lessorOf } from './orderParties'
import { rateOf } from './rent'

/** What a machine costs, in the words of its order. */
export function rentText(line: Demand) {
  // An excavator's terms stand in its tags, the price among them.
  const { deviceTags } = recordIn(line.lease?.extInfo)
  return Array.isArray(deviceTags) ? deviceTags.join('、') : rateOf(line).text
}

/** A wanted type of machine with its number, its days and its price. */
export const demandText = (line: Demand) =>
  `${demandLine(line).spuName} ${line.num}台，租期${line.leasingDays}天，${rentText(line)}`

const partyLines = (order: Order) => [`出租方：${lessorOf(order).name}`, `承租方：${lesseeOf(order).name}`]

const leaseLines = (order: Order) => [
  `工程名称：${projects.get(order.projectId).name}`,
  `预计进场：${order.entryDate.slice(0, 10)}`,
  `租赁到期：${order.endDate.slice(0, 10)}`,
  ...order.lines.map((line, index) => `${index + 1}. ${demandText(line)}`),
]

const clauses = [
  '一、出租方按租赁清单，将设备送至承租方指定的工地。',
  '二、承租方在设备进场时当场验收并签字确认。',
  '三、租金、运费和付款方式以租赁清单为准。',
  '四、设备不得转租、抵押或擅自移出工地。',
  '五、本合同自双方签字盖章之日起生效。',
]

/** The list of machines that goes with a framework contract. */
export const listPaper = (order: Order) => [
  `订单编号：DD${order.id}`,
  ...partyLines(order),
  ...leaseLines(order),
]

/** The framework contract. */
export const contractPaper = (order: Order) => [
  `合同编号：HT${order.contractId}`,
  ...partyLines(order),
  ...clauses,
  ...(order.addenda?.specialContents ? [`六、其他约定：${order.addenda.specialContents}`] : []),
]

/** What both promise for the safety on the site. */
export const safetyPaper = (order: Order) => [
  `合同编号：HT${order.contractId}`,
  ...partyLines(order),
  '一、操作人员持证上岗，作业前检查设备和周边环境。',
  '二、设备在坚实、平整的地面上作业，不得超载。',
  '三、设备发生故障时立即停用并报修，不得带病作业。',
  '四、发生事故时保护现场，并立即通知对方。',
]

/** The contract of an excavator merchant's order, which holds the list of machines too. */
export const wholeContract = (order: Order) => [...contractPaper(order), '租赁清单', ...leaseLines(order)]
