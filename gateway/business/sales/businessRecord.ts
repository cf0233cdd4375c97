import type { BusinessRecord, Id } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { memberOf } from '../../memberOf'
import { accounts } from '../../records/accounts'
import { lastApproval } from '../../records/approvals'
import { customers, enterprises } from '../../records/customers'
import { defeatReason } from '../../records/defeatReasons'
import { dictionaryName } from '../../records/dictionaries'
import { merchants } from '../../records/merchants'
import { merchantSubjects } from '../../records/merchantSubjects'
import { opportunities, type Opportunity } from '../../records/opportunities'
import { orders, type Order } from '../../records/orders'
import { projects } from '../../records/projects'
import type { Key } from '../../store'
import { termsOf } from '../orders/agreement'
import { demandLine } from './demandLine'
import { wayOfPaying } from '../orders/terms'

const statuses: Record<Opportunity['status'], string> = {
  INCOMPLETE: '待完善',
  WAIT_APPROVAL: '审批中',
  APPROVED: '审批通过',
  APPROVAL_FAILED: '审批驳回',
  WAIT_SIGN: '待签约',
  DEFEAT: '已战败',
  SIGNED: '已签约',
}

const invoiceTypes = { ORDINARY_INVOICE: '普票', SPECIAL_INVOICE: '专票', NO_INVOICING: '不需要发票' }
const invoiceNodes = { FIRST_PAY_LAST_INVOICE: '先付款后开票', FIRST_INVOICE_LAST_PAY: '先开票后付款' }

/** Who signs for the customer: one of his companies, or himself. */
const customerSubjectName = (id: Id | null | undefined) =>
  enterprises.find(String(id) as Key)?.name ?? customers.find(String(id).replace(/^P/, '') as Key)?.name

/** An opportunity as the app gets it. */
export function businessRecord(opportunity: Opportunity): BusinessRecord {
  const { demands, terms, salesId, status, createTime, refitPrices, defeated, ...own } = opportunity
  const { merchantId, customerId, projectId } = own
  const { storeId, bizTypeCode } = merchants.get(merchantId)
  const customer = customers.find(customerId)
  const project = projects.find(projectId)
  const { sign, settlementTerm, specialReplenish } = terms
  const kinds = listOf(specialReplenish?.constructionContentTypes)
  return {
    ...own,
    ...terms,
    approveId: lastApproval('opportunityId', opportunity)?.id,
    status,
    statusDesc: statuses[status],
    defeatSubName: defeated && defeatReason(defeated.reasonId)?.name,
    defeatCauseDesc: defeated?.remark,
    bizGroup: 'RENTALS',
    bizType: bizTypeCode === 6 ? 'EXCAVATOR' : 'FRANCHISING',
    storeId,
    orderId: orders.all().find(({ opportunityId }) => opportunityId === own.id)?.id,
    salesBdId: salesId,
    salesBdName: accounts.find(salesId)?.name,
    customerName: customer?.name,
    customerPhone: customer?.phone,
    projectName: project?.name,
    projectAddress: project?.place,
    devices: demands.map(demandLine),
    sign: sign && {
      ...sign,
      customerSignSubjectName: customerSubjectName(sign.customerSignSubjectId),
      storeSignSubjectName: merchantSubjects.find(String(sign.storeSignSubjectId) as Key)?.name,
    },
    settlementTerm: settlementTerm && {
      ...settlementTerm,
      settlementPaymentTypeDesc: wayOfPaying(settlementTerm)?.text,
      invoiceTypeDesc: memberOf(invoiceTypes, settlementTerm.invoiceType ?? ''),
      invoiceNodeDesc: memberOf(invoiceNodes, settlementTerm.invoiceNode ?? ''),
    },
    specialReplenish: specialReplenish && {
      ...specialReplenish,
      constructionContentTypeDesc: kinds
        .map((kind) => dictionaryName('FRANCHISING_BUSINESS_CONSTRUCTION_CONTENT', kind))
        .join('、'),
    },
  }
}

/** What was agreed for an order, as its form gets it. */
export const agreedRecord = (order: Order) =>
  businessRecord({
    ...opportunities.get(order.opportunityId),
    demands: order.lines,
    terms: termsOf(order),
  })
