import { Apis } from '@/services/apis'
import type { EnterpriseWarning, FileRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { isUnsigned } from '../business/orders/completeSigning'
import { actingPerson, companyIn, frameworkOf, lesseeOf } from '../business/orders/orderParties'
import { allow } from '../business/orders/orderSteps'
import { authorityOn } from '../business/orders/signSubjects'
import { on, onCreate, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { askOnce, signingApproval } from '../records/approvals'
import { customers } from '../records/customers'
import { opportunities } from '../records/opportunities'
import { orders, type Order, type SignedPaper } from '../records/orders'
import { projects } from '../records/projects'
import { inDays, today } from '../time'

const orderOf = <Name extends string>(call: Call<Name>, name: Name) => call.record(orders, name, '订单不存在')

/** A paper that both have signed by hand. */
function paperOf<Name extends string>(call: Call<Name>, files: Name, date: Name): SignedPaper {
  const sent = listOf(call.data[files] as FileRecord[])
  if (!sent.length) throw new Refusal(400, '请上传签约文件')
  if (call.need(date) > today()) throw new Refusal(400, '签约日期不能晚于今天')
  return { date: call.text(date), files: sent }
}

/** Uploaded papers count once the manager has approved them. */
function askForApproval(order: Order, uploaded: Order['signed']) {
  askOnce(signingApproval(order))
  // An order that a person has signed already goes on while his company's papers are checked.
  orders.update(order, { uploaded, status: order.staged ? order.status : 'APPROVE_IN' })
  return null
}

onCreate(Apis.leagueOrder.offlineSign, (call) => {
  const order = orderOf(call, 'id')
  allow(order, 'BUTTON_ORDER_UPLOAD_SIGN_FILE', '该订单当前状态不可签约')
  if (order.staged?.status === 0)
    throw new Refusal(400, '个人还未完成签约，需取消代签后，才可上传企业的签约文件')
  const uploaded = { order: paperOf(call, 'orderContracts', 'signDate') }
  const isStandard = call.text('orderContractsType') === 'STANDARD_ORDER_CONTRACTS'
  if (frameworkOf(order)) return askForApproval(order, uploaded)
  // Outside the standard contract, one paper holds both the order and the contract.
  const contract = isStandard ? paperOf(call, 'contracts', 'contractSignDate') : uploaded.order
  if (contract.date > uploaded.order.date) throw new Refusal(400, '合同签署日期不能晚于订单签署日期')
  return askForApproval(order, { ...uploaded, contract })
})

onCreate(Apis.excavator.contract.offlineSign, (call) => {
  const id = call.need('contractId')
  const order = call.list(orders).find(({ contractId }) => contractId === id)
  if (!order) throw new Refusal(404, '合同不存在')
  if (!isUnsigned(order)) throw new Refusal(400, '该订单当前状态不可签约')
  const paper = paperOf(call, 'contractFiles', 'signDate')
  return askForApproval(order, { order: paper, contract: paper })
})

const signerOf = (order: Order) => actingPerson(order.authorizerIds[0])

/** Why the customer himself cannot sign for his company, which would take over later. */
function refusalOfStaging(order: Order) {
  if (lesseeOf(order).nature !== 'ENTERPRISE') return '个人客户可直接签约，无需代签'
  return signerOf(order)?.verified ? undefined : '订单签署人未完成实名认证，暂不能个人代签'
}

on(Apis.leagueOrder.getCheckStageSigningInfo, (call) => {
  const toast = refusalOfStaging(orderOf(call, 'orderId'))
  return { allowed: !toast, toast }
})

on(Apis.leagueOrder.applyStageSigning, (call) => {
  const order = orderOf(call, 'orderId')
  allow(order, 'BUTTON_ORDER_STAGE_SIGNING_APPLY', '该订单当前状态不可发起代签')
  const refusal = refusalOfStaging(order)
  const signer = signerOf(order)
  if (refusal || !signer) throw new Refusal(400, refusal ?? '订单没有签署人')
  const staged = { status: 0, signerId: signer.id, until: inDays(15, 23, 59) } as const
  orders.update(order, { status: 'WAIT_SIGN', staged })
  return null
})

/** Whether the customer may sign for his company on a site; nothing where it has never let him. */
on(Apis.customer.getEnterpriseExpWarnInfo, (call): EnterpriseWarning | null => {
  const customer = call.record(customers, 'merchantCustomerIdentityId')
  const project = call.record(projects, 'projectId')
  const business = call
    .list(opportunities)
    .findLast(({ customerId, projectId }) => customerId === customer.id && projectId === project.id)
  const enterprise = business && companyIn(business)
  return enterprise ? authorityOn(customer, enterprise, project.id) : null
})

on(Apis.leagueOrder.getQuotaReminderInfo, () => ({ toastFlag: false }))
