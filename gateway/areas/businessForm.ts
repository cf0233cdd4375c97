import { Apis } from '@/services/apis'
import type { BusinessRecord, BusinessSaveReply, SignSubject } from '@/services/apis/types'
import { businessRecord } from '../business/sales/businessRecord'
import { clueAsOpportunity, convertClue } from '../business/sales/convertClue'
import { advisory, demandOf, linesIn, termsIn, typeOf } from '../business/sales/demands'
import { priceOf } from '../business/sales/prices'
import { on, onCreate, type Call } from '../endpoints'
import { RecordForm } from '../recordForm'
import { Refusal } from '../refusal'
import { accounts } from '../records/accounts'
import { askOnce, offerApproval } from '../records/approvals'
import { customers } from '../records/customers'
import { machines, spuOf } from '../records/machines'
import { merchantSubjects, taxpayerKinds } from '../records/merchantSubjects'
import { opportunities, type Opportunity, type OpportunityStatus } from '../records/opportunities'
import { orders } from '../records/orders'
import { projects } from '../records/projects'
import type { Collection, Key, Row } from '../store'
import { now } from '../time'

/** A record that may still have to be chosen. */
const chosen = <R extends Row, Name extends string>(call: Call<Name>, records: Collection<R>, name: Name) =>
  call.text(name) ? call.record(records, name).id : undefined

/** What the form sends, as it is kept. */
function written(call: Call<keyof BusinessRecord>, known?: Opportunity) {
  return {
    customerId: chosen(call, customers, 'customerId'),
    projectId: chosen(call, projects, 'projectId'),
    entryDate: call.text('entryDate'),
    demands: linesIn(call).flatMap(demandOf),
    terms: termsIn(call),
    salesId: call.find(accounts, call.text('salesBdId'))?.id ?? known?.salesId ?? call.account.id,
  }
}

/** The single field of a block of terms is what a user changes. */
const form = new RecordForm(opportunities, businessRecord, written, 3)

on(Apis.business.get, (call) => form.open(call, clueAsOpportunity(call) ?? call.record(opportunities)))

function add(call: Call<keyof BusinessRecord>): BusinessSaveReply {
  const { id } = opportunities.add({
    ...written(call),
    merchantId: call.merchant.id,
    status: 'INCOMPLETE',
    createTime: now(),
  })
  return { id, ...advisory(linesIn(call)) }
}

onCreate(Apis.business.add, add)
onCreate(Apis.business.copy, add)

const open: OpportunityStatus[] = ['INCOMPLETE', 'APPROVAL_FAILED']

function openOpportunity(call: Call<'id'>, refusal: string) {
  const opportunity = call.record(opportunities)
  if (!open.includes(opportunity.status)) throw new Refusal(400, refusal)
  return opportunity
}

on(Apis.business.save, (call) => {
  const opened = clueAsOpportunity(call) ?? openOpportunity(call, '该商机当前状态不可修改')
  const change = form.edits(call, opened)
  convertClue(call)
  const { id } = opportunities.update(opportunities.get(opened.id), change)
  return { id, ...advisory(linesIn(call)) }
})

function startApproval(call: Call<'id'>) {
  const opportunity = openOpportunity(call, '该商机已提交审批')
  if (!opportunity.customerId) throw new Refusal(400, '请先选择客户')
  if (!opportunity.projectId) throw new Refusal(400, '请先选择工程')
  if (!opportunity.demands.length) throw new Refusal(400, '请先添加所需设备')
  askOnce(offerApproval(opportunity))
  opportunities.update(opportunity, { status: 'WAIT_APPROVAL' })
  return null
}

on(Apis.business.startWorkflow, startApproval)
on(Apis.business.approve, startApproval)

on(Apis.business.createOrderPreCheck, (call) => {
  const { id, status, customerId } = call.record(opportunities)
  if (call.list(orders).some(({ opportunityId }) => opportunityId === id))
    throw new Refusal(400, '该商机已创建订单')
  if (status !== 'APPROVED') return { resultFlag: false, toast: '商机审批通过后才能创建订单' }
  if (!customers.find(customerId)?.verified) {
    return {
      resultFlag: false,
      customerErrorFlag: true,
      toastType: 4,
      toast: '客户信息不完整，请补充正确姓名、身份证号',
      customerId,
    }
  }
  return { resultFlag: true }
})

/** An empty schema: the app then shows its built-in form. */
on(Apis.business.schema.get, () => ({}))

on(Apis.business.config, () => ({
  approveFlag: 1,
  addBusinessFlag: true,
  showLogisticsExemptionFlag: true,
}))

on(Apis.business.getStoreInfoByStoreId, () => ({ selfPickUp: 1 }))

on(Apis.business.getSpuStdPrice, (call) => priceOf(typeOf(call.need('spuId'))?.id ?? ('' as Key)) ?? {})

on(Apis.business.getDeviceInventory, (call) =>
  linesIn(call).flatMap(({ spuId }) => {
    const type = typeOf(spuId)
    if (!type) return []
    const idle = call
      .list(machines)
      .filter(({ id, status }) => status === 'leaveUnused' && spuOf(id) === type.id)
    return { spuId: type.id, spuName: type.name, inventoryNum: idle.length }
  }),
)

on(Apis.business.getStoreSignSubjectList, (call) =>
  call.list(merchantSubjects).map(({ id, name, taxpayerKind }): SignSubject => ({
    id,
    name,
    taxpayerQualificationType: taxpayerKind,
    taxpayerQualificationTypeDesc: taxpayerKinds[taxpayerKind],
  })),
)

on(Apis.business.getStoreSignSubjectTaxRates, (call) =>
  call.text('storeSignSubjectTaxNature') === '1' ? [13, 9] : [1, 3],
)
