import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { recordIn } from '@/services/recordIn'
import type { Demand } from '../seed/opportunities'
import type { Order } from '../seed/orders'
import { projects } from '../seed/projects'
import { linesOf, overtimeOf, specialsOf, termsOf } from './agreement'
import { demandLine } from './businessRecord'
import { lesseeOf, lessorOf } from './orderParties'
import { rateOf, yuan } from './rent'
import { exemptionOf, freightOf, paymentOf, startOf } from './terms'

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

const ours = '我方负责'
const theirs = '客户负责'

/** What an excavator's contract says of the work itself: each term with what its codes mean. */
const workTerms = {
  deviceFuelCost: ['设备用油', ['我方包油', '客户包油']],
  operatorMealsCost: ['机手用餐', [ours, theirs]],
  operatorLivingCost: ['机手住宿', [ours, theirs]],
  operatorLivingFee: ['机手餐宿费', '元/月'],
  operatorOvertimeFee: ['机手加班费', '元/小时'],
} as const

function workLines(order: Order) {
  const agreed = recordIn(termsOf(order).extInfo)
  const lines = Object.entries(workTerms).flatMap(([name, [title, means]]) => {
    const value = numberOf(agreed[name])
    const text = typeof means === 'string' ? `${value}${means}` : means[value - 1]
    return value && text ? `${title}：${text}` : []
  })
  const worn = listOf(agreed.deviceWearingParts as string[]).map((part) =>
    part === '其他' ? agreed.deviceWearingPartsOther : part,
  )
  return worn.length ? [...lines, `易损易耗客方承担：${worn.join('、')}`] : lines
}

/** What is to be paid besides the rent, and when. */
function paymentLines(order: Order) {
  const { payDays, beforeEnterPrepay, signingDayPay, enterDayPay } = termsOf(order).settlementTerm ?? {}
  const { text } = paymentOf(order)
  const exemption = exemptionOf(order)
  const sums = [
    ['签约当天支付', signingDayPay, '元'],
    ['进场当天支付', enterDayPay, '元'],
    ['进场前预付', beforeEnterPrepay, '元'],
    ['账期', payDays, '天'],
  ].flatMap(([name, value, unit]) => (numberOf(value) ? `${name}${value}${unit}` : []))
  const start = startOf(order)
  const { settlementPaymentTypeOther } = recordIn(termsOf(order).extInfo)
  return [
    `进退场运费：${yuan(freightOf(order))}元${exemption ? `，${exemption.clause}` : ''}`,
    `付款方式：${[settlementPaymentTypeOther || text, ...sums].filter(Boolean).join('，')}`,
    ...(start ? [`起租规则：${start.text}`] : []),
  ]
}

function overtimeLines(order: Order) {
  const lines = linesOf(order).map((line) => ({ name: demandLine(line).spuName, ...overtimeOf(line) }))
  return lines
    .filter(({ fee }) => fee)
    .map(({ name, hours, fee }) => `超时费：${name}每月工作超过${hours}小时，每小时${fee}元`)
}

const leaseLines = (order: Order) => [
  `工程名称：${projects.get(order.projectId).name}`,
  `预计进场：${order.entryDate.slice(0, 10)}`,
  `租赁到期：${order.endDate.slice(0, 10)}`,
  ...order.lines.map((line, index) => `${index + 1}. ${demandText(line)}`),
  ...overtimeLines(order),
  ...paymentLines(order),
  ...workLines(order),
  `其他约定：${specialsOf(order) || '无'}`,
]

const clauses = [
  '一、出租方按租赁清单，将设备送至承租方指定的工地。',
  '二、承租方在设备进场时当场验收并签字确认。',
  '三、租金、运费、付款方式和其他约定以租赁清单为准。',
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
