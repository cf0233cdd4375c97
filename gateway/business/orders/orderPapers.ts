import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { recordIn } from '@/services/recordIn'
import type { Demand } from '../../records/opportunities'
import type { Order } from '../../records/orders'
import { projects } from '../../records/projects'
import { entryDayOf, overtimeOf, specialsOf, termsOf } from './agreement'
import { agreedRecord } from '../sales/businessRecord'
import { demandLine } from '../sales/demandLine'
import { lesseeOf, lessorOf } from './orderParties'
import { rateOf, yuan } from '../money/rent'
import { exemptionOf, freightOf, paymentOf, settledOn, startOf } from './terms'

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

/** What was agreed in figures, without what was left open. */
const figuresOf = (rows: [name: string, value: unknown, unit: string][]) =>
  rows.filter(([, value]) => numberOf(value)).map((row) => row.join(''))

/** What is to be paid besides the rent, how, and when. */
function paymentLines(order: Order) {
  const { settlementTerm, extInfo } = agreedRecord(order)
  const terms = settlementTerm ?? {}
  const { settlementPaymentTypeOther } = recordIn(extInfo)
  const isOnTime = terms.settlementPaymentType === 'REPAY_ON_TIME'
  const settled = settledOn(terms)
  const payment = [
    settlementPaymentTypeOther || paymentOf(order).text,
    ...figuresOf([
      ['签约当天支付', terms.signingDayPay, '元'],
      ['进场当天支付', terms.enterDayPay, '元'],
      ['进场前预付', terms.beforeEnterPrepay, '元'],
    ]),
    // Forms propose these whether they ask for them or not.
    ...(isOnTime ? figuresOf([['账期', terms.payDays, '天']]) : []),
    ...(isOnTime && !settled
      ? figuresOf([
          ['每月', terms.reconciliationDay, '号对账'],
          ['每次支付', terms.payRatio, '%'],
          ['全部退场后', terms.afterExitPayDays, '天内付清'],
        ])
      : []),
  ]
  const invoice = [
    ...[terms.invoiceTypeDesc, terms.invoiceNodeDesc],
    ...figuresOf([
      ['税率', terms.taxRate, '%'],
      ['结算日后', terms.invoiceLimitDay, '天内开票'],
    ]),
  ]
  return [
    ['进退场运费', `${yuan(freightOf(order))}元`, exemptionOf(order)?.clause],
    ['付款方式', ...payment],
    ['结算方式', settled],
    ['开票', ...invoice],
    ['起租规则', startOf(order)?.text],
  ].flatMap(([title, ...texts]) => {
    const known = texts.filter(Boolean)
    return known.length ? `${title}：${known.join('，')}` : []
  })
}

/** What a line's machines cost that work longer than agreed. */
function overtimeText(line: Demand) {
  const { hours, fee } = overtimeOf(line)
  const time = rateOf(line).way === 'MACHINE_TEAM' ? '每台班' : '每月'
  return fee ? `，${time}工作超过${hours}小时，超时费每小时${fee}元` : ''
}

/** When a line's machines come that are wanted later than the first. */
function dayText(order: Order, line: Demand) {
  const day = entryDayOf(order, line)
  return order.entryDate.startsWith(day) ? '' : `，${day}进场`
}

const leaseLines = (order: Order) => [
  `工程名称：${projects.get(order.projectId).name}`,
  `预计进场：${order.entryDate.slice(0, 10)}`,
  `租赁到期：${order.endDate.slice(0, 10)}`,
  ...order.lines.map(
    (line, index) => `${index + 1}. ${demandText(line)}${dayText(order, line)}${overtimeText(line)}`,
  ),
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
