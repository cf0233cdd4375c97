import { styleVariables } from '@/kit/css'
import type { MarketLead } from '@/services/apis/types'

/** Why a lead can't be bought or called. */
type LeadRefusal = {
  /** The short text of its tag. */
  statusDesc?: string
  /** Takes the place of the button's text. */
  desc?: string
  /** What a press on the button says. */
  tips: string
  color: string
}

const orderStatus = { paid: 10, refunded: 20 }
const cancelled = 99
const machineFound = 3
const fromPublication = 1

type State = { needPayment: boolean; isOrderRefund: boolean; isCustomerCancel: boolean }

/** The first reason that holds. What happened to the offer counts only until the lead is paid for. */
function refusalOf(lead: MarketLead, state: State): Omit<LeadRefusal, 'color'> | undefined {
  const hours = lead.overShowTime ?? ''
  if (state.needPayment) {
    switch (lead.leadsPurchaseStatus) {
      case 2:
        return {
          statusDesc: '来晚了',
          desc: '客户需求已取消，无法联系',
          tips: '客户需求发生变化，无法继续联系',
        }
      case 3:
      case 4:
        return { statusDesc: '已被抢', tips: '线索已被附近商户抢先跟进' }
      case 5:
        return { statusDesc: '过期了', tips: `距发布时间已超${hours}小时，暂不支持拨打` }
    }
  }
  if (state.isOrderRefund) return { desc: '已退款，无法联系客户', tips: '已退款线索不支持拨打' }
  if (state.isCustomerCancel) {
    return lead.leadsCancelType === machineFound
      ? { statusDesc: '来晚了', desc: '客户已找到设备', tips: '客户已找到设备，无法联系客户' }
      : {
          statusDesc: '来晚了',
          desc: '客户需求已取消，无法联系',
          tips: '客户已取消租赁需求，无法联系客户',
        }
  }
  if (lead.overShowTimeFlag) {
    const since = lead.leadsType === fromPublication ? '距线索发布时间' : '距购买时间'
    return { desc: '超出线索时效，无法联系客户', tips: `${since}已超过${hours}小时，暂不支持拨打` }
  }
}

/** What a lead costs, whether it must still be paid for, and why it can't be had. */
export function leadDetails(lead: MarketLead, isBoughtRecord: boolean) {
  const { standardPrice, couponPrice, discountedPrice, cardInstancePrice } = lead
  const order = isBoughtRecord ? lead.orderStatus : lead.orderInfo?.orderStatus
  const state = {
    needPayment: !isBoughtRecord && (order ?? 0) < orderStatus.paid,
    isOrderRefund: order === orderStatus.refunded,
    isCustomerCancel: lead.b2cLeadsStatus === cancelled,
  }
  const refusal = refusalOf(lead, state)
  return {
    isFree: standardPrice === 0,
    prices: { standardPrice, couponPrice, discountedPrice, cardInstancePrice },
    ...state,
    ...(refusal && { disabledInfo: { ...refusal, color: styleVariables.colorTagDanger } as LeadRefusal }),
  }
}
