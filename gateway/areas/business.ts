import { Apis } from '@/services/apis'
import type { RefitConfig, RefitType } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { businessRecord } from '../businessRecord'
import { on } from '../endpoints'
import { Refusal } from '../refusal'
import { opportunities, type OpportunityStatus } from '../seed/opportunities'
import { orders } from '../seed/orders'
import { refitPrices } from '../seed/refitPrices'

on(Apis.business.get, (call) => businessRecord(call.record(opportunities)))

/** Later the prices stand in a contract. */
const isOpen = (status: OpportunityStatus) => ['INCOMPLETE', 'APPROVAL_FAILED'].includes(status)

on(Apis.business.queryBusinessModifyConfig, (call): RefitConfig => {
  // Excavators are not refitted.
  if (call.merchant.bizTypeCode === 6) {
    return { refitStopperVOList: [], edit: false, noOperableMsg: '门店未配置改装服务' }
  }
  const opportunity = call.text('id') ? call.record(opportunities) : undefined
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
