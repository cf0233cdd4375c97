import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { memberOf } from '../memberOf'
import { writePaper } from '../platform/papers'
import { Refusal } from '../refusal'
import { merchants } from '../seed/merchants'
import { models } from '../seed/models'
import { opportunities } from '../seed/opportunities'
import type { Order } from '../seed/orders'
import type { OverflowOrder } from '../seed/overflowOrders'
import { projects } from '../seed/projects'
import { businessRecord, demandLine } from './businessRecord'

const titles = {
  CUSTOMER_ORDER: '租赁清单',
  CUSTOMER_CONTRACT: '租赁合同',
  CUSTOMER_ORDER_OVERFLOW: '租赁清单',
  CUSTOMER_CONTRACT_OVERFLOW: '租赁合同',
  CUSTOMER_ORDER_STAGE_PERSONAL: '个人租赁清单',
  CUSTOMER_CONTRACT_STAGE_PERSONAL: '个人租赁合同',
  CUSTOMER_ORDER_DRY_LEASE_OVERFLOW: '租赁合同',
}

const isContract = (template: string) => template.startsWith('CUSTOMER_CONTRACT')

/** The order of which a template is exported: contracts go by their own number. */
export const isExportOf = (order: Order, id: string, template: string) =>
  id === (isContract(template) ? order.contractId : order.id)

const LIFETIME = 30 * 60 * 1000

/** What each sign opens, and until when. */
const signs = new Map<string, { paper: Paper; id: string; template: string; end: number }>()

type Paper = { lessor: string; lines: () => string[] }

/** A sign with which one document can be fetched for a while, also by a viewer that knows no login. */
export function signExport(paper: Paper, id: string, template: string) {
  if (!memberOf(titles, template)) throw new Refusal(400, '合同模板不存在')
  for (const [old, { end }] of signs) if (end < Date.now()) signs.delete(old)
  const sign = randomUUID()
  signs.set(sign, { paper, id, template, end: Date.now() + LIFETIME })
  return sign
}

/** What a lease order's documents say. */
export const paperOf = (order: Order, template: string): Paper => ({
  lessor: merchants.get(order.merchantId).name,
  lines: () => linesOf(order, template),
})

/** The one document of an order that the platform has handed over. */
export const overflowPaper = ({ id, merchantId, lessee, ...order }: OverflowOrder): Paper => ({
  lessor: merchants.get(merchantId).name,
  lines: () => [
    `订单编号：WY${id}`,
    `出租方：${merchants.get(merchantId).name}`,
    `承租方：${lessee.name}`,
    `工程名称：${order.projectName}`,
    `预计进场：${order.entryDate.slice(0, 10)}`,
    ...order.lines.map(({ modelId, num, leasingDays }, index) => {
      const { spuName, monthRent } = models.get(modelId)
      return `${index + 1}. ${spuName} ${num}台，租期${leasingDays}天，${monthRent}元/台/30日`
    }),
  ],
})

function linesOf(order: Order, template: string) {
  const { customerName, sign } = businessRecord(opportunities.get(order.opportunityId))
  const parties = [
    `出租方：${merchants.get(order.merchantId).name}`,
    `承租方：${sign?.customerSignSubjectName ?? customerName}`,
  ]
  if (isContract(template)) {
    return [
      `合同编号：HT${order.contractId}`,
      ...parties,
      '一、出租方按租赁清单，将设备送至承租方指定的工地。',
      '二、承租方在设备进场时当场验收并签字确认。',
      '三、租金、运费和付款方式以租赁清单为准。',
      '四、设备不得转租、抵押或擅自移出工地。',
      '五、本合同自双方签字盖章之日起生效。',
    ]
  }
  return [
    `订单编号：DD${order.id}`,
    ...parties,
    `工程名称：${projects.get(order.projectId).name}`,
    `预计进场：${order.entryDate.slice(0, 10)}`,
    `租赁到期：${order.endDate.slice(0, 10)}`,
    ...order.lines.map((line, index) => {
      const rent = line.leasingDays < 30 ? `${line.taxDayPrice}元/台/日` : `${line.taxMonthPrice}元/台/30日`
      return `${index + 1}. ${demandLine(line).spuName} ${line.num}台，租期${line.leasingDays}天，${rent}`
    }),
  ]
}

/** An order's papers as PDF documents, with the merchant's seal or without. */
export const orderExports = new Hono().get('/:file{export(-with-seal)?}', (context) => {
  const { id, pdfTemplate = '', sign = '' } = context.req.query()
  const signed = signs.get(sign)
  const isGood = signed?.id === id && signed?.template === pdfTemplate && signed.end > Date.now()
  if (!isGood) return context.text('链接已失效，请重新打开', 403)
  const { lessor, lines } = signed.paper
  const seal = context.req.param('file') === 'export' ? undefined : lessor
  const paper = writePaper(memberOf(titles, pdfTemplate) ?? '', { lines: lines(), seal })
  return context.body(paper, 200, { 'Content-Type': 'application/pdf' })
})
