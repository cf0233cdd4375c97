import type { ExcavatorContract, ExcavatorContractTerms } from '@/services/apis/types'
import { labelOf, ORDER_STATUS } from '@/services/constants'
import { recordIn } from '@/services/recordIn'
import type { Call } from '../../endpoints'
import { memberOf } from '../../memberOf'
import { paperFile } from '../../platform/papers'
import { accounts } from '../../records/accounts'
import { entryContracts } from '../../records/merchantSubjects'
import { isSigned, type Order } from '../../records/orders'
import { agreedRecord } from '../sales/businessRecord'
import { lesseeOf, lessorOf } from './orderParties'
import { safetyPaper, wholeContract } from './orderPapers'
import { exemptionOf, paymentOf, settledOn, startOf } from './terms'

const invoices: Record<string, number> = { SPECIAL_INVOICE: 1, ORDINARY_INVOICE: 2, NO_INVOICING: 3 }

/** How an excavator merchant's order is paid: as the contract says, or as was agreed before it. */
function settlementOf(order: Order): ExcavatorContractTerms {
  const { settlementTerm, extInfo } = agreedRecord(order)
  const agreed = settlementTerm ?? {}
  const payment = paymentOf(order)
  const exemption = exemptionOf(order)
  const { settlementPaymentTypeOther } = recordIn(extInfo)
  return {
    settlementTypeDesc: settledOn(agreed),
    invoiceType: memberOf(invoices, agreed.invoiceType ?? ''),
    invoiceTypeDesc: agreed.invoiceTypeDesc,
    invoiceLimitDay: agreed.invoiceLimitDay,
    paymentType: payment.code,
    paymentTypeDesc: payment.text,
    paymentOtherDesc: String(settlementPaymentTypeOther ?? ''),
    payDays: agreed.payDays,
    beforeEnterPrepay: agreed.beforeEnterPrepay,
    startingPointTypeDesc: startOf(order)?.text,
    logisticsExemptionRuleTypeDesc: exemption?.text,
    logisticsExemptionRuleDesc: exemption?.clause,
  }
}

/** The contract of an excavator merchant's order, as the app gets it. */
export function contractRecord(order: Order, call: Call): ExcavatorContract {
  const { contractId, status, salesId } = order
  const { customer, nature, name, creditCode, legalPerson } = lesseeOf(order)
  const { name: lessor, contractId: entryId } = lessorOf(order)
  const account = entryContracts.find(entryId)
  const paper = (title: string, lines: string[], seal?: string) => ({
    ...paperFile(call, title, { lines, seal }),
    fileDesc: title,
    fileName: `${contractId}.pdf`,
  })
  const signed = () => [
    paper('租赁合同', wholeContract(order), lessor),
    paper('安全协议', safetyPaper(order), lessor),
  ]
  return {
    contractId,
    status,
    statusDesc: labelOf(ORDER_STATUS, status),
    salesName: accounts.find(salesId)?.name,
    signMethodDesc: order.signed.contract && (order.signed.contract.files ? '线下签约' : '线上签约'),
    contractTypeDesc: '标准合同',
    archiveStatusDesc: isSigned(order) ? '已归档' : '未归档',
    expiredFlag: status === 'END' ? 1 : 0,
    participant: {
      lesseeIdentityType: nature === 'ENTERPRISE' ? 1 : 2,
      lesseeSignerName: customer.name,
      lesseeSignerPhone: customer.phone,
      lesseeSignerIdNumber: customer.idCardNo,
      lesseeSignSubjectName: name,
      lessorSignSubjectName: lessor,
      lesseeLegalPerson: legalPerson,
      lesseeUnifiedSocialCreditId: creditCode,
    },
    bankAccountName: account && lessor,
    bankName: account?.bankName,
    bankAccount: account?.bankAccount,
    settlementTerm: settlementOf(order),
    attachments: order.signed.contract?.files ?? (isSigned(order) ? signed() : []),
    attachmentTemplate: paper('租赁合同', wholeContract(order)),
  }
}
