import { Apis } from '@/services/apis'
import type { RefitConfig, RefitType } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { isFoundIn } from '@/services/phoneNumber'
import { businessRecord } from '../business/sales/businessRecord'
import { clueAsOpportunity } from '../business/sales/convertClue'
import { defeatOf } from '../business/sales/defeatOf'
import { on } from '../endpoints'
import { Refusal } from '../refusal'
import { withdrawApprovals } from '../records/approvals'
import { customers } from '../records/customers'
import { opportunities, type Opportunity, type OpportunityStatus } from '../records/opportunities'
import { orders } from '../records/orders'
import { projects } from '../records/projects'
import { refitPrices } from '../records/refitPrices'

const wordsOf = ({ customerId, projectId }: Opportunity) => {
  const customer = customers.find(customerId)
  return [customer?.name, customer?.phone, projects.find(projectId)?.name]
}

on(Apis.business.page, (call) => {
  const status = call.text('status')
  const search = call.text('search')
  const staff = call.texts('salesBdIds')
  const found = call
    .list(opportunities)
    .filter((opportunity) => !status || opportunity.status === status)
    .filter(({ salesId }) => !staff.length || staff.includes(salesId))
    .filter((opportunity) => isFoundIn(wordsOf(opportunity), search))
    .sort((one, other) => other.createTime.localeCompare(one.createTime))
  return call.page(found.map(businessRecord))
})

on(Apis.business.statusCount, (call) => {
  const found = call.list(opportunities)
  return Object.values(constants.business.status).map((status) => ({
    status,
    count: found.filter((opportunity) => opportunity.status === status).length,
  }))
})

const losable: OpportunityStatus[] = ['INCOMPLETE', 'WAIT_APPROVAL', 'APPROVED', 'APPROVAL_FAILED']

on(Apis.business.defeat, (call) => {
  const opportunity = call.record(opportunities)
  if (!losable.includes(opportunity.status)) throw new Refusal(400, '该商机当前状态不能标记为战败')
  const defeated = defeatOf(call)
  withdrawApprovals(opportunity)
  opportunities.update(opportunity, { status: 'DEFEAT', defeated })
  return null
})

/** Whether refit prices can still be changed: once an opportunity is approved, a contract fixes them. */
const isOpen = (status: OpportunityStatus) => ['INCOMPLETE', 'APPROVAL_FAILED'].includes(status)

on(Apis.business.queryBusinessModifyConfig, (call): RefitConfig => {
  // Excavators are not refitted.
  if (call.merchant.bizTypeCode === 6) {
    return { refitStopperVOList: [], edit: false, noOperableMsg: '门店未配置改装服务' }
  }
  const opportunity = call.text('id') ? (clueAsOpportunity(call) ?? call.record(opportunities)) : undefined
  return {
    refitStopperVOList: opportunity?.refitPrices ?? refitPrices,
    edit: !opportunity || isOpen(opportunity.status),
  }
})

on(Apis.business.saveModifyPriceConfig, (call) => {
  const opportunity = call.record(opportunities)
  if (!isOpen(opportunity.status)) throw new Refusal(400, '该商机当前状态不可修改改装价格')
  opportunities.update(opportunity, { refitPrices: listOf(call.data.deviceItemRefits as RefitType[]) })
  return null
})

on(Apis.business.queryOrderDetailConfig, (call) => {
  const { opportunityId } = call.record(orders, 'orderId')
  return opportunities.get(opportunityId).refitPrices ?? refitPrices
})
