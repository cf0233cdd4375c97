import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { memberOf } from '../../memberOf'
import { writePaper } from '../../platform/papers'
import { Refusal } from '../../refusal'
import { merchants } from '../../records/merchants'
import { models } from '../../records/models'
import type { Order } from '../../records/orders'
import type { OverflowOrder } from '../../records/overflowOrders'
import { lessorOf } from './orderParties'
import { contractPaper, listPaper } from './orderPapers'
import { rateOf } from '../money/rent'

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
  lessor: lessorOf(order).name,
  lines: () => (isContract(template) ? contractPaper : listPaper)(order),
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
    ...order.lines.map((line, index) => {
      const { spuName } = models.get(line.modelId)
      return `${index + 1}. ${spuName} ${line.num}台，租期${line.leasingDays}天，${rateOf(line).text}`
    }),
  ],
})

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
